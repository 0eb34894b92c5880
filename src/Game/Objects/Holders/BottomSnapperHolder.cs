namespace Marrowvale.Game.Objects;

/// <summary>A holder on whose spots things stand with their foot.</summary>
public class BottomSnapperHolder : SnapperHolder
{
    public const string BottomMark = "SHTransBottom";

    public override string GetSnapperHolderTransformName() => BottomMark;
}
