namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A place that can be sown for as long as nothing stands in it.</summary>
public class SeedPackMarker : UniversalToolHitTarget
{
    public SnapperHolder m_Holder = null!;

    public override bool IsAvailable() => m_Holder.GetFreeSpotIndex(null) != SnapperHolder.NoSpot;
}
