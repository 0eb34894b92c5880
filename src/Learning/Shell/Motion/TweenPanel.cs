using Brindle.Tween.Utility;

namespace Marrowvale.Learning.Shell;

/// <summary>Shows and closes a panel of the shell, and lets it sink or swell a little. The question screens have a namesake.</summary>
public class TweenPanel : TweenMe
{
    public void ScaleDown() => ScaleTo(ScaledDown, cancelTween: true);

    public void ScaleUp() => ScaleTo(ScaledUp, cancelTween: true);
}

/// <summary>The older, plainer tween of the shell's panels. They grow from 60 % of their size, and close at once.</summary>
public class TweenMe : PanelTweenBase
{
    protected override float SmallestSize => 0.6f;

    public void Close() => Close(null);

    public virtual void Close(Action? onClose) => CloseWith(onClose, 0);

    protected override ScreenTween Shrink()
    {
        Node.LocalScale = Vec3.One;
        return base.Shrink();
    }
}
