namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Keeps the spells that make a character a statue of stone or gold, and plays them one after the other.</summary>
public class CharacterMaterializer : InteractableObject
{
    private const int Flesh = -1;

    /// <summary>The first is playing, and at most one more waits behind it.</summary>
    [Transient]
    public List<MaterializerBase> m_Materializers = [];

    // A loaded spell that is not cast yet. On another floor that takes until the child goes there.
    private int _loaded = Flesh;
    private Routine? _recasting;

    private SimpleAdditionalTextureMaterializer? Holding =>
        GetCurientMaterializer() is SimpleAdditionalTextureMaterializer effect && effect.GetDirection() > 0
            ? effect
            : null;

    public override void OnActivate()
    {
        base.OnActivate();
        RecastIfLoaded();
    }

    public override void OnFrame()
    {
        if (m_Materializers is not [var playing, ..] || playing.Update())
        {
            return;
        }

        playing.Destroy();
        m_Materializers.RemoveAt(0);
        if (m_Materializers is [var next])
        {
            next.StartEffect();
        }
    }

    public override StateMicroSaveData? GetState() =>
        new IntMicroSaveData { ValueI = (int?)Holding?.GetMaterializationType() ?? _loaded };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData { ValueI: >= 0 } saved)
        {
            _loaded = saved.ValueI;
            RecastIfLoaded();
        }
    }

    public void CreateNew(MaterializerBase materializer)
    {
        materializer.SetParent(this);
        DropWaiting();
        m_Materializers.Add(materializer);
        if (m_Materializers.Count == 1)
        {
            materializer.StartEffect();
        }
    }

    public void StopEffect()
    {
        DropWaiting();
        m_Materializers.FirstOrDefault()?.StopEffect();
    }

    public MaterializerBase? GetCurientMaterializer() => m_Materializers.LastOrDefault();

    /// <summary>A statue keeps its pose in the tray.</summary>
    public void ToSelectificator()
    {
        if (Holding is not null)
        {
            Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Hold));
        }
    }

    private void DropWaiting()
    {
        while (m_Materializers.Count > 1)
        {
            m_Materializers[1].Discard();
            m_Materializers.RemoveAt(1);
        }
    }

    private void RecastIfLoaded()
    {
        if (_loaded != Flesh)
        {
            StopRoutine(_recasting);
            _recasting = StartRoutine(Recast());
        }
    }

    /// <summary>Waits for the character to have put on its head and clothes.</summary>
    private IEnumerator Recast()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        CreateNew(new SimpleAdditionalTextureMaterializer((CharacterMaterializationType)_loaded));
        _loaded = Flesh;
    }
}

/// <summary>A spell that changes what a character is made of, by lending it copies of its materials.</summary>
public class MaterializerBase : Identified
{
    protected CharacterMaterializer m_Parent = null!;

    /// <summary>From each of the character's own materials to its copy.</summary>
    protected readonly Dictionary<Material, Material> m_Materials = [];

    // Stands for the material of all the parts that are drawn without one.
    private readonly Material _plain = new();

    public virtual void SetParent(CharacterMaterializer parent) => m_Parent = parent;

    public virtual void StartEffect()
    {
        SetEyes(CharacterEyesState.All);
        m_Parent.RunChildsObjectScope<Drawable>(Convert);
        SetEyes(CharacterEyesState.Auto);
    }

    /// <returns>Null to leave what is drawn in that material as it is.</returns>
    public virtual Material? CreateMaterial(Material material) => material.Copy();

    public virtual void Destroy()
    {
        Log.Debug("destroy " + m_Parent.Name);
        SetEyes(CharacterEyesState.All);
        m_Parent.RunChildsObjectScope<Drawable>(Restore);
        m_Materials.Clear();
        SetEyes(CharacterEyesState.Auto);
    }

    public virtual void StopEffect() { }

    /// <returns>False once the spell is over.</returns>
    public virtual bool Update() => true;

    /// <summary>The spell was dropped before it started.</summary>
    public virtual void Discard() { }

    protected void SetEyes(CharacterEyesState state) =>
        m_Parent.Run<CharacterEyes>(eyes => eyes.SetAnimationState(state));

    private void Convert(Drawable view)
    {
        if (view.Node.Has<Putos>() || view.Node.Has<ParticleEmitter>())
        {
            return;
        }

        var own = view.Material ?? _plain;
        if ((m_Materials.GetValueOrDefault(own) ?? CreateMaterial(own)) is { } copy)
        {
            view.Material = m_Materials[own] = copy;
        }
    }

    private void Restore(Drawable view)
    {
        if (m_Materials.FirstOrDefault(pair => pair.Value == view.Material).Key is { } own)
        {
            view.Material = own == _plain ? null : own;
        }
    }
}

/// <summary>The spell of stone or gold: it freezes a character, and grows over it in a third of a second.</summary>
public class SimpleAdditionalTextureMaterializer(CharacterMaterializationType type) : MaterializerBase
{
    private const float FactorPerSecond = 3;
    private const float LowestFactor = -0.1f;
    private const int FramesPerGlint = 10;
    private const float GlintScatter = 0.1f;
    private const float GlintInFront = 0.2f;

    /// <summary>1 while it grows or holds, -1 while it fades, and 0 before it starts.</summary>
    public float m_FactorDirection;

