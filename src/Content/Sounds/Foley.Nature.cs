/*
 * Makes weather, fire, water and earth mostly from hiss, with crackles, bubbles or scattered
 * grains laid over it. Small sounds serve as parts of larger ones: Fire goes into Roar, Splash
 * into FishJump and Rumble into Boiling, so a change to one is heard in the others. Methods that
 * take seconds pass the same length to their layers, which keeps the layers ending together.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

// Earth, air, fire and water.
internal static partial class Foley
{
    public static Recipe Rumble(double seconds) => Hiss(150, seconds, 1.1);

    public static Recipe Gravel(double seconds) => Stone(560, 0.05).Scattered(seconds, 42, 0.9) * 0.8;

    public static Recipe Rustle(double seconds, double hz = 2200) =>
        Crackle(hz, seconds, 130) + Hiss(hz * 0.8, seconds) * 0.35;

    /// <summary>
    /// The glide steers only the whoosh; the rustle keeps its default of 2200 and has a shape of
    /// its own that ends in silence.
    /// </summary>
    public static Recipe Leaves(Glide hz) => Whoosh(hz, 0.45) * 0.6 + Rustle(0.42).Shaped([0.4, 1, 0.6, 0]);

    /// <summary>
    /// The glide begins and ends at 420, so the pitch does not jump where a loop starts over.
    /// </summary>
    public static Recipe Wind(double seconds) =>
        Hiss([420, 640, 480, 760, 520, 420], seconds, 4) + Hiss(300, seconds, 0.8) * 0.5;

    public static Recipe Spray(double seconds) => Hiss([2300, 2800], seconds, 1.3).Shaped([1, 0.9, 0.5, 0]);

    public static Recipe Thunder() =>
        (Puff([600, 180, 120], 2.6).Flutter([13, 4], 0.55) * 1.5 + Crackle(700, 0.5, 40).Fading()).InRoom(1);

    /// <summary>
    /// Pitch moves the low hiss and the main crackle, but the faint crackle at 2500 stays put.
    /// </summary>
    public static Recipe Fire(double seconds, double pitch = 1) =>
        Hiss(260 * pitch, seconds, 0.8).Flutter(3, 0.25) * 0.6
        + Crackle(1500 * pitch, seconds, 13)
        + Crackle(2500, seconds, 40) * 0.25;

    public static Recipe Ignite(double seconds, double pitch = 1) =>
        Whoosh([220 * pitch, 750 * pitch, 380 * pitch], seconds, 1) + Crackle(1800, seconds, 22).Fading() * 0.6;

    /// <summary>A jet of flame.</summary>
    public static Recipe Roar(double seconds) =>
        (Hiss([350, 800, 600, 400], seconds, 0.7).Flutter(14, 0.3) + Fire(seconds) * 0.7).Shaped([0.3, 1, 1, 0.7, 0]);

    public static Recipe Sizzle(double seconds) => Crackle(2600, seconds, 150) + Hiss(2400, seconds) * 0.45;

    public static Recipe Water(double seconds, double pitch = 1) =>
        Bubble(760 * pitch, 0.05).Scattered(seconds, 75, 1) * 0.7 + Hiss(1300 * pitch, seconds, 0.7) * 0.45;

    public static Recipe Boiling(double seconds, double hz) => Bubbles(hz, seconds, 20) + Rumble(seconds) * 0.3;

    public static Recipe Rain(double seconds) =>
        Hiss(2000, seconds, 0.7) * 0.7 + Bubble(1500, 0.025).Scattered(seconds, 45, 0.7) * 0.45;

    public static Recipe Lapping(double seconds) =>
        Hiss(620, seconds, 0.7).Flutter(0.5, 0.7) + Bubbles(430, seconds, 6) * 0.4;

    /// <summary>A size of 1 is a toy falling into a tub.</summary>
    public static Recipe Splash(double size) =>
        Bubble(300 / size, 0.13)
        + Puff([1900, 1300, 800], 0.45 * size, 0.7)
        + Bubbles(850 / size, 0.45 * size, 32).Fading().After(0.06) * 0.8;

    /// <summary>
    /// Size makes the sound lower and longer at once. At 2 the first bubble drops to 165, and the
    /// splash has its bubble at 150 and a puff of 0.9. Size is a divisor, so it must be above zero.
    /// </summary>
    public static Recipe FishJump(double size) => Bubble(330 / size).Then(Splash(size), 0.12);

    /// <summary>
    /// The factor 2.5 lifts the whole glide, so the hiss follows the whistle's movement at a fixed
    /// distance above it.
    /// </summary>
    public static Recipe Squelch(Glide hz, double seconds) =>
        Hiss(hz * 2.5, seconds, 7).Flutter(34, 0.7) + Whistle(hz, seconds, 0.12, 23) * 0.6;

    public static Recipe Blob(double hz) => Bubble(hz, 0.14) + Squelch([hz * 1.5, hz], 0.12) * 0.4;

    /// <summary>
    /// The whistle climbs an octave and arrives at hz, the pitch that the marimba then strikes. The
    /// brackets keep 0.6 on the whistle alone.
    /// </summary>
    public static Recipe Sprout(double hz) =>
        (Whistle([hz / 2, hz], 0.14) * 0.6).Then(Marimba(hz) + Pop(hz) * 0.5, -0.03);
}
