namespace Marrowvale.Learning.Shell;

/// <summary>A panel tween that hides its panel once it has closed, and never closes by itself.</summary>
public sealed class PlaneTweener : TweenMe
{
    public override void OnActivate()
    {
        if (showOnEnable)
        {
            Show();
        }
    }

    public override void Close(Action? onClose) =>
        base.Close(() =>
        {
            Node.OrNull()?.SetActive(false);
            onClose?.Invoke();
        });
}
