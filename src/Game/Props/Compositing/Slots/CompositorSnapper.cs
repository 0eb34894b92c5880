namespace Marrowvale.Game.Props;

/// <summary>Lets a kit part go into slots, and draws a line to the nearest one while a finger holds it close.</summary>
public class CompositorSnapper : Snapper
{
    public Template m_LineTemplate = null!;

    /// <summary>The slots within reach; one may be listed twice.</summary>
    private readonly List<CompositorSnapperHolder> m_Holders = [];
    private Node? m_LineTransform;

    public override void Init()
    {
        base.Init();
        SetAvailable(false);
    }

    public override void OnFrame()
    {
        if (m_Pressed && m_Holders.Count > 0)
        {
            RefreshLine();
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p is CompositorSnapperHolderPhysicsCircle && ForeignSlotOf(p) is { } slot)
        {
            m_Holders.Add(slot);
            RefreshLine();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (ForeignSlotOf(p) is { } slot)
        {
            m_Holders.Remove(slot);
            RefreshLine();
        }
        if (m_Holders.RemoveAll(holder => holder == null) > 0)
        {
            RefreshLine();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        DestroyLine();
        m_Holders.Clear();
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);

        // Only a new part hangs by its plug: one taken out by its far end, and let go there, must still be in its place.
        Run<DynamicObject>(part =>
        {
            part.m_CentriseOnPick = false;
            part.m_PiskOffset = Vec3.Zero;
        });
    }

    public override void PlayEffects(SnapperHolder snapperHolder)
    {
        base.PlayEffects(snapperHolder);
        RunChilds<CompositorClickPhysicsPolygon>(polygon => polygon.ConvertPolygon());
    }

    public override bool CanBeSnapped(SnapperHolder sh) => sh is CompositorSnapperHolder;

    public void SetAvailable(bool a) =>
        RunChildsObjectScope<CompositorSnapperConnectionMarker>(marker => marker.SetAvailable(a));

    public void RefreshLine()
    {
        var composition = m_Pressed ? Get<CompositorObjectBehaviourModel>()?.GetCompositor()?.GetComposition() : null;
        if (composition?.GetNearestSnapperHolder(this, m_Holders) is not { } nearest)
        {
            DestroyLine();
            return;
        }

        if (m_LineTransform == null)
        {
            m_LineTransform = m_LineTemplate.Spawn();
        }
        m_LineTransform.Get<CompositorConnectionLine>()!.Set(this, nearest);
    }

    public void DestroyLine()
    {
        m_LineTransform.OrNull()?.Destroy();
        m_LineTransform = null;
    }

    private CompositorSnapperHolder? ForeignSlotOf(PhysicsBody body) =>
        body.GetRoot().OrNull()?.Get<CompositorSnapperHolder>() is { } slot
        && slot.GetParentObject() != GetParentObject()
            ? slot
            : null;
}

/// <summary>How far a part or a slot reaches for the other; the station sets its radius.</summary>
public class CompositorConnectionPhysicsCircle : PhysicsSingleCircle;

/// <summary>The reach of a slot.</summary>
public class CompositorSnapperHolderPhysicsCircle : CompositorConnectionPhysicsCircle;

/// <summary>A dot that fades in where a part can connect, and keeps one size on the screen.</summary>
public class CompositorConnectionMarker : KeyedRoutineBehaviourOld
{
    private const string FadeKey = "AlphaMethod";
    private const float FadePerSecond = 2;
    private const float SmallestParentScale = 0.005f;
    private const float LargestScale = 2.5f;

    public SpriteView m_SpriteRenderer = null!;

    private int m_Direction;
    private float m_Alpha;

    public override void OnCreate()
    {
        m_Alpha = 0;
        m_SpriteRenderer.Enabled = false;
        m_SpriteRenderer.Node.LocalScale = Vec3.Zero;
    }

    public void SetAvailable(bool a)
    {
        m_Direction = a ? 1 : -1;
        m_SpriteRenderer.Enabled = true;
        StartRoutine(FadeKey, AlphaMethod());
    }

