namespace Marrowvale.Game.Islands.Castle;

/// <summary>The inside of the well's bucket (kibiras), where one thing can float.</summary>
public class KibirasSnapperHolder : WaterSnapperHolder
{
    private bool m_NoEffectsSnap;

    public void SnapNoEffects(Snapper snapper)
    {
        m_NoEffectsSnap = true;
        Snap(snapper);
    }

    public override void PlayEffects(Snapper snapper)
    {
        if (!m_NoEffectsSnap)
        {
            base.PlayEffects(snapper);
        }
        m_NoEffectsSnap = false;
    }
}
