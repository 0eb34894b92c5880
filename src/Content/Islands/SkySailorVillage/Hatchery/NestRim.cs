using Marrowvale.Content.Dragons;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The rim of a dragon's nest, out of use while a dragon stands before it.</summary>
internal sealed class NestRim : SnapperHolderAnimation
{
    public override bool CanSnap(Snapper snapper) =>
        base.CanSnap(snapper) && !ColorDragons.StandBefore(m_SnapTransforms[0].Position);
}