    private IEnumerator AlphaMethod()
    {
        while (StepAlpha())
        {
            var onScreen = 1 / CameraControll.Instance.GetOrthoFinalScale();
            var scale = onScreen / MathF.Max(Node.WorldScale.X, SmallestParentScale);
            m_SpriteRenderer.Node.LocalScale = Vec3.One * Maths.Clamp(scale, 0, LargestScale);
            yield return null;
        }
    }

    /// <returns>Whether anything is left to see.</returns>
    private bool StepAlpha()
    {
        if (m_Direction == 0)
        {
            return true;
        }

        m_Alpha = Maths.Clamp01(m_Alpha + m_Direction * FadePerSecond * Clock.Delta);
        m_SpriteRenderer.Tint = Rgba.White.WithAlpha(m_Alpha);
        if (m_Direction > 0 && m_Alpha > 0.99f)
        {
            m_Alpha = 1;
            m_Direction = 0;
        }
        else if (m_Direction < 0 && m_Alpha < 0.01f)
        {
            m_Alpha = 0;
            m_Direction = 0;
            m_SpriteRenderer.Enabled = false;
        }
        return m_SpriteRenderer.Enabled;
    }
}

/// <summary>The dot on a dragged part, at the mark by which it connects.</summary>
public class CompositorSnapperConnectionMarker : CompositorConnectionMarker
{
    /// <summary>A layout aid: shifts it and its siblings alike, so that it lies on its parent's origin.</summary>
    public void ZeroZero()
    {
        var shift = Node.LocalPosition;
        foreach (var child in Node.Parent!.Children)
        {
            child.LocalPosition -= shift;
        }
    }
}

/// <summary>The dashes that run from a dragged part to the slot it would go into.</summary>
public class CompositorConnectionLine : Component
{
    private const float InFront = 2;
    private const float DashesPerSecond = 4;
    private const float DashesPerUnit = 5;

    protected Node? m_HolderTransform;
    protected Node? m_SnapperTransform;

    private readonly Vec3[] m_Points = new Vec3[2];
    private LineView m_Line = null!;
    private Material m_Material = null!;
    private float m_Offset;
    private float m_Width;

    public override void OnCreate()
    {
        m_Line = Get<LineView>()!;
        m_Material = m_Line.OwnMaterial;
        m_Width = m_Line.Width;
    }

    public override void OnLateFrame()
    {
        if (m_HolderTransform == null || m_SnapperTransform == null)
        {
            Node.Destroy();
            return;
        }

        var z = m_SnapperTransform.Position.Z - InFront;
        m_Points[0] = m_HolderTransform.Position.WithZ(z);
        m_Points[1] = m_SnapperTransform.Position.WithZ(z);
        m_Line.SetPoints(m_Points);

        // Drawing goes by the depth of the node, not of the points.
        Node.Position = m_Points[1];

        var zoom = CameraControll.Instance.GetOrthoFinalScale();
        m_Offset = (m_Offset + Clock.Delta * DashesPerSecond) % 1;
        m_Material.TextureOffset = new(m_Offset, 0);
        m_Material.TextureScale = new(Vec2.Distance(m_Points[0].XY, m_Points[1].XY) * zoom * DashesPerUnit, 1);
        m_Line.Width = m_Width / zoom;
    }

    public void Set(CompositorSnapper snapper, CompositorSnapperHolder holder)
    {
        m_SnapperTransform = snapper.FindInObjectScope(holder.GetSnapperHolderTransformName());
        m_HolderTransform = holder.Node;
    }
}

/// <summary>The reach of a part, which always stands for the object that it is in.</summary>
public class CompositorSnapperPhysicsCircle : CompositorConnectionPhysicsCircle
{
    public override Node GetRoot()
    {
        if (this == null)
        {
            return Missing("transform");
        }

        var owner = InteractableObject.StaticGetParentObject(Node);
        var root = owner?.Node ?? Node;
        return root != null ? root : Missing(owner is null ? "own object" : "parent object");
    }

    private static Node Missing(string what)
    {
        Log.Info($"HIDDEN. CompositorSnapperPhysicsCircle {what} == null");
        return null!;
    }
}
