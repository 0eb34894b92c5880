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
