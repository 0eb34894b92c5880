namespace Marrowvale.Playing;

// Finding things, and bringing them into view.
internal partial class Playtest
{
    /// <summary>Nearer to a side of the screen than this share of its width, a held thing scrolls the floor.</summary>
    private const float EdgeShare = 0.12f;

    /// <summary>
    /// A toy by its id or template, a prop by its name, or any node; "Well/Crank" goes on from there. Of several,
    /// the one on this floor that is nearest to the middle of the view.
    /// </summary>
    public Node Find(string path) =>
        FindAll(path)
            .MinBy(node =>
                (View.Floorer.GetFloorByPosition(node.Position) != Floor, Vec2.Distance(node.Position.XY, ViewCentre))
            )
        ?? throw new WorkbenchException(
            $"There is no {path}, only {string.Join(", ", Stage.FindAll<ObjectBase>(true).Select(o => o.Name))}."
        );

    /// <summary>All of a name on every floor. Where toys or props have it, other nodes of that name do not count.</summary>
    public List<Node> FindAll(string path) => Named(path);

    /// <inheritdoc cref="FindAll"/>
    public static List<Node> Named(string path)
    {
        IEnumerable<Node> roots = Stage.Roots.Where(root => root.Scene == WorldRoot.Instance.Node.Scene);
        return [.. path.Split('/').Aggregate(roots, Below)];

        static IEnumerable<Node> Below(IEnumerable<Node> parents, string name)
        {
            var found = parents
                .SelectMany(parent => parent.Subtree())
                .Where(node => node.IsNamed(name) && !node.IsDoomed);
            var objects = found.Where(node => node.Has<ObjectBase>()).Distinct().ToList();
            return objects.Count > 0 ? objects : found.Distinct();
        }
    }

    public int Count(string path) => FindAll(path).Count;

    /// <summary>Makes a toy with its foot at a place, and lets it fall from there.</summary>
    public Node Put(Func<Toy> toy, Spot at) => Put(Toys.NameOf(toy), at);

    /// <inheritdoc cref="Put(Func{Toy}, Spot)"/>
    public Node Put(string toy, Spot at)
    {
        ScrollTo(at);
        var node = LetFall(toy, at);
        Settle(node);
        return node;
    }

    /// <summary>Makes a toy on the current floor, and does not wait for it to land.</summary>
    public Node LetFall(string toy, Spot at)
    {
        var node = Make(toy);
        node.Position += (Vec3)(PointOf(at) - node.Foot);
        node.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.PostDrag);
        return node;
    }

    /// <summary>Makes a toy that belongs to the current floor but is nowhere yet.</summary>
    public Node Make(string toy)
    {
        var node = Toys.Template(toy).Spawn(DestinationManager.Instance.m_FloorDynamicObjects[Floor]);
        node.Get<DynamicObject>()!.SetId(RegistratorNamesAndIds.GenerateId(toy));
        AdvancedBehaviour_Old.StaticRunChilds<AdvancedBehaviourOldWithInit>(node, part => part.OnFirstFrame());
        return node;
    }

    /// <summary>Puts the camera, without a finger, where it shows a place, if it does not yet.</summary>
    public void ScrollTo(Spot place)
    {
        if (NodeOf(place)?.IsWithin(View.Node) == true || this.OpenStation != null)
        {
            return;
        }
        JumpToFloor(View.Floorer.GetFloorByPosition(PointOf(place)));
        if (!View.IsInScreen(PointOf(place), EdgeShare))
        {
            LookAt(PointOf(place).X);
        }
    }

    /// <summary>Puts the camera as near to an x as the floor allows.</summary>
    public void LookAt(float x)
    {
        View.SetLocalPosition(View.Floorer.LimitPositionForCamera(new(x, View.Baseline), soft: false));
        View.Run<CameraMoverBase>(mover => mover.StopCameraInertion());
        Step(3);
    }

    /// <summary>Shows another floor at once.</summary>
    public void JumpToFloor(int floor)
    {
        if (floor == Floor)
        {
            return;
        }
        var left = FloorsManager.Instance.GetFloorTransforms()[Floor];
        var x = ViewCentre.X;
        View.SwitchFloor(floor, x, instant: true);
        LookAt(x);
        RunUntil(() => !left.IsActive);
    }

    /// <summary>Presses the arrows and waits for each ride.</summary>
    public void RideToFloor(int floor)
    {
        while (Floor != floor)
        {
            var from = Floor;
            Tap(floor > from ? "UpButton" : "DownButton");
            RunUntil(() => Floor != from && View.Node.Has<CameraUserMover>());
            Step();
        }
    }

    public Vec2 OnScreen(Spot place) => View.GetCamera().WorldToScreen(PointOf(place)).XY;

    private Node? NodeOf(Spot spot) => spot.Name is null ? spot.Node : Find(spot.Name);

    private Vec2 PointOf(Spot spot) => NodeOf(spot)?.Middle ?? spot.Point;
}
