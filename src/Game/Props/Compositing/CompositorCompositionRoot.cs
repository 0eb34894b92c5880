namespace Marrowvale.Game.Props;

/// <summary>The thing being built: a tree of slots and parts, whose bodies answer either in the station or in the game.</summary>
public class CompositorCompositionRoot : InteractableObject
{
    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        HideMarkers();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetPhysicsInsideComposition(false);
    }

    public virtual void SetAllPhysicsOnMovingStart() => EnableBodies(Node, _ => false);

    public virtual void SetPhysicsInsideComposition(bool inside)
    {
        EnableBodies(Node, body => IsForBuilding(body) == inside);
        RunChilds<HorseBedSHA>(bed => EnableBodies(bed.Node, _ => true));
        RefreshBodies();
    }

    public virtual void StartCompositor(Compositor c, Node parent)
    {
        RunChilds<CompositorObjectBehaviourModel>(part => part.SetCompositor(c));
        SetAllPhysicsOnMovingStart();
    }

    public virtual void StopCompositor()
    {
        RunChilds<CompositorObjectBehaviourModel>(part => part.SetCompositor(null));
        SetAllPhysicsOnMovingStart();
    }

    /// <summary>A part is being dragged: the slots that could take it light up.</summary>
    public void Register(BehaviourModelBase part) =>
        part.Run<CompositorSnapper>(snapper =>
            RunChilds<CompositorSnapperHolder>(holder => holder.SetAvailable(holder.Suits(snapper)))
        );

    public void Unregister(BehaviourModelBase part) => HideMarkers();

    public CompositorSnapperHolder? GetNearestSnapperHolder(Snapper s) =>
        GetNearestSnapperHolder(s, [.. GetAllBelow<CompositorSnapperHolder>()]);

    /// <summary>The slot nearest to the part's mark. Those that do not suit the part are struck off the list.</summary>
    public CompositorSnapperHolder? GetNearestSnapperHolder(Snapper s, List<CompositorSnapperHolder> holders)
    {
        holders.RemoveAll(holder => holder == null || !holder.Suits(s));
        if (holders.Count == 0)
        {
            return null;
        }

        var anchor = (s.FindInObjectScope(holders[0].GetSnapperHolderTransformName()) ?? s.Node).Position.XY;
        return holders.MinBy(holder => Vec2.Distance(holder.GetSnapTransform(0).Position.XY, anchor));
    }

    /// <summary>Switches each body under a node by the kits' key.</summary>
    public static void EnableBodies(Node under, Predicate<PhysicsBody> isOn) =>
        StaticRunChilds<PhysicsBody>(under, body => body.EnableBy(isOn(body), Compositor.Owner));

    protected void RefreshBodies() => RunChilds<PhysicsBody>(body => body.Refresh());

    private static bool IsForBuilding(PhysicsBody body) =>
        body is CompositorConnectionPhysicsCircle or CompositorClickPhysicsCapsule or CompositorClickPhysicsPolygon;

    private void HideMarkers() => RunChilds<CompositorSnapperHolder>(holder => holder.SetAvailable(false));
}
