namespace Marrowvale.Engine.Tests.Audio;

/// <summary>A sound device that records: it takes a frame's worth of samples after each frame.</summary>
internal sealed class Loudspeakers : ISoundDevice
{
    private readonly TestWorld world;
    private Mixer mixer = null!;

    public Loudspeakers(TestWorld world)
    {
        this.world = world;
        SoundSystem.Connect(this);
    }

    public void Start(Mixer source) => mixer = source;

    /// <summary>Waits for a clip's samples, so that what is recorded does not depend on the speed of a thread.</summary>
    public static SoundClip Made(SoundClip clip)
    {
        clip.Prepare();
        Assert.True(SpinWait.SpinUntil(() => clip.Samples != null, TimeSpan.FromMinutes(1)));
        return clip;
    }

    public (float[] Left, float[] Right) Record(float seconds)
    {
        var recording = new List<float>();
        var block = new float[Mixer.Rate / 60 * Mixer.Channels];
        for (int frame = 0; frame < Maths.RoundToInt(seconds * 60); frame++)
        {
            world.Step();
            mixer.Render(block);
            recording.AddRange(block);
        }
        return ([.. recording.Where((_, i) => i % 2 == 0)], [.. recording.Where((_, i) => i % 2 == 1)]);
    }

    /// <summary>The frequency of a pure tone, from its upward zero crossings.</summary>
    public static double PitchOf(float[] samples, int rate = Mixer.Rate) =>
        samples.Zip(samples.Skip(1)).Count(pair => pair is { First: < 0, Second: >= 0 })
        * (double)rate
        / samples.Length;
}
