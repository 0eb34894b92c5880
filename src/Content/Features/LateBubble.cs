namespace Marrowvale.Content.Features;

/// <summary>Opens once its pointer has grown, so that a mere tap, which ends the hint at once, doesn't flash a speck.</summary>
internal sealed class LateBubble : Component
{
    private const float OpeningSeconds = 0.15f;
    private float _lastSize;

    public override void OnCreate() => Node.LocalScale = Vec3.One * 0.001f;

    public override void OnFrame()
    {
        var size = MathF.Abs(Node.Parent!.LocalScale.X);
        if (size == _lastSize)
        {
            TweenAdaptive.Begin(Node).LocalScale(Vec3.One, OpeningSeconds, fastFlips: true).Go();
            Enabled = false;
        }
        _lastSize = size;
    }
}
