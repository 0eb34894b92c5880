/*
 * Makes the game's sounds from their recipes and measures the samples, without playing the game.
 * The first tests compare the sound tables, the bands and the girl's voice with the clips that
 * exist. FaultsOf then gathers the loudness, length, shrillness and clicks of one sound as text,
 * and the test over all sounds joins these into a single message. Another test feeds bad samples
 * to the same measures, to prove that they can fail.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Tests;
using static Marrowvale.Game.Scene.CastleSounds;

namespace Marrowvale.Playthroughs.Things.Sounds;

public sealed class RecipeTests
{
    [Fact]
    public void Every_name_of_the_tables_has_a_clip_but_those_that_mean_silence()
    {
        var asset = GameSounds.Asset();
        List<string> names = [.. SoundTables.Fields.Select(SoundTables.NameIn)];
        // These three must have no clip, and no other name may lack one; sorting frees the
        // comparison from the order of the tables.
        Assert.Equal(["C_Null", "D_Null", "P_Null"], names.Where(name => asset.GetCustomSound(name) == null).Order());
        Assert.All(
            names.Where(name => name.Contains("Loop") || name.Contains("Music")),
            name => Assert.True(asset.GetCustomSound(name)!.Recipe!.Loops)
        );
    }

    [Theory]
    [InlineData(
        Floor2.Fleita,
        Floor2.Dudmaisis,
        Floor2.Ksilofonas,
        Floor2.Liutna1,
        Floor2.Liutna2,
        Floor2.Skrabalas,
        Floor2.Tamburinas,
        Floor2.Viola
    )]
    [InlineData(Floor1.PiemensDudele, Floor2.CobraFlute)]
    [InlineData(
        RockBand.LoopBass,
        RockBand.LoopBongos,
        RockBand.LoopDrums,
        RockBand.LoopGuitar1,
        RockBand.LoopGuitar2,
        RockBand.LoopKeys
    )]
    public void The_parts_of_a_band_stay_in_step_for_ever(params string[] parts)
    {
        var asset = GameSounds.Asset();
        // Parts that loop side by side stay together only if they have the same number of samples.
        // One sample more would put a part further behind with each round.
        Assert.Single(parts.Select(part => asset.GetCustomSound(part)!.Recipe!.Make().Length).Distinct());
    }

    [Fact]
    public void A_voice_is_silent_only_for_the_silent_expressions()
    {
        var clips = Voice.Girl.Clips();
        Assert.Equal(Voice.ExpressionCount, clips.Length);
        // Index pairs each list of takes with its number, and just the expressions 0, 11 and 12
        // may have an empty list.
        Assert.Equal([0, 11, 12], clips.Index().Where(takes => takes.Item.Count == 0).Select(takes => takes.Index));
    }

    [Fact]
    public void All_sounds_are_evenly_loud_gentle_and_free_of_clicks()
    {
        var faults = AllSounds
            .List()
            .AsParallel()
            .WithDegreeOfParallelism(4)
            .SelectMany(sound => FaultsOf(sound.Recipe).Select(fault => $"{sound.Name} {fault}"))
            .ToList();
        // The parallel query yields faults in no fixed order, so they are sorted to keep the
        // message the same from run to run.
        Assert.True(faults.Count == 0, string.Join('\n', faults.Order()));
    }

    [Fact]
    public void The_measures_notice_a_badly_cut_loop_and_a_shrill_tone()
    {
        // A piece cut from the middle of a loop neither joins up with itself nor fades out, so
        // both click measures must respond.
        float[] cut = GameSounds.Ocean.Recipe!.Make()[1000..50000];
        Assert.True(HasSeam(cut));
        Assert.True(HasHardEnd(cut));
        // A step of 2 radians per sample is a tone at about 0.32 of the sample rate, so nearly all
        // its energy must count as high.
        Assert.True(ShareAbove(6000, [.. cut.Select((_, i) => MathF.Sin(i * 2))]) > 0.99);
    }

    private static IEnumerable<string> FaultsOf(Recipe recipe)
    {
        float[] samples = recipe.Make();
        double decibels = 20 * Math.Log10(Wave.Loudness(samples) / Mastering.LoudnessFor(recipe.Quietness));
        // Written as a negated comparison so that NaN counts as a fault too. Silence gives minus
        // infinity and is caught as well. 2 dB allows a factor of about 1.26 either way.
        if (!(Math.Abs(decibels) < 2))
        {
            yield return $"is {decibels:0.0} dB off its loudness";
        }
        if (samples.Length != Wave.Count(recipe.Length))
        {
            yield return "is not as long as it said";
        }
        if (ShareAbove(6000, samples) is > 0.005 and double shrill)
        {
            yield return $"has {shrill:P1} of its energy above 6 kHz";
        }
        // A loop runs from its end into its start, so the join is what counts; other sounds must
        // begin and end near zero.
        if (recipe.Loops ? HasSeam(samples) : HasHardEnd(samples))
        {
            yield return "clicks at its ends";
        }
    }

    /// <summary>
    /// Looks at the first 4 and last 24 samples, which may reach 2 percent of the sound's own peak.
    /// It needs at least 24 samples.
    /// </summary>
    private static bool HasHardEnd(float[] samples) =>
        Math.Max(Wave.Peak(samples.AsSpan(..4)), Wave.Peak(samples.AsSpan(^24..))) > 0.02 * Wave.Peak(samples);

    // A break in the wave spreads over all frequencies, also where a finished sound has next to nothing.
    private static bool HasSeam(float[] samples)
    {
        // Puts the end before the beginning, as they are heard in a loop, so the join falls in the
        // middle of the window. Bins below 10500 Hz are skipped, since the sound itself lives
        // there.
        float[] seam = [.. samples[^(Spectrum.Size / 2)..], .. samples[..(Spectrum.Size / 2)]];
        return Spectrum.Around(seam, Spectrum.Size / 2).Skip((int)(10500 / Spectrum.HzPerBin)).Sum() > 1e-10;
    }

    /// <summary>
    /// Takes spectra at 12 evenly spaced moments and divides the sum above the limit by the whole
    /// sum. Loud moments weigh more than quiet ones this way, and pure silence gives NaN.
    /// </summary>
    private static double ShareAbove(double hz, float[] samples)
    {
        const int Moments = 12;
        var spectra = Enumerable
            .Range(0, Moments)
            .Select(i => Spectrum.Around(samples, samples.Length / Moments * i))
            .ToList();
        return spectra.Sum(bins => bins.Skip((int)(hz / Spectrum.HzPerBin)).Sum()) / spectra.Sum(bins => bins.Sum());
    }
}
