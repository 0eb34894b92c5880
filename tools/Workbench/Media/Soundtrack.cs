/*
 * Holds float samples at Wave.Rate and adds tracks into one another. Silence, Spoken, Chime and
 * Part make new tracks, Mix changes the one it is called on, and Bytes and ToOgg pass samples on
 * in RawFormat. A film's sound begins as full-length Silence, takes in words and chimes through
 * Mix, and is then cut up by Part.
 */
using System.Runtime.InteropServices;
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Workbench.Media;

/// <summary>Mono sound into which words and chimes are mixed.</summary>
internal sealed class Soundtrack(float[] samples)
{
    /// <summary>The silence at both ends of spoken words.</summary>
    public const float Breath = 0.12f;

    private const int Rate = Wave.Rate;
    private const double SpeechLoudness = 0.22;
    private const double HighestPeak = 0.85;
    private const float ChimeLevel = 0.16f;

    // The voices boom at times, low enough to drown the rest of a word.
    private const string WithoutBoom = "highpass=200,highpass=200";

    /// <summary>
    /// Adds 200 ms of silence first, so that there is enough to cut down to Breath. The invariant
    /// culture matters: a decimal comma would be read as the start of another filter.
    /// </summary>
    private static readonly string TrimmedStart = FormattableString.Invariant(
        $"afade=d=0.03,adelay=200,silenceremove=start_periods=1:start_threshold=-55dB:start_silence={Breath}:detection=peak"
    );

    private readonly float[] _samples = samples;

    /// <summary>How ffmpeg must read <see cref="Bytes"/>.</summary>
    public static string RawFormat { get; } = FormattableString.Invariant($"-f f32le -ar {Rate} -ac 1");

    public byte[] Bytes => MemoryMarshal.AsBytes(_samples.AsSpan()).ToArray();

    public static Soundtrack Silence(int seconds) => new(new float[seconds * Rate]);

    public static Soundtrack Spoken(string words, string language)
    {
        string file = Path.Combine(Path.GetTempPath(), $"marrowvale-{Guid.NewGuid():N}.wav");
        try
        {
            Speaker.Say(words, language, file);
            // The filter trims only the beginning, so the sound is reversed, trimmed likewise and
            // reversed back.
            byte[] trimmed = OutsideProgram.Run(
                "ffmpeg",
                [
                    .. $"-v error -i {file} -af {WithoutBoom},{TrimmedStart},areverse,{TrimmedStart},areverse".Split(
                        ' '
                    ),
                    .. $"{RawFormat} -".Split(' '),
                ]
            );
            float[] spoken = MemoryMarshal.Cast<byte, float>(trimmed).ToArray();
            // The smaller gain wins, so that no peak passes HighestPeak. A loudness of 0.11 asks
            // for 2, but a peak of 0.5 allows only 1.7.
            double gain = Math.Min(SpeechLoudness / Wave.Loudness(spoken), HighestPeak / Wave.Peak(spoken));
            return new Soundtrack(Array.ConvertAll(spoken, sample => (float)(sample * gain)));
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>A struck bar, so many steps up a pentatonic scale.</summary>
    public static Soundtrack Chime(int step)
    {
        int[] semitones = [0, 2, 4, 7, 9];
        // The quotient gives the octave, the remainder the note. Step 7 is one octave and 4
        // semitones above 392 Hz, about 988 Hz. A negative step would index outside the scale.
        var turnsPerSecond = 2 * MathF.PI * 392 * MathF.Pow(2, step / 5 + semitones[step % 5] / 12f);
        var chime = Silence(1);
        for (var i = 0; i < Rate; i++)
        {
            var time = (float)i / Rate;
            // Full after 1/150 second, then fading to about a thousandth by the end, which avoids
            // a click at either side.
            var envelope = MathF.Min(1, time * 150) * MathF.Exp(-7 * time);
            chime._samples[i] =
                ChimeLevel
                * envelope
                * (MathF.Sin(turnsPerSecond * time) + 0.2f * MathF.Sin(3 * turnsPerSecond * time));
        }
        return chime;
    }

    public void Mix(Soundtrack sound, float atSeconds)
    {
        var start = (int)(atSeconds * Rate);
        // Sound that runs past the end of this track is dropped; its length never changes.
        for (var i = 0; i < sound._samples.Length && start + i < _samples.Length; i++)
        {
            _samples[start + i] += sound._samples[i];
        }
    }

    /// <summary>
    /// A span reaching past the end gives a shorter track, without padding.
    /// </summary>
    public Soundtrack Part(int fromSeconds, int seconds) =>
        new([.. _samples.Skip(fromSeconds * Rate).Take(seconds * Rate)]);

    public byte[] ToOgg() =>
        OutsideProgram.Run(
            "ffmpeg",
            $"-v error {RawFormat} -i - -c:a libvorbis -q:a 2 {OutsideProgram.Repeatable} -f ogg -".Split(' '),
            input => input.Write(Bytes)
        );
}
