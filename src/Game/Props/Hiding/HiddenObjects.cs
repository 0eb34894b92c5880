namespace Marrowvale.Game.Props;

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
