/*
 * Renders tunes to samples and measures their pitch, and records which pitches a chord backing
 * asks its instrument for.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Tests.Audio;

public sealed class TuneTests
{
    private static readonly Score TwoBars = new(0.5, 4, "C Am");

    [Fact]
    public void A_tune_sounds_its_notes_holds_and_rests()
    {
        float[] samples = Tune.Play("A- . a | F#, c'", 0.5, (hz, seconds) => Instruments.Whistle(hz, seconds)).Make();
        // The dash holds A for a second step and the dot is a rest, so six steps of half a second
        // give three seconds of samples.
        double[] expected = [440, 440, 0, 880, 185, 1046.5];
        Assert.Equal(expected.Length * Wave.Rate / 2, samples.Length);
        foreach (var (step, hz) in samples.Chunk(Wave.Rate / 2).Zip(expected))
        {
            // A nearly silent step counts as 0, since a rest has no pitch to measure; the
            // tolerance is 4 Hz.
            Assert.Equal(hz, Wave.Peak(step) < 0.01 ? 0 : Loudspeakers.PitchOf(step, Wave.Rate), 4.0);
        }
    }

    [Fact]
    public void A_backing_follows_the_chords_in_the_key_of_the_score()
    {
        var pitches = new List<double>();
        (TwoBars with { Key = 2 }).Backing(
            "1.3.",
            (hz, seconds) =>
            {
                pitches.Add(Math.Round(hz));
                return Instruments.Whistle(hz, seconds);
            }
        );
        // Key 2 lifts C to D (294, third 370) and Am to B minor (247), whose third is D again and
        // is not asked for twice.
        Assert.Equal([294, 370, 247], pitches);
    }

    /// <summary>
    /// The score wants two bars of four steps, so a bar of three, a missing bar and the unknown
    /// note H must fail.
    /// </summary>
    [Theory]
    [InlineData("CDEF|GAB")]
    [InlineData("CDEF")]
    [InlineData("CDEF|GAHc")]
    public void A_melody_that_does_not_fit_its_score_is_refused(string notes) =>
        Assert.Throws<FormatException>(() => TwoBars.Melody(notes, Instruments.Marimba));
}
