/*
 * Swaps two figures of the fairy as the holder fills and empties: SnapSilent shows m_FairyHolding,
 * Release shows m_FairyFree.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A fairy ("feja") who looks after a key.</summary>
public class FejaKeySH : SnapperHolder
{
    public Node m_FairyHolding = null!;
    public Node m_FairyFree = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        Show(holding: true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Show(holding: false);
    }

    private void Show(bool holding)
    {
        // Both are set on each call, so exactly one is switched on.
        m_FairyHolding.SetActive(holding);
        m_FairyFree.SetActive(!holding);
    }
}
