namespace Marrowvale.Content.Building.Holding;

/// <summary>What somebody has no use for falls in front of their feet, since it would be lost to sight behind them.</summary>
internal sealed class FeetHolder : ExchangableSnepperHolder
{
    private const float BelowFoot = 0.01f;

    public float m_Aside;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper is not CharacterSnapper
        && GetParentObject()!.Get<ObjectToGUIBase>() is not { m_InGui: true }
        && FootOf(snapper) > FootOf(this);

    public override void Snap(Snapper snapper)
    {
        var (from, middle) = (snapper.Node.Position, GetParentObject()!.Node.Position.X);
        var offset = from.X - middle;
        var x = middle + MathF.CopySign(Math.Max(m_Aside, Math.Abs(offset)), offset);
        var target = new Vec3(x, FootOf(this) - BelowFoot, from.Z);
        ForceState(snapper, PlacementStates.UnMountForced, new StandardForcedUnmountPlacementModelParams(target));
    }

    private static float FootOf(InteractableObject part)
    {
        var owner = part.GetParentObject()!.Node;
        return owner.Position.Y + owner.GetAll<ObjectBottom>().Sum(it => it.GetOffset(ObjectBottomType.Ground).Y);
    }
}
