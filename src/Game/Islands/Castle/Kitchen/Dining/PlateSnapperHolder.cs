using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.Castle;

/// <summary>A plate's place for what is not food, which is free only on an empty plate outside the picnic box.</summary>
public class PlateSnapperHolder : SnapperHolder
{
    public SnapperHolder m_FoodSnapper = null!;

    public override bool CanSnap(Snapper snapper) =>
        m_FoodSnapper.Get<Snapper>()?.GetSnapperHolder() is not PickNickBoxSnapperHolder
        && m_FoodSnapper.GetAnySnappedSnapper() == null
        && base.CanSnap(snapper);
}
