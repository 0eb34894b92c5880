namespace Marrowvale.Game.Foundation;

/// <summary>A red line that is eaten away from its start, or from its end, like a burning fuse.</summary>
public class LineRendererGradient : Component
{
    private const float EdgeLength = 0.01f;

    public LineView? m_LineRenderer;

    /// <param name="time">How much is gone, from 0 to 1.</param>
    /// <param name="inverted">Whether it goes from the end.</param>
    public void SetPosition(float time, bool inverted)
    {
        var edge = inverted ? 1 - time : time;
        var before = Rgba.Red.WithAlpha(inverted ? 1 : 0);
        var after = Rgba.Red.WithAlpha(inverted ? 0 : 1);
        m_LineRenderer?.Gradient = new(
            (0, before),
            (edge, before),
            (edge + EdgeLength, after),
            (MathF.Max(1, edge + EdgeLength), after)
        );
    }
}
