using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Audio;

/// <summary>A sound that a <see cref="SoundSource"/> can play; its length is known before its samples exist.</summary>
public abstract class SoundClip : Asset
{
    private const double LongSeconds = 5;

    private protected SoundClip(string name, double length, int sampleRate)
    {
        Name = name;
        Length = (float)length;
        SampleRate = sampleRate;
    }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    /// <summary>What a synthesised clip is made from.</summary>
    public virtual Recipe? Recipe => null;

    internal int SampleRate { get; }

    /// <summary>A tune or an ambience, whose samples take megabytes.</summary>
    internal bool IsLong => Length > LongSeconds;

    /// <summary>What can be played at this moment; none while the clip is still being made.</summary>
    internal abstract SampleWindow? Samples { get; }

    public static SoundClip FromRecipe(string name, Recipe recipe) => new RecipeClip(name, recipe);

    /// <summary>A clip of Ogg Vorbis data; none when the data is damaged.</summary>
    public static SoundClip? FromOgg(string name, byte[] bytes) => OggClip.Read(name, bytes);

    /// <summary>Starts making the samples in the background, unless that has been done.</summary>
    internal virtual void Prepare() { }
}
