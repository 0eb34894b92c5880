namespace Marrowvale.Playing;

/// <summary>What a test asks about a thing.</summary>
internal static class PlayedNodes
{
    extension(Node node)
    {
        /// <summary>Its behaviour model's state, one of <see cref="PlacementStates"/> or its own.</summary>
        public string State => node.Get<BehaviourModelBase>()?.GetCurModelType() ?? "";

        /// <summary>Where its underside is.</summary>
        public Vec2 Foot =>
            node.Position.XY + (node.Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Ground).XY ?? default);

        /// <summary>The middle of its own picture, without what it holds; for a marker, its position.</summary>
        public Vec2 Middle
        {
            get
            {
                var owner = InteractableObject.StaticGetParentObject(node);
                var pictures = node.GetAllBelow<Drawable>()
                    .Where(part => part is SpriteView or MeshView && !part.Bounds.XY.IsEmpty)
                    .Where(part => InteractableObject.StaticGetParentObject(part.Node) == owner)
                    .Select(part => part.Bounds.XY)
                    .ToList();
                return pictures.Count == 0 ? node.Position.XY : pictures.Aggregate((a, b) => a.Union(b)).Center;
            }
        }

        /// <summary>Whether it has this id or name, or is of this template.</summary>
        public bool IsNamed(string name) => node.Name == name || RegistratorNamesAndIds.TruncateId(node.Name) == name;

        public bool IsInside(string name) =>
            node.Parent is { } parent && (parent.IsNamed(name) || parent.IsInside(name));
    }
}
