namespace Marrowvale.Game.Scene;

/// <summary>Makes the device vibrate while it is active.</summary>
public class VibrateEntity : Component
{
    public override void OnActivate() => Vibrate(true);

    public override void OnDeactivate() => Vibrate(false);

    protected void Vibrate(bool on)
    {
        // At quit the manager may be the first to go.
        if (VibrateManager.Instance == null)
        {
            return;
        }
        if (on)
        {
            VibrateManager.Instance.Register(this);
            return;
        }
        VibrateManager.Instance.Unregister(this);
    }
}
