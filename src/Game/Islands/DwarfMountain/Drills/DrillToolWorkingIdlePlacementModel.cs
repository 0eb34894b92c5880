/*
 * Keeps a drill upright and shaking while a character hangs on it. Construct stands it up with a
 * tween, and the end of that tween sets m_Jump, which lets Update bounce the model and FixedUpdate
 * puff dust. LateUpdate levels the character after Update has moved the model, and Destruct brings
 * the model back to rest.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A ground drill at work: it bounces in its dust, and its character with it.</summary>
public class DrillToolWorkingIdlePlacementModel : StandardIdlePlacementModel
{
    private const int StepsPerPuff = 4;
    private const float RampPerSecond = 3;
    private const float RadiansPerSecond = 30;
    private const float Height = 0.3f;
    private const float SettleSeconds = 0.3f;

    private bool m_Jump;
    private float m_Time;

    /// <summary>The share of the full height that it has worked up to.</summary>
    private float m_Interval;

    private DrillBehaviourModel Tool => (DrillBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        FreshTween()
            .LocalRotation(Vec3.Zero, DrillToolWorkingGravityPlacementModel.UprightSeconds)
            .FinishMethod(() => m_Jump = true)
            .Go();
        Tool.PoseCharacter(Tool.GetCharacter());
        Misc.EnableEmission(Tool.GetParticles(), true);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        if (m_Jump && AdvancedTime.Instance.GetFixedFrame() % StepsPerPuff == 0)
        {
            Tool.GetParticles().Play();
        }
    }

    public override void Update()
    {
        if (!m_Jump)
        {
            return;
        }

        // Climbs from 0 to 1 in a third of a second, so the bounce grows instead of starting at
        // full height.
        m_Interval = Maths.MoveTowards(m_Interval, 1, RampPerSecond * Clock.Delta);
        m_Time += RadiansPerSecond * Clock.Delta;
        // The sine is shifted to run from 0 to 1, so the model never dips below its rest position;
        // with m_Interval at 0.5, the top is 0.5 * 1 * 0.3 = 0.15.
        Tool.GetModelTransform().LocalPosition = new(0, m_Interval * (MathF.Sin(m_Time) * 0.5f + 0.5f) * Height, 0);
    }

    public override void LateUpdate() => Tool.LevelCharacter();

    public override void Destruct()
    {
        SetProcessing(false);
        base.Destruct();
        if (Tool.GetModelTransform().OrNull() is { } model)
        {
            TweenAdaptive.Begin(model).Stop().LocalPosition(Vec3.Zero, SettleSeconds).Go();
            Misc.EnableEmission(Tool.GetParticles(), false);
        }
    }
}
