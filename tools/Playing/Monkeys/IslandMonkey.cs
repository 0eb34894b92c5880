/*
 * Plays random touches on one island and fails when things are doubled, stuck, out of reach or off
 * the floors. The base class runs the frames: it asks SomethingToPress and SomewhereToDrop for
 * targets, calls Check every 30 frames and sets off the Interruptions by chance. Many of these go
 * through WhilePlaying, WhileRoaming or WhileAshore, each stricter than the one before, and do
 * nothing when the game is in no state for them. CalmDown ends the run and also comes up during
 * it; there Unsettled names the first thing that is not at rest. What saving loses is left to the
 * SaveWitness that Play gives to every visit.
 */
using Marrowvale.Game.Features;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playing;

/// <summary>The monkey on an island. Nothing may be doubled, lost in a save, left locked or end up off every floor.</summary>
internal sealed class IslandMonkey(Playtest play, int seed) : Monkey(play, seed)
{
    private const float SecondsToCalmDown = 30;
    private const float BeyondTheFloor = 2;
    private const float AboveDeck = 1.5f;

    private static readonly string[] LiesAbout =
    [
        PlacementStates.IdleGround,
        PlacementStates.IdlePool,
        PlacementStates.IdleOcean,
        PlacementStates.IdleClouds,
    ];

    private static readonly PhysicsBodyType[] DropTargets =
    [
        PhysicsBodyType.SnapperHolder,
        PhysicsBodyType.MountHolder,
        PhysicsBodyType.StaticInteraction,
        PhysicsBodyType.DynamicInteraction,
        PhysicsBodyType.BubblesTarget,
    ];

    /// <summary>
    /// The number is how many times a minute each comes up on average, so 0.2 is about once in five
    /// minutes. The name is noted before the action runs, so it stands among the last gestures even
    /// when a guard turned the action down.
    /// </summary>
    protected override IEnumerable<(string, double, Action)> Interruptions =>
        [
            ("looks elsewhere", 5, () => WhileRoaming(LookElsewhere)),
            ("changes floor", 1, () => WhileRoaming(ChangeFloor)),
            ("takes the focus away", 1, LoseFocus),
            ("presses Escape", 0.4, () => play.Press(Key.Escape)),
            ("leaves and comes back", 0.5, () => WhilePlaying(ComeBack)),
            ("loads the ship", 1, () => WhileAshore(LoadTheShip)),
            ("sails away and back", 0.2, () => WhileAshore(SailAwayAndBack)),
            ("sits still", 0.3, CalmDown),
        ];

    /// <summary>
    /// False while an island is still loading, so nothing is pressed or checked on a half-built
    /// one.
    /// </summary>
    private static bool IsOnIsland => StateManager.Current is GamePlayState { IsLoading: false };

    private static bool IsInBook => StickerBook.Instance.OrNull()?.IsBookOpen() == true;

    private static bool IsInKit => Array.Exists(Stage.FindAll<Compositor>(), station => station.IsOpened());

    public static void Play(string world, int seed, double minutes)
    {
        // OnEveryVisit is called once here, so the witnesses of all visits in this run share one
        // ledger and can follow cargo from island to island.
        using var play = Playtest.OnIsland(world, everywhere: SaveWitness.OnEveryVisit(), seed: seed);
        new IslandMonkey(play, seed).Play(minutes);
    }

    protected override (Vec2, string)? SomethingToPress() => BodyOnScreen([PhysicsBodyType.Click]);

    protected override (Vec2, string)? SomewhereToDrop() => BodyOnScreen(DropTargets);

    protected override void Check()
    {
        // Play may have led off the island, and the checks below need one that is loaded.
        if (!IsOnIsland)
        {
            ComeBack();
        }
        // A name with a percent sign serves as an identity, so it may occur once, inactive things
        // included. When no name occurs twice, FirstOrDefault gives a default pair, whose key is
        // null.
        var twice = Stage
            .FindAll<ObjectBase>(includeInactive: true)
            .Where(thing => !thing.IsDoomed && thing.Name.Contains('%'))
            // What a stone uncovers is not meant to be kept.
            .Where(thing => !thing.Node.Has<StoneHoleTimer>())
            .CountBy(thing => thing.Name)
            .FirstOrDefault(id => id.Value > 1);
        Demand(twice.Key is null, $"There are two of {twice.Key}.");
        DemandFinitePoses();
    }

