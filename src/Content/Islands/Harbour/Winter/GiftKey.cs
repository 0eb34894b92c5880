using Marrowvale.Game.Islands.Harbour;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The key that winds up the gift clock, once it has run down or the computer's clock was set back.</summary>
internal sealed class GiftKey : InteractableObject
{
    public GiftBoxTimer Timer = null!;
    public GiftBoxStateController Gift = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (Timer.IsComplete() || Timer.IsTooEarly())
        {
            Timer.InitTimer();
            Gift._txtTimer.Text = $"{Timer._targetMinuteOffset:D2}:00";
            Gift.FollowTimer();
        }
    }
}