    private readonly CharacterMaterializationType m_Type = type;
    private readonly List<ParticleEmitter> m_Particles = [];
    private readonly List<Node> m_Putos = [];
    private float m_Factor;
    private Node? m_ParticlesRoot;

    public CharacterMaterializationType GetMaterializationType() => m_Type;

    public float GetDirection() => m_FactorDirection;

    public override void SetParent(CharacterMaterializer parent)
    {
        base.SetParent(parent);
        if (
            m_Type != CharacterMaterializationType.Gold
            || ParticleManager.CreateEffect(ParticleType.PRT_GoldShivering, Vec3.Zero, float.MaxValue)
                is not { } glitter
        )
        {
            return;
        }

        glitter.SetParent(parent.Node);
        glitter.LocalPosition = Vec3.Zero;
        m_ParticlesRoot = glitter;
        m_Particles.Clear();
        m_Particles.AddRange(glitter.GetAllBelow<ParticleEmitter>(includeInactive: true));
        GeneratePosition();
    }

    public override void StartEffect()
    {
        base.StartEffect();
        m_Parent.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ForcedRelease(snapper));
        m_FactorDirection = 1;
        m_Parent.RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (!StaysOn(body))
            {
                body.EnableBy(false, this.HashKey());
            }
        });
        ShowFactor(0);
        m_Parent.Decide<StonedDecisionType>(true);
        SetEyes(CharacterEyesState.LockClosed);
        m_Parent.RunChildsObjectScope<CharacterTriggerAnimationCenter>(arms => arms.SetEnable(false));
        m_Parent.RunChildsObjectScope<CharacterTrigger>(trigger =>
        {
            if (trigger is not CharacterTriggerBody)
            {
                trigger.UnMountForcedAll();
            }
        });
    }

    /// <summary>The copy keeps the character's own pictures and colours under the stone or gold.</summary>
    public override Material? CreateMaterial(Material material) =>
        CharacterMaterializationManager.Instance.OrNull()?.GetSource(material, m_Type) is { } source
            ? material.Copy(source.Look)
            : null;

    public override void Destroy()
    {
        base.Destroy();
        m_Parent.RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(true, this.HashKey()));
        m_Parent.Decide<StonedDecisionType>(false);
        SetEyes(CharacterEyesState.UnLockClosed);
        SetEyes(CharacterEyesState.Auto);
        Discard();
        m_Parent.RunChildsObjectScope<CharacterTriggerAnimationCenter>(arms => arms.SetEnable(true));
    }

    public override void StopEffect() => m_FactorDirection = -1;

    public override bool Update()
    {
        var factor = Math.Clamp(m_Factor + m_FactorDirection * FactorPerSecond * Clock.Delta, LowestFactor, 1);
        if (factor != m_Factor)
        {
            ShowFactor(m_Factor = factor);
        }

        if (AdvancedTime.Instance.m_Frame % FramesPerGlint == 0)
        {
            GeneratePosition();
        }

        return m_Factor > 0 || m_FactorDirection > 0;
    }

    public override void Discard()
    {
        if (m_ParticlesRoot != null)
        {
            SceneObjectHelper.SafeDestroyObject(m_ParticlesRoot);
        }
    }

    /// <summary>Moves the glitter to another spot of the statue.</summary>
    public void GeneratePosition()
    {
        if (m_Putos.Count == 0)
        {
            m_Parent.RunChildsObjectScope<Putos>(slot => m_Putos.Add(slot.Node));
            return;
        }

        var scatter = new Vec3(
            Rng.Range(-GlintScatter, GlintScatter),
            Rng.Range(-GlintScatter, GlintScatter),
            -GlintInFront
        );
        var point = m_Parent.Node.ToLocal(m_Putos[Rng.Range(0, 1_000_000) % m_Putos.Count].Position + scatter);
        foreach (var emitter in m_Particles)
        {
            emitter.ShapePosition = point;
        }
    }

    /// <summary>A statue can still be picked up, and be given the book that turns it back.</summary>
    private bool StaysOn(PhysicsBody body) =>
        body.GetBodyType() switch
        {
            PhysicsBodyType.Click => body.GetRoot() == m_Parent.Node,
            PhysicsBodyType.MountHolder => body.GetRoot().Has<CharacterTriggerBody>(),
            _ => false,
        };

    private void ShowFactor(float factor)
    {
        foreach (var copy in m_Materials.Values)
        {
            copy.Set(MaterialKeys.Factor, factor);
        }
    }
}

/// <summary>What a character can be turned into; saves hold these numbers.</summary>
public enum CharacterMaterializationType
{
    Gold = 0,
    Stone = 1,
}

/// <summary>Knows the stone and the gold counterpart of each look that characters are drawn in.</summary>
public class CharacterMaterializationManager : AdvancedBehaviour_Old
{
    public static CharacterMaterializationManager Instance = null!;

    // The same index of each list is one look, as it is, in gold and in stone.
    public Material[] m_Target = [];
    public Material[] m_SourceGold = [];
    public Material[] m_SourceStone = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Material? GetSource(Material material, CharacterMaterializationType type) =>
        (type, Array.FindIndex(m_Target, target => target.Look == material.Look)) switch
        {
            (CharacterMaterializationType.Stone, >= 0 and var row) => m_SourceStone[row],
            (CharacterMaterializationType.Gold, >= 0 and var row) => m_SourceGold[row],
            _ => null,
        };
}
