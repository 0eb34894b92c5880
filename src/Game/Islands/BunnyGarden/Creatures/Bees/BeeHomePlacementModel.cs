/*
 * Brings a bee home in two phases that m_SuckInState divides. First the inherited zigzag flight
 * steers it to the door; then DrawIn stops the steering and tweens take over, to the door, to the
 * inside and on to the resting state.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee flies to the door of its hive and slips in.</summary>
public class BeeHomePlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float DoorDistance = 0.05f;
    private const float DoorSeconds = 0.3f;
    private const float InsideSeconds = 1;

    private bool m_SuckInState;
    private Node[] m_Track = [];
    private BeeHome _hive = null!;

    public override void Construct()
    {
        if (this.Hive() is not { } hive)
        {
            Interupt(null);
            return;
        }
        _hive = hive;
        m_Track = SceneObjectHelper.GetChildTransforms(hive.Node)!;
        m_Target = m_Track[BeeHome.Entrance];
        ZigZagConstruct();
    }

    /// <summary>
    /// Nothing is random here: the goal is the door, at the depth of the hive itself.
    /// </summary>
    public override Vec3 GetRandomPoint() => m_Target.Position.WithZ(_hive.Node.Position.Z);

    public override void FixedUpdate()
    {
        // Keeps the flight from steering against the tweens, and DrawIn from starting twice.
        if (m_SuckInState)
        {
            return;
        }
        base.FixedUpdate();
        if (IsWithin(DoorDistance, m_NextPosition))
        {
            DrawIn();
        }
    }

    public override void Update()
    {
        if (!m_SuckInState)
        {
            base.Update();
        }
    }

    public override void InstantFinalization()
    {
        // Skips the door and both slides, and puts the bee straight at its resting place.
        JumpOnto(m_Track[BeeHome.Inside]);
        this.FinalizeAs(AnimalStates.HomeIdle);
    }

    public override void Destruct()
    {
        base.Destruct();
        this.Animate(AnimalSteps.RunClip);
    }

    private void DrawIn()
    {
        this.Bee()!.ToggleBuzzSound(false);
        m_SuckInState = true;
        this.SetReachable(false);
        this.Animate(AnimalSteps.IdleClip);
        _hive.BeeHivePeekStopper();
        OwnDepth?.UnregisterFromOrdering();
        this.Face(right: false);
        // The slides are chained by their finish methods: 0.3 seconds to the door and 1 second
        // inside, so the bee rests about 1.3 seconds after arriving.
        SlideTo(m_Track[BeeHome.Entrance], DoorSeconds, SlipInside);
    }

    private void SlipInside() =>
        SlideTo(m_Track[BeeHome.Inside], InsideSeconds, () => m_Parent.CreatePlacementModel(AnimalStates.HomeIdle));

    private void SlideTo(Node point, float seconds, NoArgumentDelegate then)
    {
        // The new parent comes first, because the tween runs towards that parent's origin.
        GetTransform().SetParent(point);
        FreshTween().LocalPosition(Vec3.Zero, seconds).LocalRotation(Vec3.Zero, seconds).FinishMethod(then).Go();
    }
}
