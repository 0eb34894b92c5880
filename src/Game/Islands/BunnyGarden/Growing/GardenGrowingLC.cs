/*
 * Turns water poured into a plant into growth steps, and also puts seedlings into places that have
 * none. Each liquid change compares the fill rate with the threshold of the current step;
 * GrowOneStep then runs the growth clip on, updates the ground through the plant's holder and
 * raises m_CurrentState, the one value that is saved. Once the state reaches the number of
 * thresholds, CheckFinalization switches the plant from water to touch. m_StepsLiquidValues and
 * m_StepsAnimValues are read with the same index, so they must keep equal lengths.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A plant that grows step by step as it is watered, and can be touched only once it is grown.</summary>
public class GardenGrowingLC : LiquidContainer
{
    /// <summary>
    /// GardenGrowObj.GrowStart disables the bodies of new crop pieces under this key too, so a
    /// change here reaches both.
    /// </summary>
    public const string BodyKey = "gardenlc";

    private const float SoundDelay = 0.2f;
    private const float EffectSeconds = 2;

    public OptiPlayToTimeAnimation m_AnimMover = null!;

    /// <summary>The fill rate, in percent, that each step needs.</summary>
    public int[] m_StepsLiquidValues = [];

    /// <summary>How far the growth clip has run after each step.</summary>
    public float[] m_StepsAnimValues = [];
    public Node m_Particles = null!;
    public SoundType[] m_DoneGrowingSound = Variants.SproutSounds;

    /// <summary>The number of steps done.</summary>
    public int m_CurrentState;

    public void Set3StepsValues()
    {
        m_StepsLiquidValues = [30, 60, 90];
        m_StepsAnimValues = [0.33f, 0.66f, 1];
    }

    public void Set1StepValues()
    {
        m_StepsLiquidValues = [90];
        m_StepsAnimValues = [1];
    }

    public bool IsFullGrow() => m_CurrentState >= m_StepsLiquidValues.Length;

    public override void OnCreate()
    {
        base.OnCreate();
        m_AnimMover.PlayTo(0, silent: true);
        EnableClickPhysics(false);
    }

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        // The rate is read before the base call applies delta, so a pour that crosses a threshold
        // counts only on the next call, and one call grows one step at most. IsFullGrow comes
        // first to keep the index in range.
        if (!IsFullGrow() && GetLiquidFillRate() >= m_StepsLiquidValues[m_CurrentState])
        {
            GrowOneStep();
        }

        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_CurrentState };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not IntMicroSaveData saved)
        {
            base.ApplyState(data);
            return;
        }

        m_CurrentState = Math.Max(saved.ValueI, 0);
        // Index of the last finished step, or -1 for none. With thresholds 30, 60, 90, a saved 2
        // gives index 1: the clip goes to 0.66 and Fill gets 60. A saved count beyond the last
        // step is held to the last index.
        var lastDone = Math.Min(m_CurrentState, m_StepsAnimValues.Length) - 1;
        m_AnimMover.PlayTo(lastDone < 0 ? 0 : m_StepsAnimValues[lastDone], silent: true);

        // The water that those steps took need not be poured again.
        Fill(lastDone < 0 ? 0 : m_StepsLiquidValues[lastDone], m_LiquidColor, null);
        CheckFinalization(silent: true);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        // CheckFinalization sets the bodies only for a grown plant; this also covers one that
        // still needs water.
        EnableClickPhysics(IsFullGrow());
    }

    public void CheckFinalization(bool silent)
    {
        if (!IsFullGrow())
        {
            return;
        }

        if (!silent)
        {
            Node.PlayOneOf(m_DoneGrowingSound, SoundDelay);
            ParticleManager.CreateEffect(ParticleType.GARD_GrowableAppear, Vec3.Zero, m_Particles, EffectSeconds);
        }

        EnableClickPhysics(true);
        Run<FlowerSnapper>(flower => flower.RegisterToFlowersIfNeeded());
    }

    /// <summary>A plant takes either touches or water, never both.</summary>
    public void EnableClickPhysics(bool e)
    {
        foreach (var body in GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            // The container's own body gets the opposite of all the others: with e false it alone
            // is on.
            body.EnableBy(body == m_PhysicsBody ? !e : e, BodyKey);
        }
    }

    private void GrowOneStep()
    {
        var ground = Get<Snapper>()?.GetSnapperHolder();
        m_AnimMover.PlayTo(m_StepsAnimValues[m_CurrentState], silent: false);
        if (m_CurrentState == 0)
        {
            ground?.Run<SeedPlaceVisuals>(place => place.StartGrow());
        }

        // The last step skips this sound, because CheckFinalization plays the one for a grown
        // plant.
        if (m_CurrentState < m_StepsLiquidValues.Length - 1)
        {
            Node.PlaySound(CastleSounds.Floor2.MousePeekOut, SoundDelay, new AudioPitch(Rng.Range(1.1f, 1.6f)));
        }

        // Must follow the reads of the old state above and precede CheckFinalization, whose
        // IsFullGrow test needs the new one.
        m_CurrentState++;
        ground?.Run<SeedPlaceVisuals>(place => place.Jump());
        CheckFinalization(silent: false);
    }
}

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
        // Three templates give 0, 1, 2, 0. The list must not be empty, or the remainder divides by
        // zero.
        m_currIndex = (m_currIndex + 1) % m_PossibleObjectsToCreate.Count;
    }
}
