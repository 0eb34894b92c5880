namespace Marrowvale.Content.Widgets;

/// <summary>Turns its node clockwise, also while the game stands still.</summary>
public sealed class Spin : Component
{
    public float DegreesPerSecond { get; set; } = 220;

    public override void OnFrame() => Node.LocalAngles -= new Vec3(0, 0, DegreesPerSecond * Clock.RealDelta);
}
