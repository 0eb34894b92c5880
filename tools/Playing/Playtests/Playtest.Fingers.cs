namespace Marrowvale.Playing;

// What a child's fingers do. Each of these scrolls to its thing first, unless another finger is down.
internal partial class Playtest
{
    private const float PixelsPerFrame = 45;
    private const float PickUpSeconds = 0.35f;
    private const float LongestCarry = 30;
    private const float LongestLanding = 3;

    private static readonly string[] OnItsWay =
    [
        PlacementStates.PostDrag,
        PlacementStates.Snap,
        PlacementStates.SnapJumpIn,
        PlacementStates.MountSnap,
        PlacementStates.UnMountForced,
        PlacementStates.Drop,
        PlacementStates.ShrinkDestroy,
        ColorDragonBehaviourModel.PostDragIdle,
        ColorDragonBehaviourModel.PostDragFly,
    ];

    private readonly HashSet<int> _down = [];

    /// <summary>What a finger has taken: a toy, a prop or a button.</summary>
    public Node? HeldBy(int finger = 0) =>
        InputProcess.Instance.GetPLacementModels()[finger] is { m_Destructed: false } model
            ? model.m_Parent.Node
            : null;

    /// <summary>Whether there is a point at which a finger would reach it.</summary>
    public bool CanTouch(Spot thing)
    {
        Approach(thing);
        return NodeOf(thing) is { } node && TouchPoints.Find(node) is not null;
    }

    public void Tap(Spot thing, int finger = 0)
    {
        Press(thing, finger);
        Step(2);
        Lift(finger);
    }

    public void Hold(Spot thing, float seconds)
    {
        Press(thing);
        Run(seconds);
        Lift();
    }

    public void Hold(Spot thing, Func<bool> until)
    {
        Press(thing);
        RunUntil(until);
        Lift();
    }

    /// <summary>Carries a thing until its middle, or its part <paramref name="by"/>, is on a place, and lets it land.</summary>
    public void Drag(Spot thing, Spot onto, string? by = null, int finger = 0)
    {
        Carry(thing, onto, by, finger);
        Drop(finger);
    }

    /// <summary>The same without letting go.</summary>
    public void Carry(Spot thing, Spot to, string? by = null, int finger = 0)
    {
        Grab(thing, finger);
        MoveTo(to, by, finger);
    }

    /// <summary>Picks a thing up, out of the tray if need be, and waits until it hangs still.</summary>
    public void Grab(Spot thing, int finger = 0)
    {
        if (NodeOf(thing) is { } node && node.Get<ObjectToGUIBase>() is { m_InGui: true })
        {
            OpenTray();
            // Without scrolling there: an upper floor's tray hangs over the floor below.
            _down.Add(finger);
            FingerDown(OnScreen(node.Middle), finger);
            FingerMove(FingerPosition(finger).WithY(Screen.Center.Y), finger: finger);
        }
        else
        {
            Press(thing, finger);
        }
        Run(PickUpSeconds);
    }

    /// <summary>Puts a finger down. On a node, it finds a point where nothing else is in the way.</summary>
    public void Press(Spot thing, int finger = 0)
    {
        Approach(thing);
        var point = NodeOf(thing) is { } node
            ? TouchPoints.Find(node) ?? throw new WorkbenchException(TouchPoints.WhyNot(node))
            : thing.Point;
        _down.Add(finger);
        FingerDown(OnScreen(point), finger);
    }

    /// <summary>Moves what a finger holds, or the bare finger, to a place; to one out of view by way of the screen's edge.</summary>
    public void MoveTo(Spot place, string? by = null, int finger = 0)
    {
        var target = NodeOf(place) is { } node ? node : place;
        var grip = GripOf(finger, by);
        for (var (rested, left) = (0f, LongestCarry); rested < 0.15f; left -= FrameSeconds)
        {
            if (View.OrNull() is null)
            {
                throw new WorkbenchException($"The island was left before the finger got to {place}.");
            }
            if (left < 0 || (this.OpenStation == null && View.Floorer.GetFloorByPosition(PointOf(target)) != Floor))
            {
                throw new WorkbenchException($"The finger cannot get to {place} from floor {Floor}.");
            }
            var aim = OnScreen(PointOf(target) + grip);
            var onGlass = Vec2.Max(Vec2.One, Vec2.Min(aim, Screen.Size - Vec2.One));
            var before = ViewCentre;
            FingerMove(Vec2.MoveTowards(FingerPosition(finger), onGlass, PixelsPerFrame), FrameSeconds, finger);
            var isThere = FingerPosition(finger) == onGlass && (aim == onGlass || ViewCentre == before);
            rested = isThere ? rested + FrameSeconds : 0;
        }
    }

    /// <summary>Lets go, and waits until what was held has come to rest.</summary>
    public void Drop(int finger = 0)
    {
        var held = HeldBy(finger);
        Lift(finger);
        if (held != null)
        {
            Settle(held);
        }
    }

    /// <summary>Lets go without waiting.</summary>
    public void Lift(int finger = 0)
    {
        _down.Remove(finger);
        FingerUp(finger);
    }

    /// <summary>Waits while a thing falls or slides into a place; a drifting one is given up on.</summary>
    public void Settle(Node thing)
    {
        for (
            var left = LongestLanding;
            left > 0 && thing != null && OnItsWay.Contains(thing.State);
            left -= FrameSeconds
        )
        {
            Step();
        }
        Step();
    }

    public void OpenTray()
    {
        if (!CharacterSelection.Instance.IsOpened())
        {
            Tap("TrayButton");
            Run(1.2f);
        }
    }

    public void PutInTray(Spot thing)
    {
        Approach(thing);
        var node = NodeOf(thing)!;
        OpenTray();
        Grab(node);
        FingerMove(new(Screen.Center.X, Screen.Height * 0.12f));
        Run(PickUpSeconds);
        Drop();
    }

    private void Approach(Spot thing)
    {
        if (_down.Count == 0)
        {
            ScrollTo(thing);
        }
    }

    /// <summary>Where the finger is, seen from the point of the held toy that is to arrive.</summary>
    private Vec2 GripOf(int finger, string? by)
    {
        if (HeldBy(finger) is not { } held || !held.Has<DynamicObject>())
        {
            return Vec2.Zero;
        }
        var part = by is null ? held : held.Subtree().Find(node => node.Name == by);
        var middle = part?.Middle ?? throw new WorkbenchException($"{held.Name} has no {by}.");
        return View.ScreenToWorldPoint(FingerPosition(finger)).XY - middle;
    }

    private void LiftFingers() => _down.ToList().ForEach(Lift);
}
