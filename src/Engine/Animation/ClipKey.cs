namespace Marrowvale.Engine.Animation;

/// <summary>
/// A number that a clip passes through: a bare value (spread evenly among its neighbours), <c>(at, value)</c> with
/// <c>at</c> from 0 to 1, or <c>(at, value, ease)</c> with the ease by which the value is reached.
/// </summary>
public readonly record struct ClipKey(float? At, float Value, Ease? Ease = null)
{
    public static implicit operator ClipKey(double value) => new(null, (float)value);

    public static implicit operator ClipKey((double At, double Value) key) => new((float)key.At, (float)key.Value);

    public static implicit operator ClipKey((double At, double Value, Ease Ease) key) =>
        new((float)key.At, (float)key.Value, key.Ease);
}
