namespace Marrowvale.Game.Objects;

/// <summary>A bin: swallows only things that may be thrown away.</summary>
public class TrashCan : SnapperHolderDestroy
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.GetParentObject() is DynamicObject { m_CanRecycle: true };
}
