namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The air above an open tub: what is let go in it and taken by nobody falls into the tub.</summary>
internal sealed class TubBelow : SnapperHolder
{
    /// <summary>Behind all who might take it, but before those at whose feet it would land.</summary>
    private const float Last = FeetHolder.LastOfAll / 2;

    public SnapperHolder m_Tub = null!;

    private Node _spot = null!;

    public override void Init()
    {
        base.Init();
        _spot = new Node("Last", Node) { LocalPosition = Vec3.Forward * Last };
    }

    /// <summary>What comes down on a shelf above the tub stays there.</summary>
    public override bool CanSnap(Snapper snapper) =>
        m_Tub.CanSnap(snapper) && FeetHolder.LandingOf(snapper.Node) < m_Tub.GetSnapTransform(0).Position.Y;

    public override int GetFreeSpotIndex(Snapper? snapper) => 0;

    public override Node GetSnapTransform(int index) => _spot;

    public override void Snap(Snapper snapper) => m_Tub.Snap(snapper);
}
