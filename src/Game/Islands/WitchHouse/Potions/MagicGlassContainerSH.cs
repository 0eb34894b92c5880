namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The place for a flask under the tap.</summary>
public class MagicGlassContainerSH : SnapperHolder
{
    public MagicGlassHandle m_Handle = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Handle.StartFillIfNeeded();
    }
}
