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

/// <summary>Parks whatever is behind a shut door far off the island, and brings it back unchanged.</summary>
public class HiddenObjects : AdvancedBehaviour_Old
{
    public static HiddenObjects Instance = null!;

    public Node m_Destination = null!;

    private readonly Dictionary<Node, HiddenTransformEntity> m_Entities = [];

    public HiddenObjects() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void AddTransform(Node t)
    {
        if (!m_Entities.TryAdd(t, new(t.Parent, t.LocalPosition, t.LocalAngles, t.LocalScale)))
        {
            return;
        }
        // Whatever is still falling or sliding must come to rest where it belongs, before it leaves.
        StaticRunChilds<BehaviourModelBase>(t, behaviour => behaviour.PreSave());
        StaticRunChilds<Camera>(t, camera => camera.Enabled = false);
        StaticRunChilds<DynamicVerletSystem>(t, rope => rope.SetActivity(false));
        Move(t, new(m_Destination, Vec3.Zero, Vec3.Zero, Vec3.One));
        this.EnableBodiesBelow(t, false);
    }

    public void RemoveTransform(Node t)
    {
        if (!m_Entities.Remove(t, out var home))
        {
            return;
        }
        Move(t, home);
        this.EnableBodiesBelow(t, true);
        StaticRunChilds<EnableOnVisible>(t, part => part.OnShown());
        StaticRunChilds<DynamicVerletSystem>(t, rope => rope.SetActivity(true));
        StaticRunChilds<EnableOnVisible>(t, part => part.OnHidden());
        StaticRunChilds<Camera>(t, camera => camera.Enabled = true);
    }

    /// <summary>Resting things keep their place in world terms, so those places have to move along.</summary>
    private static void Move(Node node, HiddenTransformEntity to)
    {
        var resting = node.GetAllBelow<DynamicPosition>()
            .Where(position => position.GetHub() != null)
            .Select(position => (position, Place: node.ToLocal(position.GetGamePosition())))
            .ToList();
        node.SetParent(to.m_Parent, keepWorldPose: false);
        node.LocalPosition = to.m_LocalPosition;
        node.LocalAngles = to.m_LocalRotation;
        node.LocalScale = to.m_LocalScale;
        foreach (var (position, place) in resting)
        {
            position.SetGamePosition(node.ToWorld(place));
            position.SetRenderPosition(node.ToWorld(place));
        }
        StaticRunChilds<StaticPosition>(node, position => position.RefreshByLocalPosition());
    }

    /// <summary>A place in the tree.</summary>
    private sealed record HiddenTransformEntity(
        Node? m_Parent,
        Vec3 m_LocalPosition,
        Vec3 m_LocalRotation,
        Vec3 m_LocalScale
    );
}
