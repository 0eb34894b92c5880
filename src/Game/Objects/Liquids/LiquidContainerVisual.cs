namespace Marrowvale.Game.Objects;

/// <summary>A container whose level and colour can be seen.</summary>
public class LiquidContainerVisual : LiquidContainer
{
    /// <summary>Its clip runs from empty to full.</summary>
    public OptiMomentFactorAnimation m_Animation = null!;

    /// <summary>The parts that take the liquid's colour.</summary>
    public List<Node> m_MaterialsTransforms = [];

    /// <summary>When set, the look is refreshed at every activation.</summary>
    public string m_ClipName = "";

    protected readonly List<Material> m_Materials = [];
    protected readonly List<SpriteView> m_Sprites = [];

    public override void Init()
    {
        base.Init();
        foreach (var part in m_MaterialsTransforms)
        {
            // A sprite is tinted already; its material on top of that would apply the colour twice.
            var others = part.GetAll<Drawable>().Where(drawable => drawable is not SpriteView);
            m_Materials.AddRange(others.Select(drawable => drawable.OwnMaterial));
            m_Sprites.AddRange(part.GetAllBelow<SpriteView>(includeInactive: true).Where(view => view.Sprite != null));
        }

        RefreshLiquidLevelVisual();
    }

    public override void OnActivate()
    {
        if (m_ClipName.Length > 0)
        {
            RefreshLiquidLevelVisual();
        }
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is LiquidContainerMicroSaveData)
        {
            base.ApplyState(data);
            RefreshLiquidLevelVisual();
        }
    }

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        var applied = base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
        RefreshLiquidLevelVisual();
        return applied;
    }

    public override void Fill(int percent, Rgba color, LiquidParameters? parameters)
    {
        base.Fill(percent, color, parameters);
        RefreshLiquidLevelVisual();
    }

    public override void SetColor(Rgba color, float factor)
    {
        base.SetColor(color, factor);
        RefreshLiquidLevelVisual();
    }

    public virtual void RefreshLiquidLevelVisual()
    {
        SetLiquidColor(m_LiquidColor);
        m_Animation.SetF(Maths.Clamp01(Maths.DivideOrZero((float)m_LiquidValue / PerUnit, Parameters.m_MaxValue)));
    }

    public virtual void SetLiquidColor(Rgba color)
    {
        m_Materials.ForEach(material => material.Colour = color);
        m_Sprites.ForEach(sprite => sprite.Tint = color);
    }
}

/// <summary>What a container holds.</summary>
public class LiquidContainerMicroSaveData : StateMicroSaveData
{
    /// <summary>The level, in thousandths of a unit.</summary>
    public int ValueI;
    public uint Color;
    public string LiquidParameters = "";
    public string LiquidParametersType = "";
}
