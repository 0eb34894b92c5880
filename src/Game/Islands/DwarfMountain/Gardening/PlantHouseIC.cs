namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Grows the flower of a plant house, of a kind that no other has grown while there are kinds left.</summary>
public class PlantHouseIC : ObjectInstanceCreator
{
    public const string Hint = "FlowerPotHint";

    /// <summary>Every plant house there is.</summary>
    private static readonly HashSet<int> m_Ics = [];

    /// <summary>The templates that have been grown.</summary>
    private static readonly HashSet<int> m_Planted = [];

    public Node m_FlowerParent = null!;
    public SnapperHolder m_SnapperHolder = null!;
    public ParticleType m_ParticleType;
    public SoundType m_Type;

    public override void OnCreate()
    {
        base.OnCreate();
        m_Ics.Add(GetHashCode());
    }

    public override void OnTearDown()
    {
        m_Ics.Remove(GetHashCode());
        if (m_Ics.Count == 0)
        {
            m_Planted.Clear();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index) { }

    public override Node CreateObject()
    {
        var kinds = Enumerable.Range(0, m_PossibleObjectsToCreate.Count).ToList();
        var fresh = kinds.FindAll(kind => !m_Planted.Contains(m_PossibleObjectsToCreate[kind].GetHashCode()));
        if (fresh.Count == 0)
        {
            m_Planted.Clear();
            fresh = kinds;
        }
        m_Index = fresh[Rng.Range(0, 100_000) % fresh.Count];
        m_Planted.Add(m_PossibleObjectsToCreate[m_Index].GetHashCode());
        return CreateObject(m_Index);
    }

    public bool HasFlower() => m_FlowerParent.Children.Count > 0;

    public void CreateFlower()
    {
        if (HasFlower())
        {
            return;
        }
        HintsManager.Instance.OrNull()?.FinalizeKey(Hint);
        var flower = CreateObject();
        StaticRun<Snapper>(flower, m_SnapperHolder.Snap);
        StaticRun<GardenFlower>(flower, bloom => bloom.FlowerGrowStart());
    }
}
