/*
 * Builds the quiet loops and far-off calls for each setting when the class is first initialised.
 * Loops go through Bed, which asks Recipe.Seamless for a recipe of the given length and lowers it;
 * Ocean goes through Steady instead, so Bed's lowering does not touch it. Calls go through
 * Distant, which returns one finished variant per argument. Surf feeds both Ocean and Shore, so a
 * change to it alters both.
 */
using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.Foley;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Sounds;

/// <summary>The faint beds of sound under each place, and the calls that are heard there now and then.</summary>
[ProcessWide]
internal static class AmbienceRecipes
{
    // Each of these periods is a whole number of waves or gusts.
    public static readonly Recipe Ocean = Steady(12, Surf);
    public static readonly Recipe Shore = Bed(12, t => Surf(t) + Lapping(t) * 0.3);
    public static readonly Recipe Meadow = Bed(10, t => Wind(t) * 0.6 + Rustle(t, 1800).Flutter(0.2, 0.8) * 0.4);
    /// <summary>
    /// The Hiss list starts and ends on 900, so the sweep meets itself where the loop joins.
    /// </summary>
    public static readonly Recipe HighWind = Bed(
        10,
        t => Wind(t).Flutter(0.2, 0.5) + Hiss([900, 1300, 800, 900], t, 9) * 0.2
    );
    public static readonly Recipe Cave = Bed(10, t => Rumble(t) * 0.3 + Bubbles(900, t, 0.9).InRoom(1.5, 0.8));
    public static readonly Recipe Night = Bed(10, t => Wind(t) * 0.6 + Cricket().Scattered(t, 0.5, 0.08) * 0.3);
    public static readonly Recipe Hearth = Bed(8, t => Fire(t, 0.8));
    public static readonly Recipe Trickle = Bed(8, t => Water(t, 0.85));

    public static readonly Recipe[] Birds = Distant(
        Cheep().Times(3, 0.14),
        Whistle([2200, 2900, 2000], 0.2).Then(Whistle([2500, 2100], 0.3), 0.08),
        Whistle([2600, 2200], 0.6, 0.08, 17)
    );

    public static readonly Recipe[] Gulls = Distant(Gull(), Gull().Pitched(0.85));
    public static readonly Recipe[] Owls = Distant(Hoot(), Croak(), Cricket());
    public static readonly Recipe[] Miners = Distant(Chisel(1).Times(3, 0.5), Gravel(0.6).Fading(), Bubble(950));
    public static readonly Recipe[] Rigging = Distant(Creak([25, 45, 30], 0.8, 420), Wings(1, 5).Fading(), Gull());
    public static readonly Recipe[] Sleighs = Distant(SleighBells().Times(6, 0.2).Fading(), Glass(1760, 0.9));

    /// <summary>
    /// Both gust rates have to fit the caller's period: over 12 seconds, 1/6 gives 2 waves and 1/4
    /// gives 3. The divisors are written as doubles because 1 / 6 in integers would be 0.
    /// </summary>
    private static Recipe Surf(double seconds) =>
        Hiss(420, seconds, 0.6).Flutter(1 / 6.0, 0.7)
        + Hiss(1500, seconds, 0.6).Flutter(1 / 6.0, 0.9).Flutter(1 / 4.0, 0.5) * 0.6;

    private static Recipe Bed(double seconds, Func<double, Recipe> sound) =>
        Recipe.Seamless(seconds, sound).Quieter(19);

    /// <summary>
    /// The spread runs the Select at once and keeps the argument order. Room and lowering go on
    /// each finished call, so a repeated one such as the three cheeps is treated as a whole.
    /// </summary>
    private static Recipe[] Distant(params Recipe[] calls) =>
        [.. calls.Select(call => call.InRoom(0.9, 0.4).Quieter(14))];
}
