namespace Brindle.Tween.Utility;

/// <summary>Brings a question's panel or answer button in and out, and gives it its small reactions.</summary>
public class TweenPanel : PanelTweenBase
{
    private const float DimmedAlpha = 0.5f;

    public override void OnActivate()
    {
        CancelTween();
        base.OnActivate();
    }

    public void Close(Action? onClose, float delay) => CloseWith(onClose, delay);

    /// <summary>Closes after the same delay with which it shows, so a row leaves in the order in which it came.</summary>
    public void Close() => CloseWith(null, showDelay);

    public void CloseWrong() => CloseWith(null, 0);

    public void ScaleDown(bool cancelTween, float delay) => ScaleTo(ScaledDown, cancelTween, delay);

    public void ScaleUp(bool cancelTween) => ScaleTo(ScaledUp, cancelTween);

    public void AlphaDown(bool cancelTween, float delay)
    {
        if (Ready(cancelTween))
        {
            alphaTweenId = Fade(1, DimmedAlpha, closeTime).Delayed(delay).Id;
        }
    }
}
