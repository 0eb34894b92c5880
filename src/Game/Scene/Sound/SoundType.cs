namespace Marrowvale.Game.Scene;

/// <summary>A sound that content chose for a component, by its name in the sound tables.</summary>
public readonly struct SoundType(string? name)
{
    private readonly string? chosen = name;

    /// <summary>The name; "P_Null" when none was chosen.</summary>
    public string m_SoundEnum => string.IsNullOrEmpty(chosen) ? PickSounds.Null : chosen;

    public static implicit operator SoundType(string? name) => new(name);

    public bool IsNull() => m_SoundEnum == PickSounds.Null;
}
