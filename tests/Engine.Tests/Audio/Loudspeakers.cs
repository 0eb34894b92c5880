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
        float[] all = [.. Enumerable.Range(0, Maths.RoundToInt(seconds * 60)).SelectMany(_ => RecordFrame(1 / 60f))];
        return ([.. all.Where((_, i) => i % 2 == 0)], [.. all.Where((_, i) => i % 2 == 1)]);
    }

    public float[] RecordFrame(float seconds)
    {
        world.StepBy(seconds);
        var block = new float[Maths.RoundToInt(seconds * Mixer.Rate) * Mixer.Channels];
        mixer.Render(block);
        return block;
    }

    /// <summary>The frequency of a pure tone, from its upward zero crossings.</summary>
    public static double PitchOf(float[] samples, int rate = Mixer.Rate) =>
        samples.Zip(samples.Skip(1)).Count(pair => pair is { First: < 0, Second: >= 0 })
        * (double)rate
        / samples.Length;
}
