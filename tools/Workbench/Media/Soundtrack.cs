using System.Runtime.InteropServices;
using System.Text;

namespace Marrowvale.Workbench.Media;

/// <summary>Mono sound at the speech synthesiser's rate, into which words and chimes are mixed.</summary>
internal sealed class Soundtrack(float[] samples)
{
    /// <summary>How ffmpeg must read <see cref="Bytes"/>.</summary>
    public const string RawFormat = "-f f32le -ar 22050 -ac 1";

    private const int Rate = 22050;
    private const int WaveHeaderBytes = 44;
    private const float SpeechPeak = 0.7f;
    private const float ChimeLevel = 0.16f;

    private readonly float[] _samples = samples;

    public byte[] Bytes => MemoryMarshal.AsBytes(_samples.AsSpan()).ToArray();

    public static Soundtrack Silence(int seconds) => new(new float[seconds * Rate]);

    /// <summary>In a light voice, slowly enough for a small child.</summary>
    public static Soundtrack Spoken(string words, string language)
    {
        var wave = OutsideProgram.Run(
            "espeak-ng",
            ["-v", $"{language}+f3", "-s", "140", "-p", "60", "-b", "1", "--stdin", "--stdout"],
            input => input.Write(Encoding.UTF8.GetBytes(words + "\n"))
        );
        var spoken = MemoryMarshal.Cast<byte, short>(wave.AsSpan(WaveHeaderBytes)).ToArray();
        var peak = spoken.Max(sample => Math.Abs((int)sample));
        return new Soundtrack(Array.ConvertAll(spoken, sample => sample * SpeechPeak / peak));
    }

    /// <summary>A struck bar, so many steps up a pentatonic scale.</summary>
    public static Soundtrack Chime(int step)
    {
        int[] semitones = [0, 2, 4, 7, 9];
        var turnsPerSecond = 2 * MathF.PI * 392 * MathF.Pow(2, step / 5 + semitones[step % 5] / 12f);
        var chime = Silence(1);
        for (var i = 0; i < Rate; i++)
        {
            var time = (float)i / Rate;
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
        for (var i = 0; i < sound._samples.Length && start + i < _samples.Length; i++)
        {
            _samples[start + i] += sound._samples[i];
        }
    }

    public Soundtrack Part(int fromSeconds, int seconds) =>
        new([.. _samples.Skip(fromSeconds * Rate).Take(seconds * Rate)]);

    public byte[] ToOgg() =>
        OutsideProgram.Run(
            "ffmpeg",
            $"-v error {RawFormat} -i - -af lowpass=5500 -c:a libvorbis -q:a 0 {OutsideProgram.Repeatable} -f ogg -".Split(
                ' '
            ),
            input => input.Write(Bytes)
        );
}
