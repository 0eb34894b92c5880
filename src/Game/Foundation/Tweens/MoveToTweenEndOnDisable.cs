namespace Marrowvale.Game.Foundation;

/// <summary>Shows the end pose of a tween that was cut short by hiding its object, when the object comes back.</summary>
public class MoveToTweenEndOnDisable : Component
{
    public override void OnActivate()
    {
        if (Get<UITweener>() is { Enabled: true } tween)
        {
            tween.Sample(1, false);
        }
    }
}
