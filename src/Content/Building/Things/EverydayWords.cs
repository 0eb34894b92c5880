using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Building;

/// <summary>Short words for what many toys and props have in common.</summary>
internal static class EverydayWords
{
    private const float Small = 0.8f;

    /// <summary>The toy goes into holders, the tray and a hand.</summary>
    public static Toy Pocketable(this Toy toy) => toy.Snaps().FitsTray().OnPalm();

    /// <summary>Food that is ready to eat.</summary>
    public static Toy Dish(this Toy toy, string crumbs, FoodType kind = FoodType.CoockedComplexFood) =>
        toy.Edible(Rgba.Hex(crumbs), kind).Pocketable();

    /// <summary>Each touch switches its hidden part "Lit" on or off.</summary>
    public static T LightsUp<T>(this T thing, bool startsOn = false)
        where T : Thing =>
        thing.Toggles(
            new MotionClip("Light", 0.2f).Show("Lit", from: 0.4).Scale("Lit", 0.9, 1.05, 1),
            CastleSounds.CandleOn,
            CastleSounds.CandleOff,
            startsOn
        );

    /// <summary>Each touch plays the clip from its start, with a sound.</summary>
    public static T Answers<T>(this T thing, MotionClip clip, SoundType sound)
        where T : Thing => thing.SoundsOnTouch(sound).Stirs(clip);

    /// <inheritdoc cref="Answers{T}(T, MotionClip, SoundType)"/>
    public static T Answers<T>(this T thing, MotionClip clip, SoundClip call)
        where T : Thing => thing.Touchable().With(it => it.Add(() => new CallOnTouch { Clip = call })).Stirs(clip);

    /// <summary>A touch makes all of it jolt, with what it holds.</summary>
    public static T Jolts<T>(this T thing, SoundType sound)
        where T : Thing
    {
        // A low thing jolts by more, since a tenth of its height could not be seen.
        var size = thing.Art.Bounds.Size;
        var by = Math.Clamp(0.15 / size.Y, 0.1, 0.18);
        var jolt = new MotionClip("Jolt", 0.9f).Squash("", 1, 1 - by, 1 + by / 2, 1 - by / 3, 1);

        // A thing as small as a hook also wobbles, since its jolt could not be seen at all.
        return thing.Answers(Math.Max(size.X, size.Y) < Small ? jolt.Wobble("", 30) : jolt, sound);
    }

    /// <summary>A touch makes a heap sink in and spring back.</summary>
    public static T Settles<T>(this T thing)
        where T : Thing => thing.Stirs(new MotionClip("Settle", 0.9f).Squash("", 1, 0.88, 1.06, 1));

    /// <summary>A hop of the part "Body".</summary>
    public static MotionClip Hop() =>
        new MotionClip("Hop", 0.7f).MoveY("Body", 0, 0.25, 0, 0.08, 0).Squash("Body", 1, 1.12, 0.9, 1.04, 1);

    /// <summary>A bulge only sideways, so that things that stand on top keep their footing.</summary>
    public static MotionClip Bulge() =>
        new MotionClip("Bulge", 0.9f).ScaleX("", 1, (0.2, 1.13), (0.5, 0.92), (0.75, 1.04), 1);

    public static MotionClip Flap() => Hop().Turn("LeftWing", 0, -50, 0, -50, 0).Turn("RightWing", 0, 50, 0, 50, 0);

    /// <summary>Each touch plays the clip from its start.</summary>
    public static T Stirs<T>(this T thing, MotionClip clip)
        where T : Thing => thing.With(it => it.Add(() => new ShiverOnTouch { Shiver = it.Root.CanPlay(clip) }));
}
