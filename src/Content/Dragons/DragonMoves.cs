/*
 * Holds the motion clips that the builders in DragonParts give to each part. The body parts share
 * clip names and lengths through the small helpers near the end, so that wings, legs, arms, tail
 * and neck can move in step. Keyed values in the loops end where they began, or the part would
 * jump at each repeat. Clips find their nodes by name, so those names must match the drawings and
 * the nodes that DragonParts makes.
 */
using static Marrowvale.Content.Building.ClipWords;

namespace Marrowvale.Content.Dragons;

/// <summary>The clips of each kind of dragon part. A flying clip is one beat of the wings, downstroke first.</summary>
internal static class DragonMoves
{
    /// <summary>
    /// These belong to the pose "Free". The clips leave "Held" alone, which follows the finger, so
    /// the two don't fight over the neck.
    /// </summary>
    private const string Neckline = "Free/End";
    private const string Nod = "Free/End/Nod";

    public static MotionClip[] Wings =>
        [
            Idle().Sway("Near", 5).Sway("Far", -4),
            Fly()
                .Turn("Near", 20, -66, 20)
                .Turn("Far", 14, -58, 14)
                .ScaleY("Near", 1, 0.8, 1)
                .ScaleY("Far", 1, 0.8, 1)
                .MoveY("WingPosition2", 0.09, -0.09, 0.09),
            Lay().Turn("Near", -30, -26, -30).Turn("Far", -42, -38, -42).Scale("Near", 0.8).Scale("Far", 0.8),
            Dance().Sway("Near", 16).Sway("Far", -14),
            Still(),
        ];

    /// <summary>The body sinks by as much as "Ground" rises.</summary>
    public static MotionClip[] Legs =>
        [
            Idle().ScaleY("Near", 1, 0.95, 1).ScaleY("Far", 1, 0.95, 1).MoveY("Ground", 0, 0.04, 0),
            Fly().Turn("Near", 34, 22, 34).Turn("Far", 24, 36, 24),
            Lay()
                .Turn("Near", -78)
                .Turn("Far", -86)
                .MoveY("Near", 0.02)
                .MoveY("Far", 0.08)
                .MoveY("Ground", 0.4, 0.42, 0.4),
            Dance()
                .ScaleY("Near", 1, 0.8, 1, 0.8, 1)
                .ScaleY("Far", 1, 0.8, 1, 0.8, 1)
                .MoveY("Ground", 0, 0.16, 0, 0.16, 0),
            Still(),
        ];

    /// <summary>
    /// In the dance the arms swap -45 and 20, so one is up while the other is down. Held food hangs
    /// from "Near" and swings with it.
    /// </summary>
    public static MotionClip[] Arms =>
        [
            Idle().Sway("Near", 6).Sway("Far", -5),
            Fly().Turn("Near", 26, 12, 26).Turn("Far", 14, 28, 14),
            Lay().Turn("Near", 30).Turn("Far", 34),
            Dance().Turn("Near", -45, 20, -45).Turn("Far", 20, -45, 20),
            Still(),
        ];

    /// <summary>
    /// Wag moves "Joint2" to "Joint5", so the spine of a tail needs at least six corners.
    /// </summary>
    public static MotionClip[] Tail =>
        [
            Idle().Wag(new(0.12f, -0.08f)),
            Fly().Wag(new(0, 0.2f), shift: new(0.25f, -0.35f)),
            Lay().Wag(new(0.03f, 0.04f), shift: new(0.1f, -0.5f)),
            Dance().Wag(new(0.25f, -0.2f)),
            Still(),
        ];

    /// <summary>
    /// "Free/Middle" moves by less than the end, about half as far when lying, which keeps the bend
    /// of the neck even.
    /// </summary>
    public static MotionClip[] Neck =>
        [
            Idle().MoveX(Neckline, 0, -0.04, 0, 0.03, 0).Turn(Nod, 0, 3, 0, -4, 0).Sway("Ears", 4),
            Fly()
                .MoveX(Neckline, -0.2)
                .MoveY(Neckline, 0.03, -0.08, 0.03)
                .MoveX("Free/Middle", -0.06)
                .Turn(Nod, 9, 4, 9),
            Lay()
                .Move(Neckline, new Vec2(-0.5f, -0.62f))
                .Move("Free/Middle", new Vec2(-0.26f, -0.2f))
                .Turn(Nod, -2, -5, -2),
            Loop(DragonClips.Sit, 1).MoveX(Neckline, -0.1).Turn(Nod, -6, -10, -6),
            Dance().MoveX(Neckline, -0.16, 0.12, -0.16).Turn(Nod, 10, -10, 10),
            Still(),
        ];

    /// <summary>
    /// "Neutral" and "Open" hold their last angle, so the jaw stays put until another clip plays;
    /// the others loop.
    /// </summary>
    public static MotionClip[] Jaw =>
        [
            new MotionClip("Neutral", 0.2f).Ending(ClipEnd.Hold).Turn("Jaw", 0),
            new MotionClip("Open", 0.2f).Ending(ClipEnd.Hold).Turn("Jaw", 8, 28).Eased(Ease.OutBack),
            Loop("Eat", 0.3f).Turn("Jaw", 0, 15, 0),
            Loop("Drink", 0.4f).Turn("Jaw", 7, 12, 7),
            Loop("Laugh", 0.34f).Turn("Jaw", 10, 21, 10),
        ];

    private static MotionClip Idle() => Loop(CharacterAnimations.Idle, 3.2f);

    private static MotionClip Fly() => Loop(CharacterAnimations.Fly, 0.8f);

    private static MotionClip Lay() => Loop(DragonClips.Lay, 4);

    private static MotionClip Dance() => Loop(CharacterAnimations.Dancing, 1);

    /// <summary>
    /// It moves nothing, but gives each part a clip of this name.
    /// </summary>
    private static MotionClip Still() => Loop(CharacterAnimations.IdleStatic, 1);

    /// <summary>A wave that grows towards the tip, around a pose that is shifted as much.</summary>
    private static MotionClip Wag(this MotionClip clip, Vec2 swing, Vec2 shift = default)
    {
        // The share sets how far each joint goes. In the idle clip, x swings by 0.12 * 0.1 = 0.012
        // at joint 2 and by 0.12 * 1.8 = 0.216 at joint 5. The lag grows with the joint too, from
        // 0.12 to 0.3, so the wave runs out to the tip.
        foreach (var (joint, share) in (ReadOnlySpan<(int, float)>)[(2, 0.1f), (3, 0.45f), (4, 1), (5, 1.8f)])
        {
            var there = (shift + swing) * share;
            var back = (shift - swing) * share;
            clip.Move($"Joint{joint}", there, back, there).Lagging(0.06 * joint);
        }

        return clip;
    }
}
