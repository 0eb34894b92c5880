namespace Marrowvale.Content.Building.Holding;

/// <summary>What somebody has no use for falls in front of their feet, since it would be lost to sight behind them.</summary>
internal sealed class FeetHolder : ExchangableSnepperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper is not CharacterSnapper
        && GetParentObject()!.Get<ObjectToGUIBase>() is not { m_InGui: true }
        && FootOf(snapper) > FootOf(this);

    public override void Snap(Snapper snapper) => DropObject(snapper, snapper);

    private static float FootOf(InteractableObject part)
    {
        var owner = part.GetParentObject()!.Node;
        return owner.Position.Y + owner.GetAll<ObjectBottom>().Sum(it => it.GetOffset(ObjectBottomType.Ground).Y);
    }
}
