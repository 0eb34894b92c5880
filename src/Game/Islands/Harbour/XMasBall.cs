/*
 * Turns rubbing into glow and snow, and holds a second toy whose bell swings while it is dynamic.
 * In the globe, ActionStay raises m_AmountTarget by the distance the finger moved, and OnFrame
 * applies that amount to both emitters and then lowers it a little. The amount stays between 0 and
 * 1.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A snow globe that glows and snows the more it is rubbed, and slowly calms down.</summary>
public class XMasBall : InteractableObject
{
    private const float AmountPerUnit = 0.1f;
    private const float CalmingPerSecond = 0.1f;
    private const float LeastAmount = 0.001f;

    public ParticleEmitter m_Glow = null!;
    public ParticleEmitter m_Snow = null!;
    public float m_GlowEmition;
    public float m_SnowEmition;

    private float m_AmountTarget;
    private Vec3 m_Position;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Starts measuring at the touch, so the jump from the last finger position does not count
        // as rubbing.
        m_Position = mousePosition;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        // Only movement across the screen plane counts: 3 units add 0.3, so 10 units fill the
        // globe from nothing.
        m_AmountTarget = Maths.Clamp01(m_AmountTarget + AmountPerUnit * Vec2.Distance(m_Position.XY, mousePosition.XY));
        m_Position = mousePosition;
    }

    public override void OnFrame()
    {
        SetAmount(m_AmountTarget);
        // A full globe left alone calms down in about 10 seconds.
        m_AmountTarget = Maths.Clamp01(m_AmountTarget - CalmingPerSecond * Clock.Delta);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetAmount(0);
        m_AmountTarget = 0;
    }

    private void SetAmount(float amount)
    {
        // Switches the emitters off at the tiny end of the range.
        m_Glow.Emitting = m_Snow.Emitting = amount > LeastAmount;
        m_Glow.Rate = m_GlowEmition * amount;
        m_Snow.Rate = m_SnowEmition * amount;
    }
}

/// <summary>A toy that lets down a swinging bell while it is held.</summary>
public class XMasToy : CatBall
{
    private const float RotatorPause = 0.3f;

    public TwoTransformsRotator m_Rotator = null!;

    public override void SetDynamic(bool dynamic)
    {
        base.SetDynamic(dynamic);
        m_Rotator.Enabled = dynamic;
        m_Rotator.SetTimePause(RotatorPause);
        // Straightens the bell on both pick-up and release, so no old angle is carried over.
        m_Rotator.Node.LocalAngles = Vec3.Zero;
    }
}
