using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.Castle;

/// <summary>A plate, which takes no food while it is packed in a picnic box or has something else on it.</summary>
public class PlateFoodSnapperHolder : BottomSnapperHolder
{
    public SnapperHolder m_AlternateSnapperHolder = null!;

    public override bool CanSnap(Snapper snapper) =>
        Get<Snapper>()?.GetSnapperHolder() is not PickNickBoxSnapperHolder
        && m_AlternateSnapperHolder.GetAnySnappedSnapper() == null
        && base.CanSnap(snapper);

    public SnapperHolder GetAlternateSnapperHolder() => m_AlternateSnapperHolder;
}
