namespace Marrowvale.Game.Props;

public enum HideState
{
    Undefined = 0,
    Normal = 1,

    /// <summary>Seen, but out of reach.</summary>
    NoPhysics = 2,
    NoVisual = 3,
}

/// <summary>What a door or curtain hides while it is shut. Saves and loads always find it open.</summary>
public class HideCandidates : InteractableObject
{
    public List<Node> Transforms = [];
    public List<Collider> m_Colliders = [];

    private bool m_Loading;
    private HideState m_State;
    private HideState m_PrevState;

    public HideState GetHideState() => m_State;

    public void SetState(HideState s)
    {
        if (!m_Loading && s != m_State)
        {
            Transforms.ForEach(node => Apply(s, node));
            m_Colliders.ForEach(collider => collider.Enabled = s == HideState.Normal);
        }
        m_State = s;
    }

    public override void PreSave()
    {
        m_PrevState = m_State;
        SetState(HideState.Normal);
    }

    // A door that has never been touched must not have its contents locked away by a save.
    public override void PostSave() => SetState(m_PrevState == HideState.Undefined ? HideState.Normal : m_PrevState);

    public override void PreLoad()
    {
        SetState(HideState.Normal);
        m_Loading = true;
    }

    public override void PostLoad()
    {
        var recorded = m_State;
        m_Loading = false;
        m_State = HideState.Undefined;
        SetState(recorded);
    }

    private void Apply(HideState state, Node node)
    {
        if (state == HideState.NoVisual)
        {
            HiddenObjects.Instance.AddTransform(node);
        }
        else if (state != HideState.Undefined)
        {
            HiddenObjects.Instance.RemoveTransform(node);
        }
        this.EnableBodiesBelow(node, state == HideState.Normal);
    }
}
