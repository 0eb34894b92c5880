using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A dragon's bed as people use it: not while a dragon stands in it, though that one no longer sleeps.</summary>
internal sealed class Bunk : Bed
{
    public override bool CanSnap(Snapper snapper) =>
        base.CanSnap(snapper) && !ColorDragons.StandBefore(m_SnapTransforms[0].Position);
}
