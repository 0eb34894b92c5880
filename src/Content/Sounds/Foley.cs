/*
 * Makes the noises of things and machines, from clicks and slams to motors, and holds the two ways
 * of making a loop. Steady is for continuous sounds and asks a function for a recipe of the length
 * it needs; Cycle repeats strokes that are already made. Both lower the result by the same
 * LoopQuietness. The small hits, such as Click, Pop, Slam and Gravel, are reused by other methods
 * and by the music, so a change to one spreads.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The small noises that many recipes are put together from. This file has those of things and machines.</summary>
internal static partial class Foley
{
    /// <summary>Loops go on and on, so they lie this many decibels under single sounds.</summary>
    private const double LoopQuietness = 5;

    /// <summary>A loop of something continuous, made for as many seconds as it is told.</summary>
    public static Recipe Steady(double seconds, Func<double, Recipe> sound) =>
        Recipe.Seamless(seconds, sound).Quieter(LoopQuietness);

    /// <summary>A loop of separate strokes.</summary>
    public static Recipe Cycle(double seconds, Recipe strokes) => strokes.Looped(seconds).Quieter(LoopQuietness);

    /// <summary>
    /// Also used for the attack of Kick and for the ticking in some tunes, so a new length or
    /// timbre changes those too.
    /// </summary>
    public static Recipe Click(double hz) => Wood(hz, 0.05);

    public static Recipe Thud(double hz) => Drum(hz, 0.17);

    public static Recipe Pop(double hz) => Bubble(hz, 0.07) + Puff(hz * 3, 0.03) * 0.3;

    public static Recipe Squeak(Glide hz, double seconds) => Whistle(hz, seconds, 0.02, 28) + Reed(hz, seconds) * 0.25;

    /// <summary>
    /// Muffled follows the pitch at five times hz, so a high boing keeps as many of its overtones
    /// as a low one.
    /// </summary>
    public static Recipe Boing(double hz, double seconds) =>
        Buzz([hz * 0.7, hz * 1.3, hz * 1.55, hz * 1.7], seconds, 0.13, 17).Muffled(hz * 5).Fading() * 1.6;

    /// <summary>A hit, and two smaller ones as the thing settles.</summary>
    public static Recipe Bouncing(Recipe hit, double gap = 0.11) =>
        hit + hit.After(gap) * 0.4 + hit.After(gap * 1.6) * 0.15;

    /// <summary>
    /// Only the wood bounces; the drum sounds once. With a gap of 0.07 the echoes fall at 0.07 and
    /// 0.112, at 0.4 and 0.15 of the first hit.
    /// </summary>
    public static Recipe Slam(double hz) => Drum(hz, 0.3) + Bouncing(Wood(hz * 1.9, 0.2), 0.07);

    public static Recipe Crash(double hz) => Drum(hz, 0.35) + Stone(hz * 2, 0.16) + Gravel(0.45).Fading() * 0.7;

    public static Recipe Boom(double seconds) =>
        (Drum(90, seconds * 0.6) + Puff([700, 220, 130], seconds, 0.7)).InRoom(0.6);

    public static Recipe Scrape(double seconds, double hz) =>
        Hiss([hz * 0.85, hz * 1.15], seconds, 1.8).Flutter(47, 0.5) + Crackle(hz * 1.3, seconds, 70) * 0.4;

    public static Recipe Scrubbing(double seconds, double hz, double strokesPerSecond) =>
        Hiss(hz, seconds, 1.4).Flutter(strokesPerSecond, 0.95)
        + Hiss(hz * 0.6, seconds, 2).Flutter(strokesPerSecond * 2, 0.9) * 0.4;

    /// <summary>
    /// The closing knock takes its pitch from the end of the glide, so a slide that ends at 1000 is
    /// stopped by wood at 700.
    /// </summary>
    public static Recipe Sliding(Glide hz, double seconds) =>
        (Hiss(hz, seconds, 2.5).Flutter(31, 0.5) * 0.8).Then(Wood(hz.At(1) * 0.7), -0.03);

    public static Recipe Opening(double hz) => Click(hz * 1.4).Then(Creak([35, 95, 130, 90], 0.5, hz) * 0.8);

    /// <summary>
    /// Slam gets a quarter of hz because it expects the pitch of a drum: 400 gives a drum at 100
    /// and wood at 190 under a creak at 400.
    /// </summary>
    public static Recipe Closing(double hz) => (Creak([110, 45], 0.22, hz) * 0.6).Then(Slam(hz / 4), -0.03);

    /// <summary>
    /// Two teeth of slightly different pitch make one unit, which is repeated every 2 / perSecond.
    /// At 16 per second for 1 second that is 8 pairs, 0.125 apart. The count is rounded up, so the
    /// last tooth may fall after the time asked for: 0.5 seconds at 5 gives 2 pairs, with teeth at
    /// 0, 0.2, 0.4 and 0.6. perSecond must be above zero, as it divides.
    /// </summary>
    public static Recipe Ratchet(double seconds, double perSecond, double hz) =>
        (Wood(hz, 0.07) + Wood(hz * 0.84, 0.07).After(1 / perSecond) * 0.7).Times(
            (int)Math.Ceiling(seconds * perSecond / 2),
            2 / perSecond
        );

    public static Recipe Links(double seconds) => Metal(1150, 0.1).Scattered(seconds, 30, 0.5) * 0.8;

    public static Recipe Coins(double seconds) => Metal(1850, 0.25).Scattered(seconds, 32, 0.3) * 0.7;

    public static Recipe Shake() => Puff(2700, 0.08, 1.5) + Crackle(2500, 0.04, 120) * 0.5;

    public static Recipe Chisel(double pitch) =>
        Metal(1250 * pitch, 0.2) + Stone(420 * pitch) + Gravel(0.2).Fading() * 0.4;

    public static Recipe Fling(double hz) => Boing(hz, 0.4) + Wood(hz * 2) + Whoosh([600, 1900], 0.4) * 0.7;

    /// <summary>The falling whistle of something thrown far.</summary>
    public static Recipe Flight(double hz, double seconds) =>
        Whistle([hz, hz * 0.85, hz * 0.5], seconds).Shaped([0.3, 1, 0.8, 0.2]) * 0.6 + Whoosh([hz, hz * 0.4], seconds);

    /// <summary>
    /// Muffled dulls the buzz only, and the hiss keeps its brightness. Flutter comes after the sum
    /// so that both layers throb together.
    /// </summary>
    public static Recipe Motor(Glide hz, double seconds, Glide beatsPerSecond) =>
        (Buzz(hz, seconds).Muffled(1300) + Hiss(hz * 6, seconds) * 0.35).Flutter(beatsPerSecond, 0.7) * 1.3;

    public static Recipe Servo(Glide hz, double seconds) => Buzz(hz, seconds, 0.01, 30).Muffled(1700);

    public static Recipe Jet(double seconds, double hz) =>
        Hiss(hz, seconds, 0.7).Flutter(19, 0.25) + Rumble(seconds) * 0.8 + Whistle(hz, seconds, 0.01, 3) * 0.08;

    public static Recipe Zap(Glide hz, double seconds) =>
        Buzz(hz, seconds, 0.18, 37).Flutter(23, 0.6) + Crackle(2300, seconds, 55) * 0.6;

    /// <summary>
    /// The hiss flutters at 8, once for each pair of teeth in a ratchet of 16 per second. Change
    /// the two rates together to keep them in step.
    /// </summary>
    public static Recipe Spinning(double seconds) =>
        (Ratchet(seconds, 16, 560) + Hiss([500, 900, 900, 500], seconds, 4).Flutter(8, 0.5)).Shaped([0.5, 1, 1, 1, 0]);

    /// <summary>
    /// The first voice slides up from just below the note, and the second stands a major third
    /// above it, as 1.26 is about four semitones.
    /// </summary>
    public static Recipe Toot(double hz, double seconds) =>
        Flute([hz * 0.94, hz, hz, hz], seconds) + Flute(hz * 1.26, seconds) * 0.7 + Hiss(2000, seconds) * 0.3;
}
