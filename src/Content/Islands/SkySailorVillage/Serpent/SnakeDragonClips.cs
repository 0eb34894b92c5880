/*
 * Describes the dragon's movements as motion clips: a constant fidget, a list of actions and a
 * list of faces. Actions lead one target node along places given from the wing's origin, and
 * Through turns these into offsets from Rest, where the builder puts that node. Times within a
 * clip are fractions of its length. Key places named signals on that time line, so that effects
 * start when the head or tail gets there, and clips made by Act hold their last pose.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>What the snake dragon does with its head, body and face. Places are in units from the wing's origin.</summary>
internal static class SnakeDragonClips
{
    /// <summary>The node that leads the head.</summary>
    public const string Target = "ClipPoint";

    private const string Skull = "Skull";
    private const string Jaw = "Jaw";

    // Where the skull is while the mouth is at the thing named.
    private static readonly Vec2 OverCage = new(15.7f, 3.1f);
    private static readonly Vec2 OverNest = new(11.7f, 3.4f);
    private static readonly Vec2 AtSwing = new(9.5f, 0.9f);
    private static readonly Vec2 AtApples = new(12.5f, 1);
    private static readonly Vec2 AtCage = new(17.3f, 0.9f);
    private static readonly Vec2 AtFire = new(15.6f, -0.1f);
    private static readonly Vec2 AtSea = new(9.4f, -2.3f);
    private static readonly Vec2 InLair = new(21.05f, 0.8f);
    private static readonly Vec2 Pillow = new(17.6f, 0.3f);

    /// <summary>
    /// The builder starts the target here and Through subtracts the same value, so both must use
    /// this one property. Places written as Rest plus an offset move with it, while fixed ones such
    /// as AtSea stay put.
    /// </summary>
    public static Vec2 Rest => new(18.2f, 2.6f);

    /// <summary>The coils and wings never rest, whatever else the dragon does.</summary>
    public static MotionClip Fidgeting =>
        new MotionClip("Fidget", 2.6f)
            .Looping()
            .Sway("Wag", 9)
            .Sway("NearWing", 8)
            .Sway("FarWing", -8)
            .Squash("Rings", 1, 1.025, 1);

    /// <summary>
    /// Clip names come from the placement models, which ties each movement to its model. A drift of
    /// 0 keeps the load exactly over the swing at x 9.5, while 0.9 lets the head sweep from 16.6 to
    /// 14.8 above the cage. Each read builds new clips.
    /// </summary>
    public static MotionClip[] Actions =>
        [
            Idle(),
            Quake(),
            ButtCage(),
            Shower(),
            BreatheFire(),
            Sleep(),
            Laugh(),
            .. Howls(),
            Swing(SnakeDragonPrisonPlacementModel.Clip, OverCage, drift: 0.9f),
            Swing(SnakeDragonSmallTreePlacementModel.Clip, OverNest, drift: 0.4f),
            Swing(SnakeDragonSmallTreeHangPlacementModel.Clip, AtSwing, drift: 0),
            Swing(SnakeDragonUnmountPlacementModel.Clip, InLair, drift: 0.25f),
            Fetch(SnakeDragonEatFruitPlacementModel.Clip, AtApples),
            Fetch(SnakeDragonMountPlacementModel.Clip, InLair + new Vec2(0, -1.2f)),
        ];

    /// <summary>
    /// These play on the mouth's node, apart from the actions, so a face can change in the middle
    /// of a movement. Names taken from ExpressionType must match its members, which is why Neutral
    /// and the closing clip exist separately with the same pose.
    /// </summary>
    public static MotionClip[] Faces =>
        [
            Face("Neutral", jaw: 0),
            Face(SnakeDragonEmotions.CloseClip, jaw: 0),
            Face(SnakeDragonEmotions.OpenClip, jaw: 26).MoveY("Brows", 0.06),
            Face(nameof(ExpressionType.Open), jaw: 26).MoveY("Brows", 0.08),
            Face(nameof(ExpressionType.Smile), jaw: 8).Show("Squint"),
            Face(nameof(ExpressionType.Wow), jaw: 30).MoveY("Brows", 0.14).Scale("Eyes", 1.12).Scale("Frill", 1.3),
            Face(nameof(ExpressionType.Mad), jaw: 0).Turn("FarBrow", -32).Turn("NearBrow", 36).MoveY("Brows", -0.12),
            Chomping(nameof(ExpressionType.Eat), 0.32f, 0, 14),
            Chomping(nameof(ExpressionType.Drink), 0.4f, 10, 18),
            Chomping(nameof(ExpressionType.Laugh), 0.34f, 16, 28).Sway("Frill", 10),
        ];

    /// <summary>
    /// Turns the jaw to one angle and holds it there until another face is played.
    /// </summary>
    private static MotionClip Face(string name, double jaw) =>
        new MotionClip(name, 0.2f).Ending(ClipEnd.Hold).Turn(Jaw, jaw);

    /// <summary>
    /// The jaw returns to its least opening at the end, so the loop has no jump: eating goes 0, 14,
    /// 0.
    /// </summary>
    private static MotionClip Chomping(string name, float seconds, double least, double most) =>
        new MotionClip(name, seconds).Looping().Turn(Jaw, least, most, least).Show("Squint");

    /// <summary>
    /// Path and tilt end with the values they begin with, so the loop closes smoothly around Rest.
    /// </summary>
    private static MotionClip Idle() =>
        new MotionClip(SnakeDragonIdlePlacementModel.Clip, 6)
            .Looping()
            .Through(
                (0, Rest),
                (0.25, Rest + (-0.7f, 0.3f)),
                (0.5, Rest + (-0.3f, -0.5f)),
                (0.75, Rest + (0.6f, 0.1f)),
                (1, Rest)
            )
            .Turn(Skull, 0, -4, 12, 3, 0);

    /// <summary>
    /// The tail winds up to -30 and strikes at 0.4, or 1.2 seconds, just when the Quake key is
    /// sent. The head and coils reach their lowest at 0.42, so moving the blow means moving the key
    /// and these stops as well.
    /// </summary>
    private static MotionClip Quake() =>
        Act(SnakeDragonEarthQuakePlacementModel.Clip, 3)
            .Through(
                (0, Rest),
                (0.32, Rest + (0.5f, 0.7f)),
                (0.42, Rest + (-0.4f, -1.2f)),
                (0.55, Rest),
                (0.65, Rest + (0, -0.4f)),
                (1, Rest)
            )
            .Turn("Tail", (0, 0), (0.32, -30), (0.4, 100), (0.47, 76), (0.53, 98), (0.65, 94), (0.9, 0))
            .MoveY("Tail", (0, 0), (0.32, 0), (0.4, 0.35), (0.65, 0.35), (0.9, 0))
            .Scale("Tail", (0, 1), (0.32, 1.4), (0.65, 1.4), (0.9, 1))
            .Squash("Coils", (0, 1), (0.32, 1.12), (0.42, 0.86), (0.55, 1.04), (0.7, 1))
            .Key(0.4, SnakeDragonKeys.Quake);

    /// <summary>
    /// The head draws back 2.2 to the right of the cage and hits it at 0.44, about 1.4 seconds in,
    /// when the key is sent. The skull is squeezed to 0.82 straight after, at 0.45, and then
    /// shakes.
    /// </summary>
    private static MotionClip ButtCage() =>
        Act(SnakeDragonPrisonQuakePlacementModel.Clip, 3.2f)
            .Through((0, Rest), (0.34, AtCage + (2.2f, 0.5f)), (0.44, AtCage), (0.56, AtCage + (1.1f, 0.3f)), (1, Rest))
            .ScaleX(Skull, (0, 1), (0.42, 1), (0.45, 0.82), (0.54, 1.05), (0.6, 1))
            .Turn(Skull, (0, 0), (0.5, 0), (0.58, -12), (0.66, 10), (0.74, -6), (0.85, 0))
            .Key(0.44, SnakeDragonKeys.PrisonQuake);

    private static MotionClip Shower()
    {
        // Comes to (18.3, 2.8), to the right of the cage, so that the head stands off at spraying
        // distance instead of over the bars.
        var aim = OverCage + (2.6f, -0.3f);
        // Water is taken in while the head is at sea, from 1.62 to 3.06 seconds of the 9, and the
        // skull swells to 1.22 meanwhile. The spray runs from 4.86 to 7.56 seconds, after the head
        // has reached its aim at 4.5, and the skull shrinks back as it empties.
        return Act(SnakeDragonPrisonWaterPlacementModel.Clip, 9)
            .Through(
                (0, Rest),
                (0.18, AtSea),
                (0.26, AtSea + (0, 0.12f)),
                (0.34, AtSea),
                (0.5, aim),
                (0.66, aim + (-0.6f, 0.2f)),
                (0.84, aim),
                (1, Rest)
            )
            .Turn(Skull, (0, 0), (0.18, 14), (0.34, 14), (0.5, -12), (0.84, -6), (1, 0))
            .ScaleY(Skull, (0, 1), (0.18, 1), (0.34, 1.22), (0.52, 1.22), (0.84, 1))
            .Key(0.18, SnakeDragonKeys.WaterGetStart)
            .Key(0.34, SnakeDragonKeys.WaterGetEnd)
            .Key(0.5, SnakeDragonKeys.WaterPreStart)
            .Key(0.54, SnakeDragonKeys.WaterStart)
            .Key(0.84, SnakeDragonKeys.WaterEnd);
    }

    /// <summary>
    /// The fire starts at 0.34, a moment before the head arrives at 0.36, and stops at 0.75 as it
    /// turns back to Rest. That makes about 1.9 seconds of flame, so both keys must stay within the
    /// stops near AtFire.
    /// </summary>
    private static MotionClip BreatheFire() =>
        Act(SnakeDragonFirePlacementModel.Clip, 4.6f)
            .Through(
                (0, Rest),
                (0.22, Rest + (0.8f, 0.5f)),
                (0.36, AtFire),
                (0.55, AtFire + (-0.8f, -0.2f)),
                (0.75, AtFire),
                (1, Rest)
            )
            .Turn(Skull, (0, 0), (0.22, -22), (0.36, 8), (0.75, 8), (1, 0))
            .Scale("Wings", (0, 1), (0.22, 1.3), (0.75, 1.3), (1, 1))
            .Key(0.34, SnakeDragonKeys.Fire)
            .Key(0.75, SnakeDragonKeys.NoFire);

    /// <summary>
    /// This loop begins and ends on the pillow, not at Rest, so the way there is no part of the
    /// clip. The two keys fall on the rise and just after the top of the breath at 0.55.
    /// </summary>
    private static MotionClip Sleep() =>
        new MotionClip(SnakeDragonSleepPlacementModel.Clip, 3.6f)
            .Looping()
            .Through((0, Pillow), (0.55, Pillow + (0.05f, 0.22f)), (1, Pillow))
            .Turn(Skull, (0, -16), (0.55, -26), (1, -16))
            .Squash("Coils", (0, 0.96), (0.55, 1.05), (1, 0.96))
            .Scale("Wings", 0.75)
            .Key(0.2, SnakeDragonKeys.Sleep1)
            .Key(0.62, SnakeDragonKeys.Sleep2);

    /// <summary>
    /// The skull and coils swing back and forth three times while the head stays high. The key
    /// comes at 0.24, just before the head is up at 0.25.
    /// </summary>
    private static MotionClip Laugh() =>
        Act(SnakeDragonScreemPlacementModel.Clip, 3.6f)
            .Through((0, Rest), (0.25, Rest + (0.4f, 0.5f)), (0.7, Rest + (0.2f, 0.3f)), (1, Rest))
            .Turn(Skull, 0, -10, -30, -18, -30, -18, -30, -16, -8, 0)
            .Squash("Coils", 1, 1, 1.07, 0.95, 1.07, 0.95, 1.07, 0.95, 1, 1)
            .Key(0.24, SnakeDragonKeys.Screem);

    /// <summary>The dragon howls at the sky, across the island, and with a wriggle.</summary>
    private static IEnumerable<MotionClip> Howls()
    {
        // The first number picks the clip's name through ClipOf, so each variant needs a number of
        // its own. The second howl goes farthest, from Rest at x 18.2 to 14.2.
        yield return Howl(0, -42, Rest + (0.6f, 0.5f), Rest + (0.7f, 0.6f), Rest + (0.6f, 0.5f));
        yield return Howl(1, -8, Rest + (-3, 0.2f), Rest + (-4, 0.5f), Rest + (-3.4f, 0));
        yield return Howl(2, -20, Rest + (-1.4f, 0), Rest + (1.4f, 0.3f), Rest + (-1.4f, 0));

        // The head keeps its tilt from the first place to the third and returns level to Rest; the
        // key at 0.25 comes just before the first place.
        static MotionClip Howl(int variant, double tilt, Vec2 first, Vec2 second, Vec2 third) =>
            Act(SnakeDragonScreem2PlacementModel.ClipOf(variant), 3.6f)
                .Through((0, Rest), (0.28, first), (0.46, second), (0.64, third), (1, Rest))
                .Turn(Skull, (0, 0), (0.28, tilt), (0.64, tilt), (1, 0))
                .Scale("Wings", 1, 1.35, 1.15, 1.35, 1)
                .Key(0.25, SnakeDragonKeys.Screem);
    }

    /// <summary>The load falls at a random moment near the end, so the drift spreads things out.</summary>
    private static MotionClip Swing(string name, Vec2 to, float drift) =>
        Act(name, 2)
            .Through(
                (0, Rest),
                (0.45, to.WithY(MathF.Max(to.Y, Rest.Y))),
                (0.76, to + (drift, 0)),
                (1, to - (drift, 0))
            );

    /// <summary>
    /// The head stops slightly above and to the right, then sinks onto the thing at 0.75, or 1.95
    /// seconds, and stays there. For the lair that is (21.25, -0.1) and then (21.05, -0.4). The
    /// clip ends away from Rest, so whatever follows starts from there.
    /// </summary>
    private static MotionClip Fetch(string name, Vec2 from) =>
        Act(name, 2.6f).Through((0, Rest), (0.55, from + (0.2f, 0.3f)), (0.75, from), (1, from));

    /// <summary>
    /// Holding the last pose matters for clips that end elsewhere than at Rest, such as those of
    /// Swing and Fetch.
    /// </summary>
    private static MotionClip Act(string name, float seconds) => new MotionClip(name, seconds).Ending(ClipEnd.Hold);

    /// <summary>
    /// The event calls KeyFrame with the key as its argument, so one method receives the signals of
    /// these clips and tells them apart by the string.
    /// </summary>
    private static MotionClip Key(this MotionClip clip, double at, string key) =>
        clip.Event(at, nameof(AnimationKeyFramePass.KeyFrame), key);

    /// <summary>
    /// Splits the way into an x and a y track with the same times, so the head passes each place on
    /// both axes at once. AtSea, (9.4, -2.3), becomes an offset of (-8.8, -4.9), and Rest itself
    /// becomes (0, 0).
    /// </summary>
    private static MotionClip Through(this MotionClip clip, params (double At, Vec2 Place)[] way) =>
        clip.MoveX(Target, [.. way.Select(stop => (ClipKey)(stop.At, stop.Place.X - Rest.X))])
            .MoveY(Target, [.. way.Select(stop => (ClipKey)(stop.At, stop.Place.Y - Rest.Y))]);
}
