namespace Marrowvale.Game.Objects;

/// <summary>A holder that swallows what it is given: the thing shrinks into the spot and is gone.</summary>
public class SnapperHolderDestroy : SnapperHolder
{
    private const float EndScale = 0.05f;

    public override bool SetPlacementOnSnap(Snapper snapper, Node parent, bool effect)
    {
        var rotation = snapper.GetRotationOffset(this);
        var position = snapper.GetPositionOffset(this);
        ActionDelegate gone = () =>
        {
            snapper.PlayEffects(this);
            PlayEffects(snapper);
        };
        var target = new StandardMoveShrinkDestroyPlacementModelParams(parent, position, rotation, EndScale, gone);
        snapper.Run<BehaviourModelBase>(model => model.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", target));
        return true;
    }
}

/// <summary>A bin: swallows only things that may be thrown away.</summary>
public class TrashCan : SnapperHolderDestroy
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.GetParentObject() is DynamicObject { m_CanRecycle: true };
}
