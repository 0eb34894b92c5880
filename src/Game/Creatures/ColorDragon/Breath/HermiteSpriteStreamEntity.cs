namespace Marrowvale.Game.Creatures;

/// <summary>One drop of fuel on its way into a dragon.</summary>
public class HermiteSpriteStreamEntity : AdvancedBehaviour_Old
{
    protected const float FuelSeconds = 2;

    /// <summary>How long it stays after arriving.</summary>
    public float m_DestroyTime = 0.5f;

    /// <summary>An effect at the nozzle.</summary>
    public Node? m_OutObject;

    /// <summary>An effect at the mouth.</summary>
    public Node? m_InObject;
    public float m_Speed = 1;

    protected float m_F;
    protected HermiteSpriteStream m_Parent = null!;
    protected bool m_ParentSent;
    protected bool m_Stoping;
    protected float m_TrailWidth = 1;
    private TrailView[] _trails = [];

    public virtual void Init(HermiteSpriteStream stream)
    {
        m_Parent = stream;
        Node.Position = stream.GetPosition(m_F);
        Pin(m_OutObject, stream.Node.Parent, stream.GetOutPosition());
        m_InObject?.SetActive(false);
        _trails = GetAllBelow<TrailView>();
        m_TrailWidth = _trails is [.., var trail] ? trail.StartWidth : m_TrailWidth;
    }

    /// <summary>It vanishes, and delivers nothing any more.</summary>
    public virtual void Stop()
    {
        m_Stoping = true;
        RunChilds<ParticleEmitter>(emitter => emitter.Emitting = false);
        RunChilds<SpriteView>(view => view.Destroy());
        if (m_OutObject != null)
        {
            StaticRunChilds<ParticleEmitter>(m_OutObject, emitter => emitter.Emitting = false);
        }
    }

    public override void OnFrame()
    {
        if (m_F <= 1)
        {
            m_F += m_Speed * Clock.Delta;
            Node.Position = m_Parent.GetPosition(m_F);
        }
        else
        {
            DeliverOnce(FuelSeconds);
            if ((m_DestroyTime -= Clock.Delta) <= 0)
            {
                DestroyWithEffects();
            }
        }

        FadeIfStopping();
    }

    /// <summary>Keeps an effect at a place of its own, at its own depth.</summary>
    protected static void Pin(Node? effect, Node? parent, Vec3 place)
    {
        if (effect == null)
        {
            return;
        }

        if (effect.Parent != parent)
        {
            effect.SetParent(parent);
        }

        effect.Position = place.WithZ(effect.Position.Z);
    }

    protected void DeliverOnce(float seconds)
    {
        if (!m_ParentSent && !m_Stoping)
        {
            m_ParentSent = true;
            m_Parent.EntityReached(seconds);
            m_InObject.OrNull()?.SetActive(true);
        }
    }

    protected void FadeIfStopping()
    {
        if (!m_Stoping)
        {
            return;
        }

        m_TrailWidth = Maths.Clamp01(m_TrailWidth - Clock.Delta);
        foreach (var trail in _trails)
        {
            trail.Width = m_TrailWidth;
        }
    }

    /// <summary>The effects hang elsewhere by now, and would pile up there.</summary>
    protected void DestroyWithEffects()
    {
        m_OutObject.OrNull()?.Destroy();
        m_InObject.OrNull()?.Destroy();
        Node.Destroy();
    }
}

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

/// <summary>A bolt that joins nozzle and mouth, and charges the dragon for as long as it stands.</summary>
public class LightningStreamEntity : HermiteSpriteStreamEntity
{
    private const float FirstCharge = 1;
    private const int StepsBetweenCharges = 10;
    private const float EndGap = 0.005f;
    private const float FasterPerLine = 0.2f;

    /// <summary>The bolt's points, in order.</summary>
    public Node[] m_Transforms = [];
    public LineView[] m_Renderer = [];
    private float m_Offset;

    public override void OnFrame()
    {
        for (var i = 0; i < m_Transforms.Length; i++)
        {
            m_Transforms[i].Position = m_Parent.GetPosition(ShareAt(i));
        }

        DeliverOnce(FirstCharge);
        FadeIfStopping();
        m_Offset -= Clock.Delta;
        for (var i = 0; i < m_Renderer.Length; i++)
        {
            m_Renderer[i].OwnMaterial.TextureOffset = new((1 + FasterPerLine * i) * m_Offset, 0);
        }

        Pin(m_OutObject, Node.Parent, m_Parent.GetOutPosition());
        Pin(m_InObject, Node.Parent, m_Parent.GetPosition(1));
        if (m_Stoping)
        {
            DestroyWithEffects();
        }
        else if (AdvancedTime.Instance.m_FixedFrame % StepsBetweenCharges == 0)
        {
            m_Parent.EntityReached(FuelSeconds);
        }
    }

    /// <summary>The inner points are spread over all but a hair at either end.</summary>
    private float ShareAt(int point) =>
        (point, m_Transforms.Length - 1) switch
        {
            (0, _) => 0,
            var (index, last) when index == last => 1,
            (_, 2) => 0.5f,
            var (index, last) => (index - 1f) / (last - 2) * (1 - 2 * EndGap) + EndGap,
        };
}
