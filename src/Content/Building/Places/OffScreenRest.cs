namespace Marrowvale.Content.Building;

/// <summary>Lets scenery that moves by itself stand still while the camera is elsewhere.</summary>
internal static class OffScreenRest
{
    /// <summary>No loop carries a picture further from where it was drawn.</summary>
    private const float Leeway = 1;

    public static void AddTo(Floor floor)
    {
        foreach (var loop in floor.Root.GetAllBelow<RandomAnimationTimeAndSpeed>(includeInactive: true))
        {
            if (StaysInPlace(loop.Node, floor))
            {
                // A circle around the pivot holds the picture at every angle.
                Bodies.Circle(loop.Node, Vec2.Zero, ReachOf(loop.Node) + Leeway, PhysicsBodyType.Animation, loop.Node);
                loop.Node.Add<AnimationTracker>();
            }
        }
    }

    /// <summary>
    /// Scenery stays in place unless it is part of a prop or of anything else that may travel, such as a layer.
    /// </summary>
    private static bool StaysInPlace(Node scenery, Floor floor)
    {
        var layers = floor.Root.Get<Paralax>()?.m_Transforms ?? [];
        var isStill = !layers.Contains(scenery);
        var above = scenery.Parent!;
        for (; isStill && above != floor.Root; above = above.Parent!)
        {
            isStill =
                !layers.Contains(above) && above.GetAll<Component>().All(part => part is Drawable or StaticPosition);
        }
        return isStill;
    }

    private static float ReachOf(Node scenery) =>
        scenery
            .GetAllBelow<Drawable>(includeInactive: true)
            .Select(picture =>
                Vec2.Distance(picture.Bounds.Center.XY, scenery.Position.XY) + picture.Bounds.Size.XY.Length / 2
            )
            .DefaultIfEmpty()
            .Max();
}
