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

/// <summary>A magic flower, which shoots up out of a plant house or a pot.</summary>
public class GardenFlower : InteractableObject
{
    public const string GrowClip = "MagicFlowerGrow";
    private const float SoundDelay = 0.1f;

    public ClipPlayer m_FlowerAnim = null!;
    public ParticleEmitter? m_GrowParticles;
    public SoundType m_GrowSound = CastleSounds.Null;
    public string m_IdleAnimationName = "";

    public override void PostLoad()
    {
        if (m_IdleAnimationName.Length > 0)
        {
            m_FlowerAnim.Play(m_IdleAnimationName);
        }
    }

    public virtual void FlowerGrowStart()
    {
        m_FlowerAnim.Play(GrowClip);
        if (m_IdleAnimationName.Length > 0)
        {
            m_FlowerAnim.Queue(m_IdleAnimationName);
        }
        m_GrowParticles.OrNull()?.Play();
        Node.PlaySound(m_GrowSound, SoundDelay);
    }
}

/// <summary>Holds a plant house's flower; once that is picked, the soil is dry again.</summary>
public class PlantHouseSH : SnapperHolderNoSnap
{
    public PlantHouseLC m_LiquidContainer = null!;

    /// <summary>The sprout that shows while there is no flower.</summary>
    public Node? m_FlowerSmall;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        snapper.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_FlowerSmall.OrNull()?.SetActive(false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_LiquidContainer.Fill(0, m_LiquidContainer.GetColor(), null);
        m_FlowerSmall.OrNull()?.SetActive(true);
    }
}

/// <summary>A flower pot, which bursts when its flower is pulled out.</summary>
public class FlowerPotSH : PlantHouseSH
{
    /// <summary>Runs until the flower comes.</summary>
    public ParticleEmitter m_Particles = null!;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Particles.Stop();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        ParticleManager
            .CreateEffect(ParticleType.MNT_FlowerPotExplode, Node.Position, EffectSeconds)
            ?.PlaySound(CastleSounds.Floor1.Kirtiklis2);

        // A flower that was forced out, not picked, still hangs in the pot and would go with it.
        if (GetAnySnappedSnapper() == snapper)
        {
            snapper.Node.SetParent(Node.Parent);
        }
        SceneObjectHelper.SafeDestroyObject(Node);
    }
}

/// <summary>The soil of a plant house: watered nearly full in one go, it brings up a flower.</summary>
public class PlantHouseLC : LiquidContainer
{
    private const int TooDryPercent = 89;

    public PlantHouseIC m_PlantHouse = null!;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        if (GetLiquidFillRate() > TooDryPercent)
        {
            m_PlantHouse.CreateFlower();
        }
        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public override void EndToBePoured(LiquidContainer giver)
    {
        base.EndToBePoured(giver);
        if (GetLiquidFillRate() <= TooDryPercent)
        {
            Log.Info("---Reset liquid value");
            m_LiquidValue = 0;
            PassLiquidParameters(null);
        }
    }
}
