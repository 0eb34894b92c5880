using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The seed stall, which puts a fresh pack on its shelf for each one that is used up.</summary>
public class DShopManagerSeeds : DShopManager
{
    public static DShopManagerSeeds Instance = null!;

    public ObjectInstanceCreatorNoClick m_InstanceCreator = null!;

    /// <summary>The place on the shelves of each kind of seed.</summary>
    public SnapperHolder[] m_SnapperHolders = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>
    /// The stall has no glass to set. It makes up for packs that sailed away, or were emptied just before the
    /// child left, since their plants could otherwise never be grown again.
    /// </summary>
    public override void PostLoad()
    {
        var kindsAbout = RegisterManager
            .Find<DynamicObjectsRegistrator>()!
            .GetObjectsArrayCopy()
            .Select(thing => thing.Get<SeedPack>())
            .Where(pack => pack != null && pack.m_SeedsCounter.HasSeedsLeft())
            .Select(pack => pack!.m_Index);
        foreach (var kind in Enumerable.Range(0, m_SnapperHolders.Length).Except(kindsAbout))
        {
            RecreateSeedPackInShop(kind);
        }
    }

    public void RecreateSeedPackInShop(int index)
    {
        var pack = m_InstanceCreator.CreateObject();
        pack.Get<SeedPack>()!.SetSeedIndex(index);
        if (m_SnapperHolders[index].GetSnappedCount() == 0)
        {
            m_SnapperHolders[index].Snap(pack.Get<Snapper>()!);
            return;
        }

        // It settles where it was made, or it would belong to no floor.
        pack.Get<BehaviourModelBase>()!.CreatePlacementModel(PlacementStates.PostDrag);
    }
}
