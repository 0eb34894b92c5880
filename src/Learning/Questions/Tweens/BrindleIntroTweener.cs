using Brindle.Tween.Utility;

namespace Brindle.IntroOutro;

/// <summary>Brings an element of the intro or outro in and out, and tells when it starts to appear.</summary>
public class BrindleIntroTweener : PanelTweenBase
{
    /// <summary>Raised when the show delay is over, while the element is still on its way in.</summary>
    public event Action? TweenCompleted;

    public void Close(Action? onClose = null) => CloseWith(onClose, 0);

    public void ScaleDown() => ScaleTo(ScaledDown, cancelTween: true);

    public void ScaleUp() => ScaleTo(ScaledUp, cancelTween: true);

    protected override void Showing() => ScreenTween.CallLater(this, showDelay, () => TweenCompleted?.Invoke());

    protected override ScreenTween Shrink()
    {
        Node.LocalScale = Vec3.One;
        return base.Shrink();
    }
}
