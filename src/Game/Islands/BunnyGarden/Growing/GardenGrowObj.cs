namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A plant that bears a crop, which it is given when it is sown.</summary>
public class GardenGrowObj : InteractableObject
{
    public GardenGrowSH m_Holder = null!;

    /// <summary>One piece of the crop.</summary>
    public Template m_FlowerSeed = null!;

    public void GrowStart()
    {
        for (var free = m_Holder.m_SnapTransforms.Count - m_Holder.GetSnappedCount(); free > 0; free--)
        {
            var seed = ObjectInstanceCreator.StaticCreateObject(m_FlowerSeed, Node.Position, Quat.Identity, 1);
            m_Holder.FastSnap(seed.Get<Snapper>()!);
            seed.EnableBodies(false, GardenGrowingLC.BodyKey);
        }
    }

    public void AutoDestroy()
    {
        Get<Snapper>()?.GetSnapperHolder()?.ReleaseForced();
        SceneObjectHelper.SafeDestroyObject(Node);
    }
}
