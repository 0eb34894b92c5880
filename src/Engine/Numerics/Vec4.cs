namespace Marrowvale.Engine.Numerics;

/// <summary>Four numbers that travel together, such as a clip rectangle or the borders of a picture.</summary>
public record struct Vec4(float X, float Y, float Z, float W)
{
    public float X = X;
    public float Y = Y;
    public float Z = Z;
    public float W = W;

    public static Vec4 Zero => default;
    public static Vec4 One => new(1, 1, 1, 1);
}
