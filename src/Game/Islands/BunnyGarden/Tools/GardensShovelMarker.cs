namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A place that can be dug while it is closed and empty.</summary>
public class GardensShovelMarker : UniversalToolHitTarget
{
    public SeedPlaceVisuals m_Visuals = null!;
    public SnapperHolder m_Holder = null!;

    public override bool IsAvailable() => m_Visuals.CanDig() && m_Holder.GetAnySnappedSnapper() == null;

    public override void Hit(Vec3 position) => Log.Info("Dig");
}
