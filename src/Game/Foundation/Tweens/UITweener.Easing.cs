/*
 * Turns even progress from 0 to 1 into eased progress: Eased picks a curve by method, and
 * steeperCurves sharpens the sine curves but not the bounces.
 */
namespace Marrowvale.Game.Foundation;

public abstract partial class UITweener
{
    private const float QuarterTurn = 1.5707964f;
    private const float FullTurn = 6.2831855f;

    public enum Method
    {
        Linear,
        EaseIn,
        EaseOut,
        EaseInOut,
        BounceIn,
        BounceOut,
    }

    private float Eased(float v) =>
        method switch
        {
            Method.EaseIn => Steepened(1 - MathF.Sin(QuarterTurn * (1 - v))),
            Method.EaseOut => Flattened(MathF.Sin(QuarterTurn * v)),
            Method.EaseInOut => FlattenedAtBothEnds(v - MathF.Sin(FullTurn * v) / FullTurn),
            Method.BounceIn => BounceLogic(v),
            Method.BounceOut => 1 - BounceLogic(1 - v),
            _ => v,
        };

    private float Steepened(float e) => steeperCurves ? Square(e) : e;

    private float Flattened(float e) => steeperCurves ? 1 - Square(1 - e) : e;

    /// <summary>
    /// Each half is flattened outwards from the middle: 0.75 becomes 0.5 on the scale from -1 to 1,
    /// Flattened makes that 0.75, and the result is 0.875.
    /// </summary>
    private float FlattenedAtBothEnds(float e) =>
        steeperCurves ? Maths.Sign(2 * e - 1) * Flattened(MathF.Abs(2 * e - 1)) * 0.5f + 0.5f : e;

    /// <summary>
    /// Four parabolas meet near 1, with low points at 0.75, 0.9375 and 0.984375 between them.
    /// </summary>
    private static float BounceLogic(float v) =>
        v switch
        {
            < 0.363636f => 7.5685f * Square(v),
            < 0.727272f => 7.5625f * Square(v - 0.545454f) + 0.75f,
            < 0.90909f => 7.5625f * Square(v - 0.818181f) + 0.9375f,
            _ => 7.5625f * Square(v - 0.9545454f) + 0.984375f,
        };

    private static float Square(float value) => value * value;
}
