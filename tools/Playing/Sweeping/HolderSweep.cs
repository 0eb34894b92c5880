namespace Marrowvale.Playing;

/// <summary>
/// Lets a few toys go on every holder of a floor, one at a time, and looks whether a finger takes them back by the
/// middle of what is seen of them. What is in a holder at first is tried as well.
/// </summary>
internal sealed class HolderSweep
{
    private const float HoldSeconds = 0.35f;
    private const float CalmSeconds = 0.3f;
    private const float OpeningSeconds = 1;
    private const float WorkSeconds = 6;
    private const float LeastSeen = 0.1f;
    private const float PickRadius = 3;

    /// <summary>As much as the largest person takes.</summary>
    private static readonly Vec2 Room = new(8, 8);

    private readonly Playtest _play;
    private readonly int _toysEach;
    private readonly List<HeldThing> _tried = [];

    private HolderSweep(Playtest play, int toysEach)
    {
        _play = play;
        _toysEach = toysEach;
    }

    /// <param name="play">An island, on the floor in question. Its toys are lost.</param>
    /// <param name="toysEach">How many toys each holder gets, from the narrowest that fits to the widest.</param>
    public static List<HeldThing> Over(Playtest play, int toysEach)
    {
        var sweep = new HolderSweep(play, toysEach);
        var vessels = HoldersHere()
            .Select(holder => holder.GetParentObject())
            .OfType<DynamicObject>()
            .Select(vessel => (Toy: RegistratorNamesAndIds.TruncateId(vessel.Name), vessel.Node.Foot))
            .DistinctBy(vessel => vessel.Toy)
            .ToList();
        sweep.TakeWhatIsHeld();
        sweep.TakeAwayAllBut(null);
        foreach (var holder in HoldersHere())
        {
            sweep.Fill(holder, vessel: null);
        }
        foreach (var (toy, foot) in vessels)
        {
            var vessel = play.Put(toy, at: foot);
            foreach (var holder in vessel.GetAllBelow<SnapperHolder>())
            {
                sweep.Fill(holder, vessel);
            }
        }
        return sweep._tried;
    }

    private static SnapperHolder[] HoldersHere() =>
        Array.FindAll(
            Stage.FindAll<SnapperHolder>(),
            holder =>
                holder.m_SnapTransforms is [var spot, ..]
                && Playtest.View.Floorer.GetCurrentFloorRect().Contains(spot.Position.XY)
        );

    /// <summary>Without the parts of kits, which vanish when they are let go elsewhere.</summary>
    private IEnumerable<string> SomeThatFit(SnapperHolder holder)
    {
        var fitting = Toys
            .Names.Where(toy =>
                Toys.Template(toy).Get<Snapper>() is { } snapper and not CompositorSnapper
                && holder.CanSnapOnlyObjectTest(snapper)
            )
            .OrderBy(toy => Toys.Template(toy).Get<ObjectBottom>()?.GetWidth(ObjectBottomType.Ground))
            .ToList();
        return fitting.Count == 0
            ? []
            : Enumerable.Range(0, _toysEach).Select(i => fitting[i * (fitting.Count - 1) / (_toysEach - 1)]).Distinct();
    }

    private static bool IsRefused(Node? toy) => toy != null && toy.Get<Snapper>()!.GetSnapperHolder() is null;

    /// <summary>False for what is a part of its holder now, as a slice of a sandwich.</summary>
    private static bool CanBeTouched(Node thing) => TouchBodiesOf(thing).Count > 0;

    /// <summary>Whether it is behind something that blocks touches, as in a cage.</summary>
    private static bool IsShutIn(Node thing, Vec2 point)
    {
        var bodies = TouchBodiesOf(thing);
        return PhysicsBroadphase.Instance.FreshRay(point, PickRadius, PhysicsBodyType.Click).Exists(bodies.Contains)
            && !InputProcess.TouchableAt(point).Exists(bodies.Contains);
    }

    private static List<PhysicsBody> TouchBodiesOf(Node thing) =>
        [
            .. thing
                .GetAllBelow<PhysicsBody>()
                .Where(body => body.m_BodyType == PhysicsBodyType.Click && body.IsEnabled() && body.GetRoot() == thing),
        ];

