namespace Marrowvale.Game.Islands.Castle;

/// <summary>A table with a drawer that a touch opens and shuts; what lies in it can be touched only while it is open.</summary>
public class BedsideTable : InteractableObject
{
    private const float InstantSeconds = 0.05f;

    public SoundType m_OpenSoundType;
    public SoundType m_CloseSoundType;

    /// <summary>Forward opens the drawer.</summary>
    public UITweener m_Tween = null!;
    public List<Node> m_ComponentsToToggle = [];

    private float m_Duration;

    public bool m_Opened { get; private set; }

    public override void Init() => m_Duration = m_Tween.duration;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Opened = !m_Opened;
        SetVisual(instant: false);
        Node.PlaySound(m_Opened ? m_OpenSoundType : m_CloseSoundType);
    }

    /// <summary>The record has no fields: that there is one means "open".</summary>
    public override StateMicroSaveData? GetState() => m_Opened ? new StateMicroSaveData() : null;

    public override void ApplyState(StateMicroSaveData data)
    {
        m_Opened = true;
        SetVisual(instant: true);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Opened = false;
        SetVisual(instant: true);
    }

    /// <summary>The drawer may have finished shutting before its contents were put back.</summary>
    public override void PostLoad() => EnableComponents(m_Opened);

    public void SetVisual(bool instant)
    {
        m_Tween.duration = instant ? InstantSeconds : m_Duration;
        if (m_Opened)
        {
            EnableComponents(true);
        }

        m_Tween.onFinished = Arrived;
        m_Tween.Play(m_Opened);
    }

    public void EnableComponents(bool on)
    {
        var spots = m_ComponentsToToggle
            .SelectMany(part => part.GetAllBelow<SnapperHolder>(includeInactive: true))
            .SelectMany(holder => holder.GetSnapTransforms());
        foreach (var part in spots.Concat(m_ComponentsToToggle))
        {
            this.EnableBodiesBelow(part, on);
        }
    }

    private void Arrived()
    {
        if (!m_Opened)
        {
            EnableComponents(false);
        }

        m_Tween.onFinished = null;
        RunChildsObjectScope<PhysicsPolygon>(polygon => polygon.ConvertPolygon());
    }
}
