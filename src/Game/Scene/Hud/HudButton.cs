namespace Marrowvale.Game.Scene;

/// <summary>One of the round buttons at the edge of an island's screen.</summary>
public abstract class HudButton : PushUpInsideInteractable
{
    /// <summary>Where the click is heard from; with none it is heard everywhere alike.</summary>
    protected virtual Node? SoundSource => Node;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, SoundSource, inGame: false);
    }
}
