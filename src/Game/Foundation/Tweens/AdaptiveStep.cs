namespace Marrowvale.Game.Foundation;

/// <summary>The step rules of both adaptive tweens: each step goes from wherever the value is now towards its target.</summary>
internal static class AdaptiveStep
{
    private const float ShortestTime = 0.0001f;
    private const float ArrivalDistance = 0.003f;
    private const float ArrivalAngle = 0.0001f;
    private const float EaseInScale = 0.1f;

    public static float EaseIn(float multiplier, float rate) =>
        multiplier < 1 ? Maths.Clamp01(multiplier + Clock.Delta * rate * EaseInScale) : multiplier;

    /// <summary>Returns true on arrival.</summary>
    public static bool Move(
        ref Vec3 current,
        Vec3 target,
        ref float timeLeft,
        float delta,
        float smoothOut,
        float easeIn
    )
    {
        if (timeLeft <= ShortestTime || Vec3.Distance(current, target) < ArrivalDistance)
        {
            current = target;
            timeLeft = 0;
            return true;
        }
        current += (target - current) * MathF.Min(delta / timeLeft, 1) * easeIn * easeIn;
        timeLeft -= MathF.Max(smoothOut * delta * easeIn, ShortestTime);
        return false;
    }

    /// <summary>
    /// Turns a node from the world angles it was left at, whatever its parent did since. Every axis that still moves
    /// uses up the one time left, so a turn about two axes takes half as long.
    /// </summary>
    public static bool Turn(Node node, ref Vec3 worldAngles, Vec3 target, ref float timeLeft, bool wrap)
    {
        node.Angles = worldAngles;
        var local = node.LocalAngles;
        var x = target.X - AngleDifference(local.X, target.X, wrap);
        var y = target.Y - AngleDifference(local.Y, target.Y, wrap);
        var z = target.Z - AngleDifference(local.Z, target.Z, wrap);
        var arrived =
            MoveFloat(ref x, target.X, ref timeLeft)
            & MoveFloat(ref y, target.Y, ref timeLeft)
            & MoveFloat(ref z, target.Z, ref timeLeft);
        node.LocalAngles = new Vec3(x, y, z);
        worldAngles = node.Angles;
        return arrived;
    }

    public static float AngleDifference(float current, float target, bool wrap)
    {
        var difference = Wrapped(target, wrap) - Wrapped(current, wrap);
        return difference > 180 ? difference - 360
            : difference < -180 ? difference + 360
            : difference;
    }

    public static float Wrapped(float angle, bool wrap) => wrap ? Vectors.ValidateAngle(angle) : angle;

    /// <summary>A mirrored object flips at once instead of shrinking through nothing.</summary>
    public static void FlipTowards(Node node, Vec3 target)
    {
        var scale = node.LocalScale;
        node.LocalScale = new Vec3(Flip(scale.X, target.X), Flip(scale.Y, target.Y), Flip(scale.Z, target.Z));

        static float Flip(float value, float towards) => value * towards < 0 ? -value : value;
    }

    private static bool MoveFloat(ref float current, float target, ref float timeLeft)
    {
        if (timeLeft <= ShortestTime || MathF.Abs(current - target) < ArrivalAngle)
        {
            current = target;
            return true;
        }
        current += (target - current) * MathF.Min(Clock.Delta / timeLeft, 1);
        timeLeft -= Clock.Delta;
        return false;
    }
}
