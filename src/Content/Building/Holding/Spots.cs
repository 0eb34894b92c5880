namespace Marrowvale.Content.Building;

/// <summary>Turns a drawing's "Spot" and "Reach" markers into a holder.</summary>
internal static class Spots
{
    /// <summary>The depth kept free in front of a spot: enough for a toy that holds a few things itself.</summary>
    public const float Room = 0.1f;

    private const float ReachRadius = 0.45f;
    private const float ReachAbove = 0.3f;

    /// <summary>Sets up a holder whose guests stand on their spots.</summary>
    public static void Standing(SnapperHolder holder) => holder.m_SnapTransformName = BottomSnapperHolder.BottomMark;

    public static T AddHolder<T>(this Thing thing, DataSnapperHolder? data = null, Node[]? spots = null)
        where T : SnapperHolder, new() => thing.AddHolder(() => new T(), data, spots);

    /// <summary>Adds a holder of any class, which at first takes what its class takes without tags or names.</summary>
    /// <param name="thing">Its markers named "Spot..." are the spots, and its markers named "Reach..." the body.</param>
    /// <param name="make">Makes the holder with its own fields.</param>
    /// <param name="data">Its tags, names, sound and effect.</param>
    /// <param name="spots">In place of the markers.</param>
    public static T AddHolder<T>(this Thing thing, Func<T> make, DataSnapperHolder? data = null, Node[]? spots = null)
        where T : SnapperHolder
    {
        spots ??= MakeRoom(thing, thing.All("Spot"), Room);
        AddReach(thing, spots);
        return thing.Add(() =>
        {
            var holder = make();
            holder.m_SnapTransforms = [.. spots];
            holder.m_ParameterObject = data ?? new DataSnapperHolder();
            return holder;
        });
    }

    /// <summary>Moves whatever is drawn after each spot nearer, so that a thing fits in between.</summary>
    public static Node[] MakeRoom(Thing thing, Node[] spots, float depth)
    {
        for (var i = 0; i < spots.Length; i++)
        {
            var z = spots[i].Position.Z;
            var later = spots[(i + 1)..];
            var inFront = thing.Root.Subtree().FindAll(node => node.Position.Z < z || later.Contains(node));
            foreach (var node in inFront.Where(node => !inFront.Contains(node.Parent!)))
            {
                node.LocalPosition += Vec3.Back * depth;
            }
        }

        // Counted in the thing's thickness even where nothing is drawn in front.
        thing.Root.MarkAt("Room", spots[^1].Position + Vec3.Back * depth);
        return spots;
    }

    /// <summary>The marker "Spot" with more spots in front of it, named as the holder would name its own.</summary>
    public static Node[] InDepth(Thing thing, int count, float step)
    {
        var first = MakeRoom(thing, [thing["Spot"]], count * step)[0];
        return
        [
            first,
            .. Enumerable
                .Range(1, count - 1)
                .Select(i => first.Parent!.MarkAt($"{first.Name}_{i}", first.Position + Vec3.Back * (i * step))),
        ];
    }

    private static void AddReach(Thing thing, Node[] spots)
    {
        const PhysicsBodyType Role = PhysicsBodyType.SnapperHolder;
        foreach (var shape in thing.Art.Children.Where(part => part.Name.StartsWith("Reach", StringComparison.Ordinal)))
        {
            thing.AddBodies(Role, shape.Name);
        }

        if (thing.HasBody(Role))
        {
            return;
        }

        foreach (var place in spots.Select(spot => thing.Root.ToLocal(spot.Position).XY).Distinct())
        {
            Bodies.Circle(thing.Root, place + Vec2.Up * ReachAbove, ReachRadius, Role, thing.Root);
        }
    }
}
