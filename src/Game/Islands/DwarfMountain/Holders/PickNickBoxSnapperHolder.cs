using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The picnic box, which takes plates only when there is nothing on them.</summary>
public class PickNickBoxSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        !snapper.GetAll<PlateFoodSnapperHolder>().Any(IsLoaded) && base.CanSnapOnlyObjectTest(snapper);

    private static bool IsLoaded(PlateFoodSnapperHolder plate) =>
        plate.GetSnappedCount() + plate.GetAlternateSnapperHolder().GetSnappedCount() > 0;
}
