namespace Marrowvale.Game.Creatures;

/// <summary>Sends drops of one fuel along a curve from the oil station's nozzle into a dragon's mouth.</summary>
public class HermiteSpriteStream : AdvancedBehaviour_Old
{
    private const float DepthPerKind = 2;
    private const float SecondsOfGauge = 3.5f;

    public Template[] m_ObjectsSources = [];
    public int m_MinFixedFrames = 5;
    public int m_MaxFixedFrames = 20;
    public SnapperHolder m_Holder = null!;
    public int m_FireIndex;

    /// <summary>From the nozzle straight to the mouth.</summary>
    [Transient]
    public float m_Length;

    private readonly Vec3[] m_Positions = new Vec3[4];
    private bool m_HintEnabled;
    private Vec3 m_OutPosition;
    private bool m_Enabled;
    private int m_Frames;

    public override void OnActivate()
    {
        StopAllRoutines();
        if (!m_HintEnabled)
        {
            StartRoutine(Delayed(HideGauge, SecondsOfGauge));
        }
    }

    public override void OnPhysicsStep()
    {
        if (m_Enabled && --m_Frames <= 0)
        {
            var source = m_ObjectsSources[Rng.Range(0, 100_000) % m_ObjectsSources.Length];
            source.Spawn(Node).Get<HermiteSpriteStreamEntity>()!.Init(this);
            RandomizeFrames();
        }
    }

    public void SetPositions(Vec3[] points, Vec3 outPosition)
    {
        var depth = points[0].Z - DepthPerKind * m_FireIndex;
        for (var i = 0; i < m_Positions.Length; i++)
        {
            m_Positions[i] = points[i].WithZ(depth);
        }

        m_OutPosition = outPosition;
        m_Length = Vec2.Distance(points[1].XY, points[2].XY);
    }

    /// <summary>From the nozzle at 0 to the mouth at 1.</summary>
    public Vec3 GetPosition(float f) => Hermite.Hermite3D(m_Positions, 0, Maths.Clamp01(f), tension: 0, bias: 0);

    public Vec3 GetOutPosition() => m_OutPosition;

    public int GetFireIndex() => m_FireIndex;

    public void SetEnabled(bool on)
    {
        m_Enabled = m_HintEnabled = on;
        if (on)
        {
            m_Frames = 1;

            // The timer of the last filling would take the gauge from the next dragon.
            StopAllRoutines();
        }
    }

    public void RandomizeFrames() => m_Frames = Rng.Range(m_MinFixedFrames, m_MaxFixedFrames);

    /// <summary>So many seconds of fuel have arrived.</summary>
    public void EntityReached(float value)
    {
        if (m_Holder.GetAnySnappedSnapper() is { } dragon)
        {
            OilStationSnapperHolder.FireOf(dragon)?.SetFireIndex(m_FireIndex, setNotAdd: false, value);
        }
    }

    public void Stop()
    {
        RunChilds<HermiteSpriteStreamEntity>(drop => drop.Stop());
        m_HintEnabled = false;
        StopAllRoutines();
        StartRoutine(Delayed(HideGauge, SecondsOfGauge));
    }

    private void HideGauge() => m_Holder.GetAnySnappedSnapper()?.Get<ColorDragonHint>()?.StopHint();
}
