namespace Marrowvale.Game.Objects;

/// <summary>Anything that holds liquid: a cup, a jug, a trough, a mouth.</summary>
public partial class LiquidContainer : InteractableObject
{
    /// <summary>Levels are counted in thousandths of a unit.</summary>
    public const int PerUnit = 1000;

    /// <summary>The fill rate of a full container.</summary>
    public const int Full = 100;

    private const float TintWhenFull = 0.02f;

    public Rgba m_LiquidColor;
    public DataLiquidContainer m_ParameterObject = null!;

    /// <summary>Distances to receivers are measured from this body.</summary>
    public PhysicsBody m_PhysicsBody = null!;
    public Node m_CenterTransform = null!;

    /// <summary>The part that tilts and mirrors while pouring.</summary>
    public Node m_RotatorTransform = null!;
    public float m_WaitTimeBeforePouring = 0.5f;
    public int m_LiquidValue;
    public LiquidParameters? m_LiquidParameters;

    public virtual DataLiquidContainer Parameters => m_ParameterObject;

    private int Capacity => (int)(Parameters.m_MaxValue * PerUnit + 0.5f);

    public override void ResetState()
    {
        m_CurrentTarget = null;
        m_Targets.Clear();
        m_LiquidValue = 0;
        PassLiquidParameters(null);
        m_Audio?.Pause(true);
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not LiquidContainerMicroSaveData saved)
        {
            return;
        }

        m_LiquidValue = saved.ValueI;
        m_LiquidColor = ColorConverter.Convert(saved.Color);
        PassLiquidParameters(null);
        if (LiquidParameters.Read(saved.LiquidParametersType, saved.LiquidParameters) is { } contents)
        {
            PassLiquidParameters(contents);
        }
    }

    public override StateMicroSaveData? GetState() =>
        new LiquidContainerMicroSaveData
        {
            ValueI = m_LiquidValue,
            Color = ColorConverter.Convert(m_LiquidColor),
            LiquidParameters = m_LiquidParameters is null ? "" : RecordJson.Write(m_LiquidParameters),
            LiquidParametersType = m_LiquidParameters?.GetType().Name ?? "",
        };

    /// <summary>Adds or draws off liquid. What arrives replaces the contents and mixes into the colour.</summary>
    /// <returns>The part of <paramref name="delta"/> that fitted, or that was there to take.</returns>
    public virtual int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        delta = delta > 0 ? Math.Min(delta, Capacity - m_LiquidValue) : Math.Max(delta, -m_LiquidValue);
        if (delta == 0)
        {
            return 0;
        }

        PassLiquidParameters(parameters);
        m_LiquidValue = Maths.Clamp(m_LiquidValue + delta, 0, Capacity);
        var from = source == null ? "" : " from " + source.Name;
        Log.Info($"Pouring {Name}{from} change liquidlevel to {m_LiquidValue}");
        if (IsColour(color) && (delta > 0 || ignoreDeltaForColor))
        {
            MixIn(color, delta, ignoreDeltaForColor);
        }

        return delta;
    }

    public virtual void PassLiquidParameters(LiquidParameters? parameters)
    {
        m_LiquidParameters = parameters?.GetCopy();
        Run<LiquidContainerParameterHandler>(handler => handler.ProcessLiquidParameters(parameters));
    }

    /// <summary>How full it is, in percent; at least 1 while it holds anything.</summary>
    public virtual int GetLiquidFillRate()
    {
        if (Capacity < 1)
        {
            return 0;
        }

        var rate = m_LiquidValue * Full / Capacity;
        return rate == 0 && m_LiquidValue > 0 ? 1 : rate;
    }

    public virtual void Fill(int percent, Rgba color, LiquidParameters? parameters)
    {
        PassLiquidParameters(parameters);
        m_LiquidColor = color;
        m_LiquidValue = percent * Capacity / Full;
    }

    /// <summary>Blends towards a colour: a factor of 0 replaces the old one, 1 keeps it.</summary>
    public virtual void SetColor(Rgba color, float factor) => m_LiquidColor = Rgba.Lerp(color, m_LiquidColor, factor);

    public void SetParameters(DataLiquidContainer parameters) => m_ParameterObject = parameters;

    public Rgba GetColor() => m_LiquidColor;

    public Node GetCenterTransform() => m_CenterTransform;

    public LiquidParameters? GetLiquidParameters() => m_LiquidParameters;

    public void SetLiquidParameters(LiquidParameters? parameters) => PassLiquidParameters(parameters);

    public PhysicsBody GetPhysicsBody() => m_PhysicsBody;

    /// <summary>A colour that is all zero stands for "leave the colour alone".</summary>
    protected static bool IsColour(Rgba c) => c.R * c.R + c.G * c.G + c.B * c.B + c.A * c.A >= 1e-10f;

    private void MixIn(Rgba color, int delta, bool ignoreDelta)
    {
        if (m_LiquidValue == 0)
        {
            m_LiquidColor = color;
            return;
        }

        var tintsOnly = ignoreDelta && Parameters.m_MaxValue * PerUnit <= m_LiquidValue;
        m_LiquidColor = Rgba.Lerp(m_LiquidColor, color, tintsOnly ? TintWhenFull : (float)delta / m_LiquidValue);
    }
}

/// <summary>A container that takes any amount and never fills, such as a mouth.</summary>
public class LiquidUnlimitedTakerContainer : LiquidContainer
{
    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        if (delta >= 1 && IsColour(color))
        {
            m_LiquidColor = Rgba.Lerp(m_LiquidColor, color, (float)delta / PerUnit);
        }

        return delta;
    }

    public override int GetLiquidFillRate() => 0;
}

/// <summary>A container that never runs dry, such as a barrel or a spring.</summary>
public class LiquidUnlimitedGiveContainer : LiquidUnlimitedTakerContainer
{
    public override int GetLiquidFillRate() => Full;
}
