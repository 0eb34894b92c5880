namespace Marrowvale.Game.Props;

/// <summary>What the buttons of every station sound like.</summary>
public static class StationSounds
{
    public static void PlayStationClick(this Node button) =>
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, button, inGame: false);
}
