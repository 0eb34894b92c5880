namespace Marrowvale.Game.Kits;

/// <summary>The states of a part of a dragon house.</summary>
public class DragonHouseCompositorObjectBehaviourModel : CompositorObjectBehaviourModel
{
    public DragonHouseCompositorObjectBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(DragonHouseCompositorInputPlacementModel));
        Add(PlacementStates.PostDrag, typeof(DragonHouseCompositorPostDragPlacementModel));
    }
}

/// <summary>A house part on a finger; it has its full size when let go, however soon.</summary>
public class DragonHouseCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Destruct()
    {
        GetTransform().LocalScale = Vec3.One;
        base.Destruct();
    }
}

/// <summary>A house part that is thrown away; whoever lives in it falls out first.</summary>
public class DragonHouseCompositorPostDragPlacementModel : CompositorPostDragPlacementModel
{
    public override void Lock()
    {
        base.Lock();
        TurnOutLodgers();
    }

    /// <summary>A save can end the part before it was ever locked.</summary>
    public override void InstantFinalization()
    {
        foreach (var lodger in TurnOutLodgers())
        {
            lodger.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }
        base.InstantFinalization();
    }

    /// <summary>Empties the beds and shelves of this part and of the parts that go with it.</summary>
    private List<Snapper> TurnOutLodgers()
    {
        var lodgers = new List<Snapper>();
        foreach (var holder in m_Parent.GetAllBelow<SnapperHolder>().Where(IsFurniture))
        {
            foreach (var lodger in holder.GetSnappedSnappers().OfType<Snapper>())
            {
                CompositorSnapperHolder.Free(lodger, holder);
                lodgers.Add(lodger);
            }
        }
        return lodgers;
    }

    private static bool IsFurniture(SnapperHolder holder) =>
        holder is not CompositorSnapperHolder && holder.GetParentObject()?.Node.Has<CompositorSnapper>() == true;
}
