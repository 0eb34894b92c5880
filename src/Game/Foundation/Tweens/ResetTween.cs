namespace Marrowvale.Game.Foundation;

/// <summary>Makes the object's tweens play from the start each time the object comes back.</summary>
public class ResetTween : Component
{
    public override void OnDeactivate()
    {
        foreach (var tween in GetAll<UITweener>())
        {
            tween.Reset();
            tween.Enabled = true;
        }
    }
}