    protected override void CalmDown()
    {
        LiftFingers();
        play.Run(3);
        Check();
        // Stops as soon as nothing is unsettled, so only a stuck island uses up the 30 seconds
        // that follow the first 3. Check runs after each second, as it also brings the monkey back
        // if the island was left meanwhile.
        for (var second = 0; second < SecondsToCalmDown && Unsettled() is not null; second++)
        {
            play.Run(1);
            Check();
        }
        Demand(Unsettled() is null, $"{Unsettled()} long after all fingers lifted.");
    }

    private static bool CanBeTaken(DynamicObject thing) =>
        thing.GetAllBelow<PhysicsBody>().Any(body => body.m_BodyType == PhysicsBodyType.Click && body.IsEnabled());

    /// <summary>
    /// Gives the first reason why the island is not at rest, or null when there is none. CalmDown
    /// repeats it each second, so a reason that passes by itself is no failure.
    /// </summary>
    private static string? Unsettled()
    {
        if (!InputProcess.Instance.m_InputsEnabled)
        {
            return "Input is still off";
        }
        // ToList makes a copy, so the loft added for an open kit stays out of the Floorer's own
        // list.
        var floors = CameraControll.Instance.Floorer.m_FloorRects.ToList();
        if (IsInKit)
        {
            // An open kit has taken the view and its work up into a loft.
            var camera = Playtest.View.GetCamera();
            floors.Add(Rect.FromCorners(camera.ScreenToWorld(Vec2.Zero).XY, camera.ScreenToWorld(Screen.Size).XY));
        }
        foreach (
            var thing in Stage
                .FindAll<DynamicObject>()
                .Where(thing =>
                    thing.Node.IsWithin(DestinationManager.Instance.m_GameWorldRoot) || thing.Node.Parent is null
                )
        )
        {
            // A thing shrunk to almost nothing counts as put away: it need not be touchable or
            // over a floor, but a lock on it is still an error.
            var isPutAway = thing.Node.WorldScale.XY.Length < 0.01f;
            if (thing.Get<BehaviourModelBase>()?.GetLockSession() is { Length: > 0 } session)
            {
                return $"{thing.Name} in \"{thing.Node.State}\" is still locked by {session}";
            }
            // Only the states in LiesAbout are tested, so a thing that is snapped or mounted
            // somewhere may have no enabled Click body.
            if (!isPutAway && LiesAbout.Contains(thing.Node.State) && !CanBeTaken(thing))
            {
                return $"{thing.Node.Path} lies at {thing.Node.Position} and has nothing to touch";
            }
            if (!isPutAway && !floors.Exists(floor => floor.Grown(BeyondTheFloor).Contains(thing.Node.Position.XY)))
            {
                return $"{thing.Node.Path} is off every floor at {thing.Node.Position}";
            }
        }
        return null;
    }

    /// <summary>
    /// Picks at random an enabled body of the given roles whose box centre is on the screen. The
    /// answer is null off the island or when no body fits, and then the base class takes a random
    /// point of the screen.
    /// </summary>
    private (Vec2, string)? BodyOnScreen(PhysicsBodyType[] roles)
    {
        if (!IsOnIsland)
        {
            return null;
        }
        // An open book has its own camera, and its bodies must be projected with that one for a
        // touch to land on them.
        var camera = IsInBook ? StickerBook.Instance.GetBookCamera() : Playtest.View.GetCamera();
        var bodies = Stage
            .FindAll<PhysicsBody>()
            .Where(body => body.IsEnabled() && roles.Contains(body.m_BodyType) && body.Get<MapButton>() == null)
            .Select(body => (Point: camera.WorldToScreen(BodyShapes.BoxOf(body).Center).XY, Name: body.GetRoot().Name))
            .Where(body => new Rect(0, 0, Screen.Width, Screen.Height).Contains(body.Point))
            .ToList();
        return bodies.Count == 0 ? null : AnyOf(bodies);
    }