    private void TakeAwayAllBut(Node? vessel)
    {
        foreach (var toy in Stage.FindAll<DynamicObject>())
        {
            if (toy.Node != vessel)
            {
                toy.Node.Destroy();
            }
        }
        _play.Step(2);
    }

    /// <summary>The nearest first, so that none is behind another.</summary>
    private void TakeWhatIsHeld()
    {
        var held = HoldersHere().SelectMany(holder => holder.GetSnappedSnappers()).OfType<Snapper>();
        foreach (var thing in held.OrderBy(thing => thing.Node.Position.Z).ToList())
        {
            // Its bowl may just have been taken, with all that was in it.
            TakeBack(thing.OrNull()?.Node);
        }
    }

    private void Fill(SnapperHolder holder, Node? vessel)
    {
        TakeAwayAllBut(vessel);
        foreach (var (i, toy) in SomeThatFit(holder).Index())
        {
            var spot = holder.m_SnapTransforms[i % holder.m_SnapTransforms.Count];
            var guest = LetGo(toy, holder, spot);
            if (IsRefused(guest))
            {
                // It may be shut, or behind a curtain.
                guest!.Destroy();
                var owner = holder.GetParentObject()?.Node;
                _play.Tap(owner != null && _play.CanTouch(owner) ? owner : spot.Position);
                _play.Run(OpeningSeconds);
                guest = LetGo(toy, holder, spot);
            }
            if (guest != null && !IsRefused(guest) && !CanBeTouched(guest))
            {
                // An oven gives something back once it is done.
                _play.Run(WorkSeconds);
                guest = holder.GetAnySnappedSnapper()?.Node;
            }
            TakeBack(guest);
            guest.OrNull()?.Destroy();
        }
    }

    /// <returns>The toy, unless it was swallowed.</returns>
    private Node? LetGo(string toy, SnapperHolder holder, Node spot)
    {
        _play.LookAt(spot.Position.X);
        var thing = _play.Make(toy);
        thing.Position = spot.Position + thing.Get<Snapper>()!.GetPositionOffset(holder);
        var finger = thing.Position;
        InputProcess.Instance.ForceObjectDown(thing, finger, 0, body: null);
        _play.Run(HoldSeconds);
        InputProcess.Instance.MouseHold(0, finger);
        InputProcess.Instance.MouseUp(0, finger);
        _play.Settle(thing);
        _play.Run(CalmSeconds);
        return thing.OrNull();
    }

    private void TakeBack(Node? thing)
    {
        if (thing == null || IsRefused(thing) || !CanBeTouched(thing))
        {
            return;
        }
        var holder = thing.Get<Snapper>()!.GetSnapperHolder()!;
        var place = $"{holder.GetParentObject()?.Name}/{holder.GetPathToParentObjectIncludingThis(false)}".TrimEnd('/');
        _play.LookAt(thing.Position.X);
        var sight = new Sight(Rect.FromCenter(thing.Middle, Room), [thing]);
        if (
            sight.ShareSeen(thing) > LeastSeen
            && sight.MiddleSeen(thing) is { } point
            && Playtest.View.IsInScreen(point, 0)
            && !IsShutIn(thing, point)
        )
        {
            var isFirst = InputProcess.TouchableAt(point) is [var body, ..] && body.GetRoot().IsWithin(thing);
            _play.FingerDown(_play.OnScreen(point));
            var taken = _play.HeldBy();
            // Another toy that lies before it can be taken away first.
            var isTaken =
                isFirst
                || taken?.IsWithin(thing) == true
                || taken?.Has<DynamicObject>() == true && !thing.IsWithin(taken);
            _tried.Add(new(thing.Name, place, point, isTaken, taken?.Name ?? "nothing"));
            _play.FingerUp();
        }
        if (thing != null)
        {
            // A ride, for one, has to know that it is free again.
            var snapper = thing.Get<Snapper>()!;
            snapper.GetSnapperHolder()?.ForcedRelease(snapper);
            thing.Destroy();
        }
        _play.Step();
    }
}
