namespace Marrowvale.Engine.Numerics;

/// <summary>An upright box in space: the bounds of something.</summary>
public record struct Box3(Vec3 Center, Vec3 Size)
{
    public readonly Vec3 HalfSize => Size / 2;
    public readonly Vec3 Min => Center - HalfSize;
    public readonly Vec3 Max => Center + HalfSize;

    /// <summary>The box as seen along z.</summary>
    public readonly Rect XY => Rect.FromCenter(Center.XY, Size.XY);

    public static Box3 FromCorners(Vec3 min, Vec3 max) => new((min + max) / 2, max - min);

    public readonly Box3 Union(Box3 other) => FromCorners(Vec3.Min(Min, other.Min), Vec3.Max(Max, other.Max));

    public override readonly string ToString() => $"{Min} to {Max}";
}
