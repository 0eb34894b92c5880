/*
 * Ties an effect node to the base crater's timed cycle and uses its active state to refuse a
 * second eruption; on deactivation it ends a running effect before the base drops the routine that
 * would have.
 */
namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A crater that spouts smoke, flames or lights at a touch.</summary>
public class CraterEffects : CraterBase
{
    public Node m_Effect = null!;
    public SoundType m_SoundFX;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (!m_Effect.IsActiveSelf)
        {
            Erupt();
            Node.PlaySound(m_SoundFX);
        }
        base.ActionDown(mousePosition, index);
    }

    public override void OnDeactivate()
    {
        if (m_Routine is not null)
        {
            SetEffect(false);
        }
        base.OnDeactivate();
    }

    public override void SetEffect(bool e)
    {
        base.SetEffect(e);
        m_Effect.SetActive(e);
    }
}
