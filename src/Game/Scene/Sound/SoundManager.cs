namespace Marrowvale.Game.Scene;

/// <summary>Plays the game's sounds by name, and keeps the player's music switch.</summary>
public sealed class SoundManager : AdvancedBehaviour_Old
{
    private const string MusicKey = "MusicEnabled";

    public static SoundManager Instance = null!;

    public DataSoundManager m_Parameters = null!;

    /// <summary>The object, with a sound source, that every sound is a copy of.</summary>
    public Template m_AudioShot = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>Starts a sound under the target; "P_Null" gives none. An in-game sound fades off screen.</summary>
    public AudioElement? CreateAudio(
        string name,
        float delay,
        bool loop,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => name == PickSounds.Null ? null : Start(Configure(name, null, delay, loop, target, inGame, parameters));

    public AudioElement? CreateAudio(
        SoundType sound,
        float delay,
        bool loop,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => CreateAudio(sound.m_SoundEnum, delay, loop, target, inGame, parameters);

    public AudioElement CreateAudio(
        SoundClip? clip,
        float delay,
        bool loop,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => Start(Configure("", clip, delay, loop, target, inGame, parameters));

    /// <summary>Prepares a loop, which is silent until it is resumed; "P_Null" gives none.</summary>
    public AudioElement? CreateAudioLoop(
        string name,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => name == PickSounds.Null ? null : Configure(name, null, 0, true, target, inGame, parameters);

    public AudioElement? CreateAudioLoop(
        SoundType sound,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => CreateAudioLoop(sound.m_SoundEnum, target, inGame, parameters);

    /// <summary>Starts a loop. Unlike one asked for by name, it plays at once.</summary>
    public AudioElement CreateAudioLoop(
        SoundClip? clip,
        Node? target,
        bool inGame,
        params AudioParameter?[]? parameters
    ) => CreateAudio(clip, 0, true, target, inGame, parameters);

    public SoundClip? GetClip(string name) => m_Parameters.GetCustomSound(name);

    public DataSoundManager GetParameters() => m_Parameters;

    /// <summary>Fades out the sounds directly under a node: despite the name, its loops too.</summary>
    public void StopEveryNotLoopedAudio(Node target) => SoundsUnder(target).ForEach(sound => sound.Stop());

    /// <summary>Cuts off the sounds directly under a node: despite the name, its loops too.</summary>
    public void DestroyEveryNotLoopedAudio(Node target) => SoundsUnder(target).ForEach(sound => sound.Node.Destroy());

    public bool IsMusicEnabled() => StoredSettings.Game.GetInt(MusicKey, 1) == 1;

    public void EnableMusic(bool on)
    {
        StoredSettings.Game.SetInt(MusicKey, on ? 1 : 0);
        EnableMusicTemporary(on);
    }

    public void EnableMusicTemporary(bool on)
    {
        foreach (AudioMuteController music in Stage.FindAll<AudioMuteController>(includeInactive: true))
        {
            music.SoundEnabledChanged(on);
        }
    }

    private static List<AudioController> SoundsUnder(Node target) =>
        [.. target.Children.SelectMany(child => child.GetAll<AudioController>())];

    private static AudioElement Start(AudioElement element)
    {
        element.Create();
        return element;
    }

    private AudioElement Configure(
        string name,
        SoundClip? clip,
        float delay,
        bool loop,
        Node? target,
        bool inGame,
        AudioParameter?[]? parameters
    )
    {
        var element = new AudioElement();
        element.SetParameters(m_AudioShot, target, name, clip, delay, loop, inGame, parameters);
        return element;
    }
}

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
