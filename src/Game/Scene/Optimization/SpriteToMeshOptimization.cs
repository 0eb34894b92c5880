namespace Marrowvale.Game.Scene;

/// <summary>Turns a sprite into a mesh that looks the same, with a shared material and its tint in the vertices.</summary>
public class SpriteToMeshOptimization : InteractableObject
{
    private const string MeshObject = "MeshObject";

    /// <summary>What the last conversion made.</summary>
    public MeshView? m_MeshRenderer { get; private set; }

    /// <param name="t">The node with the sprite.</param>
    /// <param name="useSameSceneObject">The mesh replaces the sprite; otherwise it goes on a child and the sprite is hidden.</param>
    /// <param name="type">The material to share.</param>
    public void Optimize(Node t, bool useSameSceneObject, OptimizedSpriteMaterialType type)
    {
        Log.Debug("sprite to mesh");
        if (!t.TryGet<SpriteView>(out var view))
        {
            Log.Warning("Sprite renderer is missing " + t.Name);
        }
        else if (view.Sprite is { Texture: VectorTexture } sprite)
        {
            Replace(
                view,
                sprite,
                useSameSceneObject ? t : new Node(MeshObject, t),
                OptimizationManager.Instance.GetMaterial(type)
            );
        }
        else if (view.Sprite is not null)
        {
            Log.Warning("Sprite not packed " + t.Name, t);
        }
    }

    public void RemoveMeshObject(SpriteView r)
    {
        foreach (var child in r.Node.ChildrenSnapshot().Where(child => child.Name == MeshObject))
        {
            SceneObjectHelper.SafeDestroyObject(child);
        }
    }

    /// <summary>A mesh cannot flip, so each mirroring becomes a half turn of the node.</summary>
    private static void TurnInPlaceOfFlips(SpriteView view)
    {
        var node = view.Node;
        var scale = node.LocalScale * new Vec3(view.FlipX ? -1 : 1, view.FlipY ? -1 : 1, 1);
        // The half turns come first, as the mirrorings did, or a tilted sprite would lean the other way.
        node.Turn(new(scale.Y < 0 ? 180 : 0, scale.X < 0 ? 180 : 0, 0));
        node.LocalScale = new(MathF.Abs(scale.X), MathF.Abs(scale.Y), scale.Z);
        view.FlipX = false;
        view.FlipY = false;
    }

    private void Replace(SpriteView view, Sprite sprite, Node target, Material material)
    {
        var mesh = sprite.ToMesh();
        mesh.Colours = [.. mesh.Vertices.Select(_ => view.Tint.ToEightBits())];
        m_MeshRenderer = target.Add(() =>
            new MeshView
            {
                Mesh = mesh,
                Material = material,
                SortingOrder = view.SortingOrder,
                Masking = view.Masking,
            }
        );
        TurnInPlaceOfFlips(view);
        view.Enabled = false;
        if (target == view.Node)
        {
            view.Destroy();
        }
    }
}
