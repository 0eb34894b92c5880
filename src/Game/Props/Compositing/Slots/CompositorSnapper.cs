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
