using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>An arrow on the hat rack. It winds the rack along while it is held, and by one peg at a mere tap.</summary>
internal sealed class HatArrow : HatsAnimationButton
{
    private const float LongestTap = 0.35f;

    public int m_PegCount;
    private float m_HeldFor;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_HeldFor = 0;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_HeldFor += Clock.Delta;
    }

    public override void Do()
    {
        if (m_HeldFor > LongestTap)
        {
            return;
        }
        var pegs = m_Animation.GetF() * m_PegCount;
        var next = Math.Clamp(MathF.Round(pegs) + m_Direction, 0, m_PegCount);

        // At this speed the rack coasts just as far as that peg.
        m_CurDirection = m_Direction * MathF.Sqrt(2 * Drag * MathF.Abs(next - pegs) / m_PegCount / m_Speed);
    }
}
