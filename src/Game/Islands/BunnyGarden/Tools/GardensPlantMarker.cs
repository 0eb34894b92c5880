namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A place whose plant can be cut once it is fully grown.</summary>
public class GardensPlantMarker : UniversalToolHitTarget
{
    public SnapperHolder m_Holder = null!;

    public override bool IsAvailable() => m_Holder.GetAnySnappedSnapper()?.Get<GardenGrowingLC>()?.IsFullGrow() == true;
}
