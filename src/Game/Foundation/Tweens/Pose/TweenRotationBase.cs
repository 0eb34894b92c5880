namespace Marrowvale.Game.Foundation;

/// <summary>A tween that keeps time and turns nothing.</summary>
public class TweenRotationBase : UITweener
{
    protected override void OnUpdate(float factor, bool isFinished) { }
}
