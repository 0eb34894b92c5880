/*
 * Checks the reading of Ogg files: a good one must play at the right pitch and length, and a
 * damaged one must give null. The sample file is encoded by ffmpeg when the class is first used,
 * so that program must be on the path for any of these tests to run.
 */
using System.Diagnostics;

namespace Marrowvale.Engine.Tests.Audio;

public sealed class OggTests
{
    private static readonly byte[] Tone = Encode("sine=frequency=330:duration=1.5:sample_rate=22050");

    [Fact]
    public void A_stereo_file_plays_at_its_own_pitch_for_its_own_length()
    {
        using var world = new TestWorld();
        var speakers = new Loudspeakers(world);
        SoundClip clip = SoundClip.FromOgg("tone", Tone)!;
        Assert.Equal(1.5, clip.Length, 0.02);
        new Node("Source").Add<SoundSource>().PlayOnce(Loudspeakers.Made(clip));
        Assert.Equal(330, Loudspeakers.PitchOf(speakers.Record(1.4f).Left[4800..]), 2.0);
    }

    [Fact]
    public void A_cut_or_garbled_file_gives_no_clip()
    {
        Assert.Null(SoundClip.FromOgg("page", "<html>Not found, and sorry about that.</html>"u8.ToArray()));
        // A step of 97 bytes spreads the damage over headers and sound data; a cut at 0 tries an
        // empty file. Ogg pages carry checksums, so even one flipped bit can be noticed.
        for (int at = 0; at < Tone.Length; at += 97)
        {
            // The spread makes a copy, which leaves the shared Tone intact.
            byte[] garbled = [.. Tone];
            garbled[at] ^= 0x10;
            Assert.Null(SoundClip.FromOgg("garbled", garbled));
            Assert.Null(SoundClip.FromOgg("cut", Tone[..at]));
        }
    }

    private static byte[] Encode(string signal)
    {
        string arguments = $"-nostdin -v error -f lavfi -i {signal} -ac 2 -c:a libvorbis -f ogg -";
        using var ffmpeg = Process.Start(new ProcessStartInfo("ffmpeg", arguments) { RedirectStandardOutput = true })!;
        using var bytes = new MemoryStream();
        // CopyTo returns when ffmpeg closes its output, so the file is complete by then.
        ffmpeg.StandardOutput.BaseStream.CopyTo(bytes);
        return bytes.ToArray();
    }
}
