namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A block of stone with a figure inside, which comes free when the last part breaks off.</summary>
public class MultiSculpt : InteractableObject
{
    /// <summary>How the figure's id ends in the block's template.</summary>
    public const string InsideSuffix = "inside";

    public List<Sculpt> m_Sculpts = [];
    public DynamicObject m_ObjectInside = null!;
    public DynamicHint? m_Hint;

    public override void Init()
    {
        base.Init();
        Freeze();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Freeze();
    }

    public void CrushMade()
    {
        m_Hint.OrNull()?.Forget();
        if (!m_Sculpts.TrueForAll(part => part.IsCrushed()))
        {
            return;
        }
        var figure = m_ObjectInside;
        figure.Enable();

        // A fall takes its new parent only at the next physics step, when the block is gone.
        figure.Node.SetParent(null);
        figure.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        this.EnableBodiesBelow(figure.Node, true);
        SceneObjectHelper.SafeDestroyObject(Node);
        figure.RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.CharacterCreation, 0)
        );
    }

    /// <summary>The figure is part of the block's template, so a save must not list it as well.</summary>
    private void Freeze()
    {
        var id = m_ObjectInside.GetId();
        if (id.EndsWith(InsideSuffix, StringComparison.Ordinal))
        {
            m_ObjectInside.SetId(RegistratorNamesAndIds.GenerateId(id));
        }
        m_ObjectInside.Disable();
        this.EnableBodiesBelow(m_ObjectInside.Node, false);
    }
}

/// <summary>One part of a block of stone, which breaks off after so many blows.</summary>
public class Sculpt : InteractableObject
{
    private const float EffectSeconds = 2;
    private static readonly string[] Blows =
    [
        CastleSounds.Floor1.Kirtiklis1,
        CastleSounds.Floor1.Kirtiklis2,
        CastleSounds.Floor1.Kirtiklis3,
    ];

    /// <summary>The pieces that show while the part is whole.</summary>
    public List<Node> m_Transforms = [];
    public int m_HitsCountForOneSection;
    public ParticleType m_HitParticles;
    public ParticleType m_CrushParticles;
    public MultiSculpt? m_MultiSculpt;
    private int m_Hits;

    public override void ResetState()
    {
        base.ResetState();
        BreakOffStone(0);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_Hits };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            BreakOffStone(saved.ValueI);
        }
    }

    public bool IsAvailable() => !IsCrushed();

    public bool IsCrushed() => m_Hits >= m_HitsCountForOneSection;

    public void Hit(Vec3 position)
    {
        Node.PlaySound(Blows[Rng.Range(0, Blows.Length)]);
        BreakOffStone(m_Hits + 1);
        if (IsAvailable())
        {
            ParticleManager.CreateEffect(m_HitParticles, position + Vec3.Back, EffectSeconds);
            return;
        }
        ParticleManager.CreateEffect(m_CrushParticles, m_Transforms[0].Position + Vec3.Back, EffectSeconds);
        m_MultiSculpt.OrNull()?.CrushMade();
    }

    public void BreakOffStone(int hits)
    {
        m_Hits = hits;
        m_Transforms.ForEach(piece => piece.SetActive(IsAvailable()));
    }
}

/// <summary>Passes the sculptor's blows on to one part of a block.</summary>
public class SculptHitTarget : UniversalToolHitTarget
{
    public Sculpt m_Sculpt = null!;

    public override void Hit(Vec3 position) => m_Sculpt.Hit(position);

    public override bool IsAvailable() => m_Sculpt.IsAvailable();
}

/// <summary>A stone's speckles, shifted at random so that no two look alike, and cut to what is left of it.</summary>
public class SculptTexture : InteractableObject
{
    private const int FirstStencil = 1000;
    private const int Stencils = 1000;
    private const int Mask = 0;
    private const int Surface = 1;

    private static int m_MaterialRef;

    /// <summary>The shapes that the speckles are cut to.</summary>
    public Node[] m_Layer1 = [];

    /// <summary>The speckles.</summary>
    public Node[] m_Layer2 = [];
    private readonly Material?[] m_Materials = new Material?[2];
    private Vec2 m_Value;

    public override void Init()
    {
        base.Init();
        GiveOwnMaterial(m_Layer1, Mask);
        GiveOwnMaterial(m_Layer2, Surface);
        m_Materials[Surface]?.TextureScale *= m_Layer2[0].WorldScale.XY;
        SetValues(Rng.Range(0f, 1f), Rng.Range(0f, 1f));
        m_MaterialRef = (m_MaterialRef + 1) % Stencils;
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Array.Clear(m_Materials);
    }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = m_Value };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            SetValues(saved.ValueV.X, saved.ValueV.Y);
        }
    }

    public void SetValues(float x, float y)
    {
        m_Value = new(x, y);
        m_Materials[Surface]?.TextureOffset = m_Value;
    }

    private void GiveOwnMaterial(Node[] layer, int index)
    {
        foreach (var view in layer.SelectMany(node => node.GetAllBelow<Drawable>(includeInactive: true)))
        {
            view.Material = m_Materials[index] ??= view.Material!.Copy()
                .Set(MaterialKeys.Stencil, m_MaterialRef + FirstStencil);
        }
    }
}

/// <summary>The sculptor's hammer, which chips at blocks of stone.</summary>
public class SculptTool : UniversalHitTool<SculptHitTarget>;
