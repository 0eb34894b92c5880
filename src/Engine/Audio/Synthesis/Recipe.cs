namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>How to make a sound: cheap to write down, of known length, and only made when someone listens.</summary>
public sealed partial class Recipe
{
    private readonly Func<Noise, float[]> render;
    private float[]? finished;

    /// <param name="render">Gives a new array of the recipe's length, which the caller may change.</param>
    internal Recipe(double length, Func<Noise, float[]> render)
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

    internal float[]? SamplesIfMade => Volatile.Read(ref finished);

    /// <summary>Adds the sound to a mix without an array of its own, which for each voice of a tune would be large.</summary>
    private Action<float[], int, float, Noise>? Blend { get; init; }

    /// <summary>Both at once.</summary>
    public static Recipe operator +(Recipe first, Recipe second) => Mix([(first, 0), (second, 0)]);

    /// <summary>Louder or softer than what it is mixed with; all instruments start out equally loud.</summary>
    public static Recipe operator *(Recipe recipe, double gain) =>
        new(recipe.Length, noise => Wave.Scale(recipe.render(noise), gain))
        {
            Blend = (mix, offset, outer, noise) => recipe.AddTo(mix, [offset], outer * (float)gain, noise),
        };

    /// <summary>Parts that start at given times. A part that occurs several times is made once.</summary>
    public static Recipe Mix(IEnumerable<(Recipe Sound, double Start)> parts)
    {
        var list = parts.ToList();
        double length = list.Max(part => part.Start + part.Sound.Length);
        return new Recipe(length, Render) { Blend = AddParts };

        float[] Render(Noise noise)
        {
            var mix = new float[Wave.Count(length)];
            AddParts(mix, 0, 1, noise);
            return mix;
        }

        void AddParts(float[] mix, int offset, float gain, Noise noise)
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

    /// <summary>Makes the finished sound, once, on the calling thread. Do not change the samples.</summary>
    public float[] Make() => LazyInitializer.EnsureInitialized(ref finished, Finish);

    /// <summary>The finished sound, this many decibels further below the common loudness. Comes last.</summary>
    public Recipe Quieter(double decibels) => new(Length, render) { Loops = Loops, Quietness = Quietness + decibels };

    public Recipe After(double seconds) => Mix([(this, seconds)]);

    public Recipe Then(Recipe next, double gap = 0) => Mix([(this, 0), (next, Math.Max(0, Length + gap))]);

    public Recipe Times(int count, double every) => Series(every, Enumerable.Repeat(this, count));

    internal void Forget() => Volatile.Write(ref finished, null);

    private void AddTo(float[] mix, int[] offsets, float gain, Noise noise)
    {
        if (Blend is not null && offsets is [var only])
        {
            Blend(mix, only, gain, noise);
            return;
        }
        float[] samples = render(noise);
        foreach (int offset in offsets)
        {
            Wave.Add(mix, samples, offset, gain);
        }
    }

    private float[] Finish() => Mastering.Finish(render(new Noise(Wave.Count(Length))), Loops, Quietness);

    private Recipe Map(Func<float[], float[]> change) => new(Length, noise => change(render(noise)));
}