    private static void WhilePlaying(Action act)
    {
        if (IsOnIsland && InputProcess.Instance.m_InputsEnabled && !Fader.Instance.IsOn())
        {
            act();
        }
    }

    /// <summary>An open kit or book holds the view, and has taken the floor buttons away.</summary>
    private static void WhileRoaming(Action act)
    {
        if (!IsInKit && !IsInBook)
        {
            WhilePlaying(act);
        }
    }

    /// <summary>Only where a ship lies, and once a finger's last tap has not started a ride or opened anything.</summary>
    private void WhileAshore(Action act)
    {
        // LiftFingers steps two frames, which can change the state, so the guards must be asked
        // after it and not before.
        LiftFingers();
        WhileRoaming(() =>
        {
            if (Stage.Find<ShipMoving>() is not null)
            {
                act();
            }
        });
    }

    private void LookElsewhere()
    {
        var floorer = Playtest.View.Floorer;
        var x = floorer.GetCurrentFloorRect().Width * Chance.NextSingle();
        LiftFingers();
        Playtest.View.SetLocalPosition(
            floorer.LimitPositionForCamera(Playtest.View.GetLocalPosition().WithX(x), soft: false)
        );
    }

    /// <summary>
    /// Unlike LookElsewhere, this leaves the fingers down, so a drag goes on while the floor
    /// changes.
    /// </summary>
    private void ChangeFloor() =>
        Playtest.View.SwitchFloor(play.Floor + (Chance.Next(2) == 0 ? 1 : -1), 0, instant: false);

    /// <summary>
    /// Check also calls this from outside an island, so it waits for a fitting state itself instead
    /// of relying on a guard.
    /// </summary>
    private void ComeBack()
    {
        LiftFingers();

        // A stray tap on the map may have opened an island, which cannot be left until it is shown.
        play.RunUntil(() => StateManager.Current is not GamePlayState { IsLoading: true } && !Fader.Instance.IsOn());
        play.LeaveAndComeBack();
    }

    /// <summary>Puts something that lies about on the ship's deck, from where it sails along.</summary>
    private void LoadTheShip()
    {
        // A jump to the ship's floor, unlike a ride, would leave what is still falling where the lift was.
        LiftFingers();
        play.Run(1);
        play.ScrollTo("Ship");
        // Collected after the scroll, when play.Floor is the floor that the view has come to. If
        // nothing lies loose there, AnyOf gives null and the ship stays as it is.
        var loose = Stage
            .FindAll<DynamicObject>()
            .Where(thing => thing.Node.State == PlacementStates.IdleGround && !thing.Node.IsInside("Ship"))
            .Where(thing => Playtest.View.Floorer.GetFloorByPosition(thing.Node.Position) == play.Floor)
            .ToList();
        if (AnyOf(loose) is { } cargo && play.CanTouch(cargo.Node))
        {
            Note($"loads {cargo.Name}");
            try
            {
                play.Drag(cargo.Node, onto: play.Find("Ship").Position + Vec3.Up * AboveDeck);
            }
            catch (WorkbenchException)
            {
                // A tap just before has led back to the map, or the tray slides in over the thing.
            }
        }
    }

    /// <summary>Swaps some cargo on another island.</summary>
    private void SailAwayAndBack()
    {
        var home = play.World;
        // Both visits load an island, and each load has its witness compare the cargo with what
        // was last saved. Home is remembered first, to find the way back and to keep it out of the
        // choice.
        play.Visit(AnyOf([.. Island.Known.Keys.Except([home, PracticeIsland.World, PracticeIsland.Twin])])!);
        LoadTheShip();
        play.Visit(home);
    }
}
