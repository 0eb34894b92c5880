using System.Runtime.InteropServices;
using Marrowvale.Desktop.Tests.Window;

namespace Marrowvale.Desktop.Tests.Sound;

public sealed class SoundDeviceTests(VirtualDisplay display) : IClassFixture<VirtualDisplay>
{
    [Fact]
    public void A_sound_of_the_real_game_reaches_the_device_at_its_pitch_and_on_its_side()
    {
        string recording = Path.GetTempFileName();
        try
        {
            using var game = RunningGame.Showing<ToneOnTheRight>(
                display,
                start =>
                {
                    // This driver writes to a file what it would have played.
                    start.Environment["SDL_AUDIO_DRIVER"] = "disk";
                    start.Environment["SDL_AUDIO_DISK_OUTPUT_FILE"] = recording;
                    start.Environment["SDL_AUDIO_FORMAT"] = "F32LE";
                    start.Environment["SDL_AUDIO_FREQUENCY"] = "48000";
                }
            );
            RealTime.Until(() => Heard(recording).Length > Mixer.Rate);
            Assert.Equal(0, game.Close().ExitCode);

            float[][] frames = Heard(recording)[..Mixer.Rate];
            Assert.All(frames, frame => Assert.Equal(0, frame[0]));
            int cycles = frames.Zip(frames.Skip(1)).Count(pair => pair.First[1] < 0 && pair.Second[1] >= 0);
            Assert.InRange(cycles, ToneOnTheRight.Hz - 2, ToneOnTheRight.Hz + 2);
        }
        finally
        {
            File.Delete(recording);
        }
    }

    /// <summary>Left and right samples, from the first that is not silent.</summary>
    private static float[][] Heard(string recording)
    {
        using var file = new FileStream(recording, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return [.. MemoryMarshal.Cast<byte, float>(bytes).ToArray().Chunk(2).SkipWhile(frame => frame[^1] == 0)];
    }
}
