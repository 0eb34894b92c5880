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

/// <summary>A plate's place for what is not food, which is free only on an empty plate outside the picnic box.</summary>
public class PlateSnapperHolder : SnapperHolder
{
    public SnapperHolder m_FoodSnapper = null!;

    public override bool CanSnap(Snapper snapper) =>
        m_FoodSnapper.Get<Snapper>()?.GetSnapperHolder() is not PickNickBoxSnapperHolder
        && m_FoodSnapper.GetAnySnappedSnapper() == null
        && base.CanSnap(snapper);
}
