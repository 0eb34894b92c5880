namespace Marrowvale.Learning.Shell;

/// <summary>Shows and closes a panel of the shell, and lets it sink or swell a little. The question screens have a namesake.</summary>
public class TweenPanel : TweenMe
{
    public void ScaleDown() => ScaleTo(ScaledDown, cancelTween: true);

    public void ScaleUp() => ScaleTo(ScaledUp, cancelTween: true);
}
