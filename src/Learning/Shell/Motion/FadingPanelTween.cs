/*
 * Adds a fade on the group's alpha beside the move that the base class runs. Show and BeginClosing
 * call the Alongside hooks after starting the main tween, unless the effect itself is Alpha. The
 * fade keeps its own id, so CancelTween can stop both.
 */
namespace Marrowvale.Learning.Shell.Motion;

/// <summary>A panel tween that can also fade while it moves, and swell or sink a little.</summary>
public abstract class FadingPanelTween : PanelTween
{
    protected const float SunkSize = 0.9f;
    protected const float SwollenSize = 1.1f;

    public float scaleUpDownTime = 0.2f;
    public bool enableWithAlpha;
    public bool disableWithAlpha;

    protected int? alphaTweenId;

    public override void CancelTween()
    {
        base.CancelTween();
        ScreenTween.Cancel(alphaTweenId);
    }

    public void ScaleDown() => ScaleTo(SunkSize, cancelTween: true);

    public void ScaleUp() => ScaleTo(SwollenSize, cancelTween: true);

    /// <summary>
    /// Shares tweenId with showing and closing, so a later Show or close stops the scaling. The
    /// size is absolute: two calls of ScaleUp still end at 1.1.
    /// </summary>
    protected void ScaleTo(float size, bool cancelTween, float delay = 0)
    {
        if (!EnsureInited())
        {
            return;
        }

        if (cancelTween)
        {
            CancelTween();
        }

        tweenId = ScreenTween.Scale(Node, Vec3.One * size, scaleUpDownTime).Delayed(delay).Id;
    }

    protected override void FadeInAlongside()
    {
        if (enableWithAlpha)
        {
            alphaTweenId = Fade(0, 1, showTime).Id;
        }
    }

    protected override void FadeOutAlongside(float delay)
    {
        if (disableWithAlpha)
        {
            alphaTweenId = Fade(1, 0, closeTime).Delayed(delay).Id;
        }
    }
}
