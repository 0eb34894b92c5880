/*
 * Takes a shot from the press to the end of its flight. ActionDown readies the arm and raises the
 * water dragon; ActionUp plays the throw and, if the cup is loaded, has Launch follow shortly
 * after. OnFrame then moves the holder along a curve, may offer the shot to a colour dragon on the
 * way, and calls Land at the end. All of it turns on m_MoveHolder, which is negative unless a shot
 * is flying. InstantFinalization breaks off any stage and brings the catapult to rest.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A catapult that throws what is in its cup over the lagoon, to the dragons.</summary>
public partial class VikingsCatapult : InteractableObject
{
    public const string ReadyClip = "Ready";
    public const string GoClip = "Go";
    public const string IdleClip = "Idle";
    private const float LaunchDelay = 0.1f;
    private const float FlightPerSecond = 0.7f;
    private const float SlowSpeed = 0.7f;
    private const float CurveStart = 0.065f;
    private const float SnatchAt = 0.3f;

    public ClipPlayer m_Animation = null!;
    public PhysicsBody m_Collider = null!;
    public Node[] m_Transforms = [];
    public Node m_HolderTransform = null!;
    public SnapperHolder m_Holder = null!;
    public PhysicsCapsule m_DragonsCatchZone = null!;
    public ColorDragonCallBase m_Caller = null!;
    public Node m_ButtonTransform = null!;

    private Vec3[] m_Positions = [];
    /// <summary>
    /// Progress along the curve, from 0 to 1. It passes 1 only in the frame that lands the shot,
    /// where EndFlight makes it negative again.
    /// </summary>
    private float m_MoveHolder = float.MinValue;
    private float m_Speed = 1;
    private AudioElement? m_AudioLoop;
    private AudioElement? m_FlyAudio;

    private DynamicObject? Shot => m_Holder.GetAnySnappedSnapper()?.Get<DynamicObject>();

    public override void Init()
    {
        base.Init();
        m_AudioLoop = Node.PrepareLoop(VikingSounds.WoodSpin);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.CrossFade(ReadyClip, 0.1f);
        RaiseWaterDragon();
        m_ButtonTransform.SetActive(false);
        m_AudioLoop?.Pause(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_AudioLoop?.Pause(true);
        // A dragon may have slowed the last flight through SlowDown.
        m_Speed = 1;
        m_Animation.CrossFade(GoClip, 0.15f);
        if (Shot != null)
        {
            // Stays off until ComeToRest or InstantFinalization enables it under the same key.
            m_Collider.EnableBy(false, this.HashKey());
            StartRoutine(DelayedMethod(Launch, LaunchDelay));
            m_FlyAudio = Node.PlaySound(CastleSounds.Floor3.RockFly4);
        }
        else
        {
            // Without a shot there is no landing to bring arm and dragon to rest, so it happens
            // here.
            RestArm();
            SinkWaterDragon();
        }

        Node.PlaySound(CastleSounds.Floor3.CatapultFireOnly);
        m_ButtonTransform.SetActive(true);
    }

    /// <summary>
    /// Ends a flight or a spit first, so that no shot is saved in mid-air or in the dragon's mouth.
    /// </summary>
    public override void PreSave() => InstantFinalization();

    public override void OnDeactivate() => InstantFinalization();

    public override void OnFrame()
    {
        // Once the floor is off, there is no ground for the shot to land on.
        var floorer = CameraControll.Instance.Floorer;
        if (
            floorer.GetFloorByPosition(Node.Position) != floorer.GetCurrentFloor()
            && (m_MoveHolder >= 0 || InMouth() is not null)
        )
        {
            InstantFinalization();
            return;
        }

        if (m_MoveHolder < 0)
        {
            return;
        }

        m_HolderTransform.Position = GetPosition(m_MoveHolder);
        var before = m_MoveHolder;
        // At full speed a flight takes 1 / 0.7, about 1.4 seconds; slowed from the start it would
        // take about 2.
        m_MoveHolder += m_Speed * FlightPerSecond * Clock.Delta;
        // Comparing the progress before and after the step makes this true in one frame of a
        // flight, however long the frames are. About every other flight is then offered.
        if (before < SnatchAt && m_MoveHolder >= SnatchAt && Rng.Range(0, 1000) % 2 == 0)
        {
            OfferToColorDragons();
        }

        if (m_MoveHolder > 1)
        {
            Land();
        }
    }

    public void Catching()
    {
        // Released before the rest, so that InstantFinalization finds the cup empty and leaves
        // alone what the dragon has caught.
        m_Holder.ReleaseForced();
        InstantFinalization();
    }

    public void SlowDown() => m_Speed = SlowSpeed;

    public void InstantFinalization()
    {
        // Must come first, or a waiting Launch or spit would still go off after the catapult has
        // been put to rest.
        StopAllRoutines();
        m_AudioLoop?.Pause(true);
        m_Collider.EnableBy(true, this.HashKey());
        // Only a flying shot is let go; a load that still waits in the cup stays there.
        if (m_MoveHolder >= 0)
        {
            EndFlight()?.Get<BehaviourModelBase>()?.InstantFinalization();
        }

        m_HolderTransform.LocalPosition = Vec3.Zero;
        RestArm();
        SinkWaterDragon();
        if (InMouth() is { } held)
        {
            held.Force(PlacementStates.PostDrag);
            held.InstantFinalization();
        }
    }

    /// <summary>
    /// Maps progress to a place on the curve, starting a little way in. With 7 points, count is 5:
    /// progress 0 gives 0.325, and progress 1 gives 4, which is held to segment 3 with a fraction
    /// of 1. At least four points are needed, or the segment would be negative.
    /// </summary>
    public Vec3 GetPosition(float a)
    {
        var count = m_Positions.Length - 2;
        var along = ((1 - CurveStart - 1f / count) * a + CurveStart) * count;

        // At the very end, the next segment would need a point past the last.
        var segment = Math.Min((int)along, count - 2);
        return Hermite.Hermite3D(m_Positions, segment, along - segment, tension: 0, bias: 0);
    }

    private void RestArm() => m_Animation.CrossFade(IdleClip, 1);

    private void Launch()
    {
        m_Animation.Sample();
        // Read once, in world space, after the pose is sampled, so the curve doesn't bend when the
        // points move during the flight.
        m_Positions = Array.ConvertAll(m_Transforms, point => point.Position);
        m_MoveHolder = 0;
    }

    /// <summary>Lets the shot fall from where it is, and gives it.</summary>
    private DynamicObject? EndFlight()
    {
        // Fetched before the release, which empties the holder and would leave Shot null.
        var shot = Shot;
        m_FlyAudio?.Pause(true);
        m_MoveHolder = float.MinValue;
        m_Holder.ReleaseForced();
        m_HolderTransform.LocalPosition = Vec3.Zero;
        return shot;
    }

    private void OfferToColorDragons()
    {
        if (Shot is not { } shot)
        {
            return;
        }

        m_DragonsCatchZone.Refresh();
        // The first dragon found in the zone gets the shot, with Catching and SlowDown to call
        // back. If there is none, the shot flies on.
        Stage
            .FindAll<ColorDragonBehaviourModel>()
            .FirstOrDefault(dragon => m_DragonsCatchZone.Collides(dragon.Node.Position.XY))
            ?.CreatePlacementModel(
                shot.Node.Has<FoodParameters>()
                    ? ColorDragonBehaviourModel.CatapultEating
                    : ColorDragonBehaviourModel.CatapultCatching,
                "",
                new ColorDragonCatchPlacementModelParams(shot, Catching, SlowDown, m_Caller)
            );
    }
}
