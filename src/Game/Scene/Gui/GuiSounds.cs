namespace Marrowvale.Game.Scene;

/// <summary>The sounds of menus, which neither distance nor the in-game volume turns down.</summary>
public static class GuiSounds
{
    public static void Click(Node? at = null) => Play(PickSounds.Plastic, at);

    public static void Play(string sound, Node? at) =>
        SoundManager.Instance.OrNull()?.CreateAudio(sound, 0, loop: false, at, inGame: false);
}
