namespace Marrowvale.Content.Characters;

/// <summary>Hands a voice to a character.</summary>
internal static class VoiceWords
{
    /// <summary>A voice's recordings for each expression, as a character's parameters list them.</summary>
    public static SoundList[] Takes(this Voice voice) =>
        [.. voice.Clips().Select(takes => new SoundList { m_Sounds = takes })];
}
