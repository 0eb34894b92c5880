namespace Marrowvale.Harness;

/// <summary>A test's ears: which sounds were started, and which can be heard now.</summary>
public sealed class HeardSounds
{
    /// <summary>The names of the clips started so far, in order. Clear it to listen afresh.</summary>
    public List<string> Played { get; } = [];

    public float LevelOf(string name) => SoundSystem.LevelOf(name);

    public bool IsAudible(string name) => LevelOf(name) > 0;
}
