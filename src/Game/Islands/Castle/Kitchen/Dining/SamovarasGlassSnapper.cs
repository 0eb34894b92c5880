namespace Marrowvale.Game.Islands.Castle;

/// <summary>The place for a glass under the samovar's spout.</summary>
public class SamovarasGlassSnapper : SnapperHolder
{
    public Samovaras m_Samovaras = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Samovaras.StartFillIfNeeded();
    }
}
