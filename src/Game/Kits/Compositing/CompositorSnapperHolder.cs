namespace Marrowvale.Game.Kits.Compositing;

/// <summary>One slot of something built from parts; it takes the part that carries the mark of its name.</summary>
public class CompositorSnapperHolder : SnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.GetParentObject()?.FindInObjectScope(m_SnapTransformName) != null;

    /// <summary>Whether the part fits here, and this slot is neither on the part nor on one of its own parts.</summary>
    public bool CanSnapOwn(Snapper snapper) =>
        CanSnapOnlyObjectTest(snapper) && GetParentObject()?.Node.IsWithin(snapper.GetParentObject()!.Node) != true;

    public override int GetFreeSpotIndex(Snapper? snapper) => 0;
}
