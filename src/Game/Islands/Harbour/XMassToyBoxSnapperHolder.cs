using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A box that takes small toys, each at some free place in it.</summary>
public class XMassToyBoxSnapperHolder : SnapperHolder
{
    private const float DepthStep = 0.01f;

    /// <summary>Toys must be narrower than this.</summary>
    public float m_ObjectWidth;

    public override void Init()
    {
        base.Init();
        foreach (var (place, spot) in m_SnapTransforms.OrderByDescending(spot => spot.Position.Y).Index())
        {
            spot.LocalPosition += Vec3.Back * (place * DepthStep);
        }
    }

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        m_ObjectWidth > snapper.GetAll<ObjectBottom>().LastOrDefault()?.GetWidth(ObjectBottomType.Body);

    // Asked for nobody in particular, a holder draws among its empty spots.
    public override int GetFreeSpotIndex(Snapper? snapper) => base.GetFreeSpotIndex(null);
}

/// <summary>A pit in which the winter's trinkets pile up.</summary>
public class XmasSurprisePitSnapperHolder : HeapSnapperHolder
{
    public const string Mark = "SH_Xmas2021";

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;

    public override string GetSnapperHolderTransformName() => Mark;
}
