namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a paint pot, which can also float on the mill's stream.</summary>
public class AcrylicsBehaviourModel : StandardDynamicBehaviourModel
{
    public const string Drift = "Drift";
    public const string DriftIdle = "DriftIdle";

    public AcrylicsBehaviourModel()
    {
        Add(Drift, typeof(AcrylicsDriftPlacementModel));
        Add(DriftIdle, typeof(AcrylicsDriftIdlePlacementModel));
    }

    /// <summary>Puts a pot on the water, with a ripple around it, or takes it off.</summary>
    internal static void SetAfloat(PlacementModelBase model, bool afloat)
    {
        if (afloat)
        {
            model.GetTransform().SetParent(DestinationManager.Instance.m_GameWorldRoot);
        }
        model.GetTransform().Find("WaterWave")?.SetActive(afloat);
        model.SetProcessing(afloat);
    }
}

/// <summary>The way down the stream, in the world.</summary>
public class AcrylicsDriftPlacementModelParams(Vec3[] track) : PlacementModelBaseParams
{
    public Vec3[] m_Track = track;
}

/// <summary>A new pot grows and floats down the stream, at one unit a second.</summary>
public class AcrylicsDriftPlacementModel : PlacementModelBase
{
    private const float GrowSeconds = 1;
    private const int StepsPerRefresh = 11;

    private float m_Position;
    private float m_Length;
    private Vec3[] m_Positions = [];
    private float[] m_Lengths = [];

    public override void Construct()
    {
        AcrylicsBehaviourModel.SetAfloat(this, true);
        m_Positions = [.. (m_Parameters as AcrylicsDriftPlacementModelParams)?.m_Track ?? [GetTransform().Position]];
        m_Lengths = [.. m_Positions.Zip(m_Positions.Skip(1), (from, to) => Vec2.Distance(from.XY, to.XY))];
        m_Length = m_Lengths.Sum();
        TweenAdaptive.Begin(GetTransform()).LocalScale(Vec3.One, GrowSeconds).Go();
    }

    public override void Update()
    {
        m_Position += Clock.Delta;
        GetTransform().Position = GetPosition(m_Position);
        if (m_Position >= m_Length)
        {
            Finalizing();
        }
    }

    public override void FixedUpdate()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerRefresh == 0)
        {
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public override void InstantFinalization()
    {
        // Or a pot that is saved as it sets out stays half its size.
        GetTransform().LocalScale = Vec3.One;
        Finalizing()?.InstantFinalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        AcrylicsBehaviourModel.SetAfloat(this, false);
    }

    public Vec3 GetPosition(float distance)
    {
        var left = Maths.Clamp(distance, 0, m_Length);
        for (var i = 0; i < m_Lengths.Length; left -= m_Lengths[i++])
        {
            if (left < m_Lengths[i])
            {
                return Vec3.Lerp(m_Positions[i], m_Positions[i + 1], left / m_Lengths[i]);
            }
        }
        return m_Positions[^1];
    }

    public PlacementModelBase? Finalizing()
    {
        GetTransform().Position = m_Positions[^1];
        return m_Parent.CreatePlacementModel(AcrylicsBehaviourModel.DriftIdle);
    }
}

/// <summary>A pot bobs on the mill pond until somebody fishes it out.</summary>
public class AcrylicsDriftIdlePlacementModel : PlacementModelBase
{
    private const float Height = 0.05f;
    private const float Pace = 3;

    private Vec3 m_Position;

    /// <summary>How far the bobbing has faded in.</summary>
    private float m_SinMul;

    /// <summary>Keeps neighbours out of step.</summary>
    private float m_Dif;

    public override void Construct()
    {
        AcrylicsBehaviourModel.SetAfloat(this, true);
        m_Position = GetTransform().Position;
        m_Dif = GetHashCode() % 100 / 30f;
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    public override void Update()
    {
        m_SinMul = Maths.Clamp01(m_SinMul + Clock.Delta);
        GetTransform().Position = m_Position + Vec3.Up * (m_SinMul * Height * MathF.Sin(Pace * Clock.RealTime + m_Dif));
    }

    public override void InstantFinalization() => GetTransform().Position = m_Position;

    public override void Destruct()
    {
        base.Destruct();
        AcrylicsBehaviourModel.SetAfloat(this, false);
    }
}
