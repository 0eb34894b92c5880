namespace Marrowvale.Content.Widgets;

/// <summary>Makes its node bounce to full size whenever it is shown.</summary>
public sealed class PopIn : Component
{
    private const float StartScale = 0.75f;
    private const float Seconds = 0.28f;

    private ScreenTween? _bounce;

    public override void OnActivate()
    {
        Node.LocalScale = Vec3.One * StartScale;
        _bounce = ScreenTween.Scale(Node, Vec3.One, Seconds).Eased(Ease.OutBack).InRealTime();
    }

    public override void OnDeactivate()
    {
        _bounce?.Cancel();
        Node.LocalScale = Vec3.One;
    }
}
