namespace Marrowvale.Game.Scene;

/// <summary>Short forms of the two commonest requests to the <see cref="SoundManager"/>: in-game sounds at a node.</summary>
public static class NodeSounds
{
    /// <summary>Plays a sound once at this node.</summary>
    public static AudioElement? PlaySound(
        this Node node,
        SoundType sound,
        float delay = 0,
        params AudioParameter?[]? parameters
    ) => SoundManager.Instance.CreateAudio(sound, delay, loop: false, node, inGame: true, parameters);

    /// <summary>Plays one of the sounds, if there is any.</summary>
    public static void PlayOneOf(this Node node, SoundType[] sounds, float delay = 0)
    {
        if (sounds.Length > 0)
        {
            node.PlaySound(sounds[Rng.Range(0, 10_000) % sounds.Length], delay);
        }
    }

    /// <summary>Prepares a loop at this node, which is silent until <c>Pause(false)</c>.</summary>
    public static AudioElement? PrepareLoop(this Node node, SoundType sound, params AudioParameter?[]? parameters) =>
        SoundManager.Instance.CreateAudioLoop(sound, node, inGame: true, parameters);
}
