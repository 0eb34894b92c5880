using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.Harbour;

/// <summary>A pit in which the winter's trinkets pile up.</summary>
public class XmasSurprisePitSnapperHolder : HeapSnapperHolder
{
    public const string Mark = "SH_Xmas2021";

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(m_SnapTransformName) != null;

    public override string GetSnapperHolderTransformName() => Mark;
}
