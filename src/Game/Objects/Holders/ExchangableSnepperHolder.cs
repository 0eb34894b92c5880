namespace Marrowvale.Game.Objects;

/// <summary>A holder that is never full: a newcomer pushes an old thing out.</summary>
public class ExchangableSnepperHolder : SnapperHolder
{
    private const float BelowFoot = 0.01f;

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        var index = base.GetFreeSpotIndex(snapper);
        return index == NoSpot && m_SnapTransforms.Count > 0
            ? AdvancedTime.Instance.GetFrame() % m_SnapTransforms.Count
            : index;
    }

    public override void Snap(Snapper snapper)
    {
        if (GetSnappedSnappers().ElementAtOrDefault(GetFreeSpotIndex(snapper)) is { } old)
        {
            Release(old);
            DropObject(old, snapper);
        }

        base.Snap(snapper);
    }

    /// <summary>Drops the old thing just in front of the holder's foot, under the newcomer.</summary>
    public virtual void DropObject(Snapper obj, Snapper newSnapper)
    {
        var owner = GetParentObject()?.Node ?? Node;
        var foot = owner.GetAll<ObjectBottom>().Sum(bottom => bottom.GetOffset(ObjectBottomType.Ground).Y);
        var target = newSnapper.Node.Position.WithY(owner.Position.Y + foot - BelowFoot);
        ForceState(obj, PlacementStates.UnMountForced, new StandardForcedUnmountPlacementModelParams(target));
    }
}
