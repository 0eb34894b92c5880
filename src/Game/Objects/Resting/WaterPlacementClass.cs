/*
 * Moves a model's object up and down on a sine around the game position it had in OnConstruct.
 * That call also starts the model's update calls, OnUpdate then sets the position each frame, and
 * OnDestruct stops the calls. The ocean state forwards its own methods here, and the cloud state
 * slows the wave.
 */
namespace Marrowvale.Game.Objects;

/// <summary>The bobbing that all states on water share; it fades in, and no two things bob in step.</summary>
public class WaterPlacementClass
{
    private const float FadeInPerSecond = 3;
    private const float LatestStart = 3;

    private float m_Speed = 3;
    private float m_Amplitude = 0.05f;
    private float m_Time;
    private Vec3 m_Position;
    private float m_EffectIntensity;

    public void OnConstruct(StandardDynamicPlacementModel model)
    {
        m_Position = model.OwnGamePosition;
        // At speed 3, a start between 0 and 3 seconds spreads the phase over 0 to 9 radians, more
        // than a full turn of about 6.28.
        m_Time = Rng.Range(0f, LatestStart);
        model.SetProcessing(true);
    }

    public void OnUpdate(StandardDynamicPlacementModel model)
    {
        // Climbs from 0 to 1 in a third of a second, so a random phase causes no jump at the
        // start.
        m_EffectIntensity = Maths.Clamp01(m_EffectIntensity + FadeInPerSecond * Clock.Delta);
        m_Time += Clock.Delta;
        // Worked out from the fixed centre, so errors don't add up over frames.
        model.OwnGamePosition = m_Position + Vec3.Up * (m_Amplitude * m_EffectIntensity * MathF.Sin(m_Time * m_Speed));
    }

    public void OnInstantFinalization(StandardDynamicPlacementModel model) => model.OwnGamePosition = m_Position;

    public void OnDestruct(PlacementModelBase model) => model.SetProcessing(false);

    /// <summary>In radians a second.</summary>
    public void SetSpeed(float s) => m_Speed = s;

    public void SetAmplitude(float a) => m_Amplitude = a;
}

/// <summary>An object bobbing on water.</summary>
public class StandardIdleOceanPlacementModel : StandardIdlePlacementModel
{
    protected readonly WaterPlacementClass m_WaterClass = new();

    public override void Construct()
    {
        StandardConstruct();
        m_WaterClass.OnConstruct(this);
    }

    public override void Update() => m_WaterClass.OnUpdate(this);

    public override void InstantFinalization() => m_WaterClass.OnInstantFinalization(this);

    public override void Destruct()
    {
        base.Destruct();
        m_WaterClass.OnDestruct(this);
    }
}

/// <summary>An object rising and sinking slowly on a cloud.</summary>
public class StandardIdleCloudsPlacementModel : StandardIdleOceanPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        // One full wave now takes about 6.3 seconds instead of 2.1.
        m_WaterClass.SetSpeed(1);
    }
}
