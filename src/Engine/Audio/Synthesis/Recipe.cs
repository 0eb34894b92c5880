namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>How to make a sound: cheap to write down, of known length, and only made when someone listens.</summary>
public sealed partial class Recipe
{
    private readonly Func<Noise, Samples> render;

    /// <param name="render">Gives new samples of the recipe's length, which the caller takes over.</param>
    internal Recipe(double length, Func<Noise, Samples> render)
    {
        Length = length;
        this.render = render;
    }

    /// <summary>In seconds.</summary>
    public double Length { get; }

    /// <summary>Whether the end runs into the start without a seam.</summary>
    public bool Loops { get; private init; }

    /// <summary>How far below the common loudness the finished sound lies, in decibels.</summary>
    public double Quietness { get; private init; }

    /// <summary>Adds the sound to a mix without samples of its own, which for each voice of a tune would be many.</summary>
    private Action<Span<float>, int, float, Noise>? Blend { get; init; }

    /// <summary>Both at once.</summary>
    public static Recipe operator +(Recipe first, Recipe second) => Mix([(first, 0), (second, 0)]);

    /// <summary>Louder or softer than what it is mixed with; all instruments start out equally loud.</summary>
    public static Recipe operator *(Recipe recipe, double gain) =>
        new(
            recipe.Length,
            noise =>
            {
                Samples samples = recipe.render(noise);
                Wave.Scale(samples.Span, gain);
                return samples;
            }
        )
        {
            Blend = (mix, offset, outer, noise) => recipe.AddTo(mix, [offset], outer * (float)gain, noise),
        };

    /// <summary>Parts that start at given times. A part that occurs several times is made once.</summary>
    public static Recipe Mix(IEnumerable<(Recipe Sound, double Start)> parts)
    {
        var list = parts.ToList();
        double length = list.Max(part => part.Start + part.Sound.Length);
        return new Recipe(length, Render) { Blend = AddParts };

        Samples Render(Noise noise)
        {
            var mix = new Samples(Wave.Count(length));
            AddParts(mix.Span, 0, 1, noise);
            return mix;
        }

        void AddParts(Span<float> mix, int offset, float gain, Noise noise)
        {
            foreach (var uses in list.GroupBy(part => part.Sound, part => offset + Wave.Count(part.Start)))
            {
                uses.Key.AddTo(mix, [.. uses], gain, noise);
            }
        }
    }

    /// <summary>Sounds that start one after another at an even pace.</summary>
    public static Recipe Series(double every, params IEnumerable<Recipe> sounds) =>
        Mix(sounds.Select((sound, i) => (sound, i * every)));

    /// <summary>Makes the finished sound on the calling thread.</summary>
    public float[] Make()
    {
        using Samples finished = Finish();
        return finished.Span.ToArray();
    }

    /// <summary>The finished sound, this many decibels further below the common loudness. Comes last.</summary>
    public Recipe Quieter(double decibels) => new(Length, render) { Loops = Loops, Quietness = Quietness + decibels };

    public Recipe After(double seconds) => Mix([(this, seconds)]);

    public Recipe Then(Recipe next, double gap = 0) => Mix([(this, 0), (next, Math.Max(0, Length + gap))]);

    public Recipe Times(int count, double every) => Series(every, Enumerable.Repeat(this, count));

    internal Samples Finish()
    {
        Samples samples = render(new Noise(Wave.Count(Length)));
        Mastering.Finish(samples.Span, Loops, Quietness);
        return samples;
    }

    private void AddTo(Span<float> mix, int[] offsets, float gain, Noise noise)
    {
        if (Blend is not null && offsets is [var only])
        {
            Blend(mix, only, gain, noise);
            return;
        }
        using Samples samples = render(noise);
        foreach (int offset in offsets)
        {
            Wave.Add(mix, samples.Span, offset, gain);
        }
    }

    private Recipe Changed(Action<Span<float>> change) =>
        new(
            Length,
            noise =>
            {
                Samples samples = render(noise);
                change(samples.Span);
                return samples;
            }
        );
}
