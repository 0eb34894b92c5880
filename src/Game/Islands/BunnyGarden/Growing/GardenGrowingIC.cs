/*
 * Plants a seedling into a holder, taking the template that the index points at. SpawnNextSeed
 * moves the index on and wraps it at the end of the list, even when a place that already has a
 * plant makes CreateFlower return early.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Sows one place without a seed pack, with each of its plants in turn.</summary>
public class GardenGrowingIC : ObjectInstanceCreator
{
    public Node m_FlowerParent = null!;
    public SnapperHolder m_SnapperHolder = null!;
    public int m_currIndex;

    public override void ActionDown(Vec3 mousePosition, int index) { }

    public bool HasFlower() => m_FlowerParent.Children.Count > 0;

    public void CreateFlower()
    {
        if (HasFlower())
        {
            return;
        }

        var seedling = CreateObject(m_currIndex);
        m_SnapperHolder.Snap(seedling.Get<Snapper>()!);
        seedling.Get<GardenGrowObj>()?.GrowStart();
        seedling.Get<GardenGrowingLC>()?.EnableClickPhysics(false);
    }

    public void SpawnNextSeed()
    {
        CreateFlower();
        m_currIndex = (m_currIndex + 1) % m_PossibleObjectsToCreate.Count;
    }
}
