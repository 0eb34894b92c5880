/*
 * Adds a flight to the kettle's pouring: only the visual part leaves, while the container itself
 * stays where it is. StartPour hangs that part on the receiver's centre and tips it, and EndPour
 * and ResetState bring it home, all through Fly. The stream of drops comes from the inherited
 * KettleLC methods, so the overrides must keep calling their base.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The amphora, which flies out of the hand to tip itself over the cup, and comes back.</summary>
public class AmforaLC : KettleLC
{
    private const float FlightSeconds = 0.4f;
    private const float AtOnce = 0.001f;

    private static readonly Vec3 OverTarget = new(0.3f, 0.5f, 0);
    private static readonly Vec3 Tipped = new(0, 0, 90);

    public Node m_VisualPart = null!;

    private Node? m_VisualParent;

    public override void Init()
    {
        base.Init();
        // The home parent has to be noted before the first flight, since during one the part hangs
        // on the receiver.
        m_VisualParent = m_VisualPart.Parent;
    }

    public override void StartPour(LiquidContainer receiver)
    {
        base.StartPour(receiver);
        RotateToTarget(receiver.m_CenterTransform);
    }

    public override void EndPour()
    {
        base.EndPour();
        RotateToIdle(instant: false);
    }

    public override void ResetState()
    {
        base.ResetState();
        RotateToIdle(instant: true);
    }

    public void RotateToTarget(Node target) => Fly(target, OverTarget, Tipped, FlightSeconds);

    /// <summary>
    /// Zero position and rotation under the home parent are the resting pose, so the part must be
    /// authored at that pose.
    /// </summary>
    public void RotateToIdle(bool instant) =>
        Fly(m_VisualParent ?? m_VisualPart.Parent, Vec3.Zero, Vec3.Zero, instant ? AtOnce : FlightSeconds);

    private void Fly(Node? parent, Vec3 position, Vec3 rotation, float seconds)
    {
        // The tween's goals are local, so the new parent must be set first for them to mean a
        // place beside the cup or in the hand.
        m_VisualPart.SetParent(parent);
        TweenAdaptive
            .Begin(m_VisualPart)
            .Stop()
            .LocalPosition(position, seconds)
            .LocalRotation(rotation, seconds)
            .LocalScale(Vec3.One, AtOnce, fastFlips: true)
            .Go();
    }
}

/// <summary>The kettle, which never runs dry and pours in a stream of drops.</summary>
public class KettleLC : LiquidUnlimitedGiveContainer
{
    public ParticleEmitter Particles = null!;

    public override void StartPour(LiquidContainer receiver)
    {
        base.StartPour(receiver);
        EnableParticles(true);
    }

    public override void EndPour()
    {
        base.EndPour();
        EnableParticles(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableParticles(false);
    }

    public void EnableParticles(bool on)
    {
        Misc.EnableEmission(Particles, on);
        // The colour is taken at switch-on, so each pour shows the liquid's colour at its start.
        if (on)
        {
            Misc.SetStartColor(Particles, m_LiquidColor);
        }
    }
}
