using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Audio;

/// <summary>A clip whose samples are made on another thread the first time that it is to be heard.</summary>
internal abstract class DeferredClip(string name, double length, int sampleRate) : SoundClip(name, length, sampleRate)
{
    // Making a long clip takes many times its own size, so an island's tunes and ambiences take turns.
    [ProcessWide]
    private static readonly Lock Turn = new();

    // Half the memory of floats, and the difference lies 66 dB under the sound.
    private volatile Half[]? samples;
    private bool started;

    internal override SampleWindow? Samples => samples is { } made ? new SampleWindow(made) : null;

    internal override void Prepare()
    {
        if (started)
        {
            return;
        }
        started = true;
        if (IsLong)
        {
            SoundSystem.Remember(this);
        }
        // A thread of its own: the pool may be busy with downloads and saves, and a touch wants its answer now.
        new Thread(MakeOrFallSilent) { IsBackground = true, Name = "Sound maker" }.Start();
    }

    /// <summary>Lets go of the samples, unless they are still being made; they are made again when wanted.</summary>
    internal bool Forget()
    {
        if (samples == null)
        {
            return false;
        }
        samples = null;
        started = false;
        return true;
    }

    /// <summary>Gives samples that the caller takes over.</summary>
    protected abstract Samples Make();

    private static Half[] ToHalves(ReadOnlySpan<float> made)
    {
        var halves = new Half[made.Length];
        for (int i = 0; i < halves.Length; i++)
        {
            halves[i] = (Half)made[i];
        }
        return halves;
    }

    private void MakeOrFallSilent()
    {
        try
        {
            lock (IsLong ? Turn : new Lock())
            {
                using Samples made = Make();
                samples = ToHalves(made.Span);
            }
        }
        catch (Exception exception)
        {
            samples = [];
            MainThread.Post(() => EngineLog.Warning($"The sound {Name} could not be made: {exception.Message}"));
        }
    }
}
