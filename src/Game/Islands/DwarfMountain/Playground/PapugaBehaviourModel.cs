/*
 * PostDrag is mapped to a placement model that tweens the parrot to m_Position, where the flying
 * clip gives way to Idle once it is within Reach.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of the parrot, which flies down where others would fall.</summary>
public class PapugaBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public PapugaBehaviourModel() => Add(PlacementStates.PostDrag, typeof(PapugaGravityPlacementModel));
}

/// <summary>The parrot's slow flight to the ground, with its wings folded just before it lands.</summary>
public class PapugaGravityPlacementModel : StandardGravityPlacementModel
{
    public const string FlyingClip = "Skrydis";

    private const float Reach = 0.9f;
    private const float SecondsPerUnit = 0.5f;
    private const float LeastSeconds = 0.15f;

    protected float m_Time;
    protected bool m_FinalizedAnimation;

    private float DistanceLeft => Vec2.Distance(GetTransform().Position.XY, m_Position.XY);

    public bool InRange() => DistanceLeft < Reach;

    public override void Construct()
    {
        base.Construct();
        // A drop from closer than 0.9 gets no tween and no flying clip; setting the flag also
        // keeps FixedUpdate from playing Idle.
        if (InRange())
        {
            m_FinalizedAnimation = true;
            return;
        }
        // Time grows with distance: 4 units take 4 * 0.5 + 0.15 = 2.15 seconds.
        m_Time = DistanceLeft * SecondsPerUnit + LeastSeconds;
        TweenAdaptive.Begin(GetTransform()).Position(m_Position, m_Time, OwnDepth).Go();
        Play(FlyingClip);
    }

    public override void FixedUpdate()
    {
        // The flag lets Idle start once, not at every physics step within reach.
        if (!m_FinalizedAnimation && InRange())
        {
            m_FinalizedAnimation = true;
            Play(CharacterAnimations.Idle);
        }
        base.FixedUpdate();
    }

    public override void Finalization()
    {
        base.Finalization();
        // Finalization can come before the parrot is in range, so the flying clip is ended here
        // too.
        Play(CharacterAnimations.Idle);
    }

    private void Play(string clip) => Run<PrimitiveCharacterAnimator>(animator => animator.SetMainAnimation(clip));
}
