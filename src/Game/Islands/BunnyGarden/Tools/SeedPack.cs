using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A pack of one kind of seed: it sows each free place that it is held over, and crumples when empty.</summary>
public class SeedPack : GardensDynamicTool<SeedPackMarker>
{
    public const string PlantClip = "SeedPackPlant";
    public const string CrumbleClip = "SeedPackCrumble";

    private const float SecondsBetweenShakes = 0.5f;
    private const float SecondsBeforeCrumble = 1;
    private const float EffectSeconds = 2;

    private static readonly Vec3 EffectOffset = new(0, 0.2f, -0.1f);

    /// <summary>One for each kind of seed, under one parent.</summary>
    public Node[] m_Icons = [];

    /// <summary>The seedling of each kind.</summary>
    public Template[] m_Templates = [];
    public int m_Index;

    /// <summary>Where a seedling sets out from.</summary>
    public Node m_Destination = null!;
    public OptiTwoStateAnimation m_Rotation = null!;
    public ClipPlayer m_PlantAnimation = null!;

    /// <summary>Closed, open and crumpled.</summary>
    public Node[] m_PackImages = [];
    public SeedPackCounter m_SeedsCounter = null!;

    private float m_TimeOut;
    private bool _crumbling;

    private enum Look
    {
        Closed,
        Open,
        Crumbled,
    }

    /// <summary>A floor change ends routines and clips, and the stall still has to hear of the empty pack.</summary>
    public override void OnActivate()
    {
        if (_crumbling)
        {
            StartRoutine(SeedPackDelayedCrumble());
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SeedsCounter.HasSeedsLeft())
        {
            m_Rotation.Play(true, fast: false);
            Show(Look.Open);
        }

        m_TimeOut = 0;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        if (!m_SeedsCounter.HasSeedsLeft())
        {
            return;
        }

        if (GetTarget() is not { } target)
        {
            LoseTarget();
        }
        else if ((m_TimeOut -= Clock.Delta) <= 0)
        {
            ShakeOver(target);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Rotation.Play(false, fast: false);
        if (m_SeedsCounter.HasSeedsLeft())
        {
            Show(Look.Closed);
        }
    }

    public override void StartTraget(Node t) => StaticRun<SnapperHolder>(t, Sow);

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetSeedIndex(Math.Clamp(saved.ValueI, 0, m_Templates.Length - 1));
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Rotation.Play(false, fast: true);
        CheckIfEmpty();
    }

    /// <returns>Whether that was the last seed.</returns>
    public bool SeedDecrease()
    {
        m_SeedsCounter.SeedUsed();
        if (m_SeedsCounter.HasSeedsLeft())
        {
            return false;
        }

        m_Rotation.Play(false, fast: false);
        _crumbling = true;
        StartRoutine(SeedPackDelayedCrumble());
        return true;
    }

    public void SeedPackCrumble()
    {
        _crumbling = false;
        ToggleCrumbledImage();
        DShopManagerSeeds.Instance.OrNull()?.RecreateSeedPackInShop(m_Index);
    }

    public void ToggleCrumbledImage()
    {
        Show(Look.Crumbled);
        m_Icons[0].Parent!.SetActive(false);
        Run<DynamicObject>(pack => pack.m_CanRecycle = true);
    }

    public void CheckIfEmpty()
    {
        if (!m_SeedsCounter.HasSeedsLeft())
        {
            ToggleCrumbledImage();
        }
    }

    public void Refresh() => m_Icons.ShowOnly(m_Index);

    public void SetSeedIndex(int index)
    {
        m_Index = index;
        Refresh();
    }

    private void Show(Look look) => m_PackImages.ShowOnly((int)look);

    private void ShakeOver(Node target)
    {
        m_PlantAnimation.Play(PlantClip);
        if (target != m_CurTarget)
        {
            StartTraget(target);
            m_CurTarget = target;
            if (SeedDecrease())
            {
                return;
            }
        }

        MoveTarget(target);
        m_TimeOut = SecondsBetweenShakes;
    }

    private void Sow(SnapperHolder place)
    {
        if (place.GetFreeSpotIndex(null) == SnapperHolder.NoSpot)
        {
            return;
        }

        var seedling = ObjectInstanceCreator.StaticCreateObject(m_Templates[m_Index], Vec3.Zero, Quat.Identity, 1);
        seedling.SetParent(m_Destination);
        seedling.LocalPosition = Vec3.Zero;
        StaticRun<GardenGrowObj>(seedling, plant => plant.GrowStart());
        place.Snap(seedling.Get<Snapper>()!);
        seedling.LocalScale = Vec3.Zero;
    }

    private IEnumerator SeedPackDelayedCrumble()
    {
        yield return Wait.Seconds(SecondsBeforeCrumble);
        m_PlantAnimation.Play(CrumbleClip);
        Node.PlaySound(GardensSounds.SprayEnd, 0.2f);
        Node.PlaySound(RovidavSounds.BushClose);
        ParticleManager.CreateEffect(ParticleType.GARD_FruitAppear, EffectOffset, Node, EffectSeconds);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, EffectOffset, Node, EffectSeconds);
    }
}

/// <summary>A place that can be sown for as long as nothing stands in it.</summary>
public class SeedPackMarker : UniversalToolHitTarget
{
    public SnapperHolder m_Holder = null!;

    public override bool IsAvailable() => m_Holder.GetFreeSpotIndex(null) != SnapperHolder.NoSpot;
}

/// <summary>The seeds that are left in a pack.</summary>
public class SeedPackCounter : InteractableObject
{
    public int m_SeedsLeft = 10;

    public bool HasSeedsLeft() => m_SeedsLeft > 0;

    public int GetSeedsCount() => m_SeedsLeft;

    public void SeedUsed() => m_SeedsLeft--;

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_SeedsLeft };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_SeedsLeft = saved.ValueI;
        }
    }
}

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

/// <summary>Tells a seed pack of the moment in its clip at which it crumples.</summary>
public class SeedPackCrumbleHelper : Component
{
    public SeedPack m_SeedPack = null!;

    public void SeedPackCumble() => m_SeedPack.SeedPackCrumble();
}
