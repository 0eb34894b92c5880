using Brindle.Tween.Utility;

namespace Marrowvale.Learning.Shell;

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
