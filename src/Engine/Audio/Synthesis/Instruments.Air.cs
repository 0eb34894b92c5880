/*
 * Makes airy and scratchy sounds by filtering. Air sends noise through a band filter that follows
 * the glide, and Hiss, Puff and Whoosh vary its attack, focus and shape; Crackle and Bubbles
 * scatter one short grain over a longer time. Creak instead knocks on two resonant filters. Air
 * and Creak both go through Played, which evens out loudness, so levels inside their loops matter
 * only against each other.
 */
namespace Marrowvale.Engine.Audio.Synthesis;

public static partial class Instruments
{
    /// <summary>Steady breath, steam or wind around a frequency; more focus makes it whistle.</summary>
    public static Recipe Hiss(Glide hz, double seconds, double focus = 1) => Air(hz, seconds, focus, 0.02);

    /// <summary>Air that swells and passes.</summary>
    public static Recipe Whoosh(Glide hz, double seconds, double focus = 1.6) =>
        Hiss(hz, seconds, focus).Shaped([0, 0.6, 1, 0.6, 0.2, 0]) * 1.2;

    /// <summary>Air that starts at once and dies away.</summary>
    public static Recipe Puff(Glide hz, double seconds, double focus = 0.9) =>
        Air(hz, seconds, focus, 0.003).Fading() * 1.6;

    /// <summary>Sparks, twigs and paper.</summary>
    public static Recipe Crackle(double hz, double seconds, double perSecond = 30) =>
        Puff(hz, 0.016, 2).Scattered(seconds, perSecond, 0.7) * 0.8;

    public static Recipe Bubbles(double hz, double seconds, double perSecond = 16) =>
        Bubble(hz).Scattered(seconds, perSecond, 0.7);

    /// <summary>Wood or rope that sticks and slips so many times a second, in a body that rings at a pitch.</summary>
    public static Recipe Creak(Glide slips, double seconds, double hz = 600) =>
        Played(
            seconds,
            0.03,
            0.06,
            (samples, noise) =>
            {
                var body = new Filter(hz, 9);
                var overtone = new Filter(hz * 2.3, 12);
                double untilSlip = 0;
                float push = 0;
                for (int i = 0; i < samples.Length; i++)
                {
                    // A push falls to about a fifth in ten samples, which makes each slip a short
                    // knock.
                    push *= 0.85f;
                    if (--untilSlip <= 0)
                    {
                        // Adding to the remainder, not replacing it, carries the fraction of a
                        // sample into the next wait, so the rate of slips does not drift.
                        untilSlip += Wave.Rate / slips.At((double)i / samples.Length) * noise.Between(0.94, 1.06);
                        push = (float)noise.Between(0.6, 1);
                    }
                    body.Feed(push);
                    overtone.Feed(push);
                    samples[i] = body.Band + overtone.Band * 0.8f;
                }
            }
        );

    private static Recipe Air(Glide hz, double seconds, double focus, double attack) =>
        Played(
            seconds,
            attack,
            0.04,
            (samples, noise) =>
            {
                var band = new Filter();
                var top = new Filter();
                for (int i = 0; i < samples.Length; i++)
                {
                    // The filters start out untuned, so the pass at sample 0 has to come before
                    // the first Feed.
                    if (i % (ControlStride * 4) == 0)
                    {
                        double centre = hz.At((double)i / samples.Length);
                        band.Tune(centre, focus);
                        // The low-pass sits above the band and moves with it: a centre of 1000
                        // gives 2200, but 3000 would give 6600 and is held at 5500.
                        top.Tune(Math.Min(centre * 2.2, Ceiling), Filter.Flat);
                    }
                    band.Feed(noise.Next());
                    top.Feed(band.Band);
                    samples[i] = top.Low;
                }
            }
        );
}
