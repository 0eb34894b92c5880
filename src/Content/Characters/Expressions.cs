/*
 * Builds the face clips afresh each time the list is read. Each clip starts as a held pose or a
 * loop, which sets its length and queues its mouth shapes as events, and is then chained with
 * movements of brows, lips or squint.
 */
namespace Marrowvale.Content.Characters;

/// <summary>The clips of a face, one for each expression: mouth shapes, brows and a happy squint.</summary>
internal static class Expressions
{
    private const string Lips = "Shapes";
    private const string Brows = "Brows";
    private const string Squint = "Squint";

    /// <summary>The shapes of the lips, in the order of the drawing.</summary>
    private enum Shape
    {
        /// <summary>
        /// The position here is the number handed to SetMouthSprite, from 0 for Content to 9 for
        /// Lick, so reordering changes the mouths.
        /// </summary>
        Content,
        Smile,
        Laugh,
        Open,
        Round,
        Sip,
        Chew,
        Half,
        Frown,
        Lick,
    }

    public static MotionClip[] All =>
        [
            Once("Neutral", Shape.Content),
            Once("Smile", Shape.Smile).Raising(0.03),
            Once("Open", Shape.Open).Raising(0.05),
            Cycle("Eat", 0.3f, Shape.Half, Shape.Chew).MoveY(Lips, 0, -0.025, 0).Show(Squint),
            Cycle("Laugh", 0.32f, Shape.Laugh).ScaleY(Lips, 1, 0.72, 1).MoveY(Brows, 0.03, 0.01, 0.03).Show(Squint),
            Once("Wow", Shape.Round).Raising(0.06),
            Once("Mad", Shape.Frown).Knitting(24),
            Cycle("Drink", 0.32f, Shape.Sip).Scale(Lips, 1, 0.75, 1).MoveY(Brows, 0.03),
            Cycle("Talk", 0.8f, Shape.Half, Shape.Sip, Shape.Smile, Shape.Half, Shape.Round, Shape.Content)
                .Bob(Brows, 0.015),
            Once("Warcry", Shape.Laugh).Knitting(18),
            Cycle("Pleasure", 0.9f, Shape.Lick).Sway(Lips, 6).Show(Squint),
            Once("Fire", Shape.Open).Knitting(-16),
        ];

    private static MotionClip Once(string name, Shape shape) =>
        new MotionClip(name, 0.25f).Ending(ClipEnd.Hold).Scale(Lips, 0.75, 1.1, 1).Showing([shape]);

    private static MotionClip Cycle(string name, float seconds, params Shape[] shapes) =>
        new MotionClip(name, seconds).Looping().Showing(shapes);

    private static MotionClip Showing(this MotionClip clip, Shape[] shapes)
    {
        // Spaces the shapes evenly from 0: two shapes fall at 0 and 0.5. Without the cast, integer
        // division would put them all at 0.
        foreach (var (index, shape) in shapes.Index())
        {
            clip.Event(
                (double)index / shapes.Length,
                nameof(CharacterMouthTransformChanger.SetMouthSprite),
                (int)shape
            );
        }

        return clip;
    }

    /// <summary>
    /// Overshoots by a fifth before settling: 0.05 runs 0, 0.06, 0.05.
    /// </summary>
    private static MotionClip Raising(this MotionClip clip, double height) =>
        clip.MoveY(Brows, 0, height * 1.2, height);

    /// <summary>
    /// The brows turn in opposite directions and shift together: 24 lowers them by 0.024, while -16
    /// reverses the turn and raises them by 0.016.
    /// </summary>
    private static MotionClip Knitting(this MotionClip clip, double degrees) =>
        clip.Turn("Brows/Left", 0, degrees).Turn("Brows/Right", 0, -degrees).MoveY(Brows, 0, -0.001 * degrees);
}
