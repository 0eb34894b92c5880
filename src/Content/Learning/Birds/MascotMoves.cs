/*
 * Describes each move as a MotionClip: a name, a length in seconds and lists of keys for named
 * parts of the drawing, such as WingR or Pupils. Where a key carries a time, it is a fraction of
 * the clip from 0 to 1. The helpers at the end make the recurring key lists and effects, and the
 * clips chain them. MascotStates files the clips under their names, so renaming a clip renames the
 * state that screens ask for. The key lists of a looping clip end at the value they began with, so
 * that it repeats without a jump.
 */
namespace Marrowvale.Content.Learning;

/// <summary>The birds' moves. Wings hang at 0 degrees, point sideways at 70 and are thrown up at 130.</summary>
internal static class MascotMoves
{
    /// <summary>
    /// The lids close and open between 0.9 and 0.955 of 3.7 seconds, so a blink takes about 0.2
    /// seconds and the eyes rest open for the remainder. MascotRig runs it on a layer of its own,
    /// beside whatever move is playing.
    /// </summary>
    public static MotionClip Blink() =>
        new MotionClip("Blink", 3.7f).Looping().ScaleY("Open", 1, (0.9, 1), (0.925, 0.1), (0.955, 1), 1);

    public static MotionClip Idle() =>
        new MotionClip("Idle", 2.8f)
            .Looping()
            .Squash("Body", 1, 1.03, 1)
            .Sway("Head", 2.5)
            .Wings(0, 6, 0)
            .Sway("Tail", 7)
            .Sway("Tuft", 3)
            .Lagging(0.15)
            .Smiling();

    /// <summary>
    /// Five taps: the foot's turn and its lift have eleven keys each and peak at the same ones, so
    /// change both lists together.
    /// </summary>
    public static MotionClip ToeTapping() =>
        new MotionClip("Idle_ToeTapping", 2.4f)
            .Turn("FootR", 0, 26, 0, 26, 0, 26, 0, 26, 0, 26, 0)
            .MoveY("FootR", 0, 0.05, 0, 0.05, 0, 0.05, 0, 0.05, 0, 0.05, 0)
            .Turn("Body", Held(4))
            .Turn("Head", Held(-9))
            .Wings(Held(-32))
            .MoveY("Pupils", Held(0.07))
            .MoveX("Pupils", 0, 0.06, 0.06, -0.06, -0.06, 0)
            .Turn("BrowR", Held(14))
            .ScaleY("Mouth", 0.2);

    /// <summary>
    /// Each repeated value holds the gaze on one side before it crosses over. Pupils and head share
    /// the same six-key pattern and so move together.
    /// </summary>
    public static MotionClip LookingAround() =>
        new MotionClip("Idle_Looking_Left_Right", 3)
            .MoveX("Pupils", 0, -0.09, -0.09, 0.09, 0.09, 0)
            .Turn("Head", 0, 8, 8, -8, -8, 0)
            .MoveX("Head", 0, -0.1, -0.1, 0.1, 0.1, 0)
            .Smiling();

    /// <summary>
    /// Two hops, the second lower. The times are shared between the lists: the body squashes at
    /// 0.12 before take-off and at 0.48 on landing, while the wings are highest and the shadow
    /// smallest at 0.3 and 0.66. Moving a hop means moving its time in all of them.
    /// </summary>
    public static MotionClip Cheer() =>
        new MotionClip("Cheer", 1.4f)
            .MoveY("Rig", 0, (0.12, 0), (0.3, 0.75), (0.48, 0), (0.66, 0.45), (0.84, 0), 0)
            .Squash("Body", 1, (0.12, 0.86), (0.26, 1.08), (0.48, 0.9), (0.62, 1.05), (0.84, 0.94), 1)
            .Scale("Shadow", 1, (0.12, 1), (0.3, 0.7), (0.48, 1), (0.66, 0.8), (0.84, 1), 1)
            .Wings(0, (0.3, 125), (0.48, 85), (0.66, 125), (0.84, 90), 0)
            .Wobble("Tuft", 10)
            .Eyes("Happy")
            .Popping("Stars");

    /// <summary>
    /// Four lists of seven keys that match one by one: at each hop the body stretches and the wings
    /// go up, and between hops it squashes. The rig tilts to 10 and then -10 degrees, and stays
    /// upright for the third and highest hop.
    /// </summary>
    public static MotionClip Celebration() =>
        new MotionClip("Celebration", 2)
            .MoveY("Rig", 0, 0.6, 0, 0.6, 0, 0.8, 0)
            .Turn("Rig", 0, 10, 0, -10, 0, 0, 0)
            .Wings(0, 130, 70, 130, 70, 135, 0)
            .Squash("Body", 0.92, 1.06, 0.92, 1.06, 0.9, 1.08, 1)
            .Eyes("Happy")
            .Popping("Stars");

    /// <summary>
    /// Only the right wing waves, swinging between 120 and 85 degrees, while head and brows hold
    /// their pose.
    /// </summary>
    public static MotionClip Wave() =>
        new MotionClip("Wave", 1.8f)
            .Turn("WingR", 0, 120, 85, 120, 85, 120, 0)
            .Turn("Head", Held(7))
            .MoveY("Brows", Held(0.06));

    /// <summary>Hops, waves hello and then talks.</summary>
    public static MotionClip Greeting() =>
        new MotionClip("Intro3", 5)
            .MoveY("Rig", 0, (0.06, 0.6), (0.12, 0), 0)
            .Squash("Body", 0.88, (0.05, 1.07), (0.12, 0.9), (0.18, 1), (0.6, 1.03), 1)
            .Turn(
                "WingR",
                0,
                (0.08, 120),
                (0.16, 85),
                (0.23, 122),
                (0.3, 85),
                (0.37, 122),
                (0.48, 10),
                (0.66, 10),
                (0.76, 70),
                (0.9, 64),
                0
            )
            .Turn("WingL", 0, (0.06, -70), (0.16, 0), (0.46, 0), (0.56, -64), (0.68, -30), (0.78, -70), (0.9, -64), 0)
            .Turn("Head", 0, 8, 6, -6, 3, 0)
            .MoveY("Brows", Held(0.06))
            .Talking(11);

    /// <summary>
    /// The wings take turns: the right one gestures first, then drops to 8 degrees while the left
    /// one rises to -64.
    /// </summary>
    public static MotionClip Explaining() =>
        new MotionClip("Explaining", 3.2f)
            .Turn("WingR", 0, 62, 40, 66, 8, 8, 50, 0)
            .Turn("WingL", 0, -8, -8, -20, -64, -42, -54, 0)
            .Turn("Head", 0, 5, -2, -5, 3, 0)
            .MoveY("Brows", 0, 0.07, 0, 0.07, 0)
            .Talking(8);

    /// <summary>
    /// The wing's turn and its sideways shift both have five keys, which together make the pencil's
    /// stroke.
    /// </summary>
    public static MotionClip Tracing() =>
        new MotionClip("Learning_Time_Tracing_Game", 2.4f)
            .Looping()
            .Show("Pencil")
            .Turn("WingR", 50, 85, 45, 70, 50)
            .MoveX("WingR", 0, 0.06, 0.1, 0.02, 0)
            .Turn("Head", -6, -9, -5, -8, -6)
            .MoveX("Pupils", 0.08)
            .MoveY("Pupils", -0.02, 0.05, -0.04, 0.02, -0.02)
            .Smiling();

    /// <summary>Looks, leans and keeps pointing: <paramref name="side"/> is -1 for left, <paramref name="up"/> 1 for overhead.</summary>
    public static MotionClip Pointing(string name, int side, double up)
    {
        // The sign of side both picks the wing and mirrors the angles. With up at 0 the wing
        // points at 72 degrees to its side, with 1 at 124, and with -0.7 at 35.6, which is below
        // the horizontal.
        var angle = side * (72 + 52 * up);
        return new MotionClip(name, 1.4f)
            .Looping()
            .Turn(side < 0 ? "WingL" : "WingR", angle, angle + side * 9, angle)
            .ScaleY(side < 0 ? "WingL" : "WingR", 1.15, 1.25, 1.15)
            .Turn("Body", side * -4, side * -6, side * -4)
            .Turn("Head", side * (14 * up - 5))
            .MoveX("Pupils", side * 0.08)
            .MoveY("Pupils", up * 0.08)
            .MoveY("Brows", 0.05)
            .Talking(2);
    }

    /// <summary>
    /// With towards at 1 the stick goes to 22 degrees, the wing to 54 and the body to 3; with -1
    /// they go to -22, 82 and -15. The wing starts from 68 either way, so that it seems to grip the
    /// stick.
    /// </summary>
    public static MotionClip Lever(string name, int towards) =>
        new MotionClip(name, 1.8f)
            .Show("Lever")
            .Turn("Stick", 0, 0, towards * 22, towards * 22, 0)
            .Turn("WingR", 0, 68, 68 - towards * 14, 68 - towards * 14, 0)
            .Turn("Body", 0, -6, towards * 9 - 6, towards * 9 - 6, 0)
            .MoveX("Pupils", Held(0.08))
            .Smiling();

    /// <summary>Snaps from pose to pose, and holds each for a beat.</summary>
    public static MotionClip RobotDance() =>
        new MotionClip("Robot_Dance", 3.2f)
            .Looping()
            .Turn("WingL", Beats(-72, -130, -72, 0, -130, -20, -72, -130))
            .Turn("WingR", Beats(72, 0, 72, 130, 20, 130, 72, 130))
            .Turn("Body", Beats(0, -7, 0, 7, -5, 5, 0, 0))
            .MoveX("Head", Beats(0, 0.16, 0, -0.16, 0.16, -0.16, 0, 0))
            .MoveX("Rig", Beats(0, 0.2, 0, -0.2, 0, 0, 0, 0))
            .MoveY("Body", Beats(-0.12, 0, -0.12, 0, -0.06, -0.06, -0.14, 0.08))
            .Turn("FootL", Beats(0, -24, 0, 0, -24, 0, 0, 0))
            .Turn("FootR", Beats(0, 0, 0, 24, 0, 24, 0, 0))
            .MoveX("Pupils", Beats(0, -0.08, 0, 0.08, -0.08, 0.08, 0, 0))
            .Eyes("Happy", from: 0.75)
            .Show("Notes")
            .Sway("Notes", 6);

    /// <summary>
    /// The wings work against each other: as one goes up to 125 degrees the other drops to 20. The
    /// rig bounces on those same two keys.
    /// </summary>
    public static MotionClip Dance() =>
        new MotionClip("Dance", 1.2f)
            .Looping()
            .Sway("Rig", 8)
            .MoveY("Rig", 0, 0.22, 0, 0.22, 0)
            .Turn("WingL", -70, -125, -70, -20, -70)
            .Turn("WingR", 70, 20, 70, 125, 70)
            .Sway("Head", 7)
            .Lagging(0.1)
            .Sway("Tail", 14)
            .Eyes("Happy")
            .Show("Notes");

    /// <summary>
    /// The fright comes first and relief after it: the alarm shows from 0.04 to 0.45, and the happy
    /// eyes replace the open ones only from 0.62, about 0.8 seconds in.
    /// </summary>
    public static MotionClip Startled() =>
        new MotionClip("Startled", 1.3f)
            .MoveY("Rig", 0, (0.12, 0.55), (0.34, 0), 0)
            .Squash("Body", 1, (0.1, 1.12), (0.36, 0.88), (0.5, 1), 1)
            .Wings(0, (0.08, 110), (0.16, 60), (0.24, 110), (0.5, 30), 0)
            .Scale("Eyes", 1, (0.08, 1.12), (0.5, 1.1), 1)
            .Scale("Pupils", 1, (0.08, 0.88), (0.5, 0.9), 1)
            .MoveY("Brows", 0, (0.08, 0.12), (0.5, 0.1), 0)
            .MoveY("Tuft", 0, (0.16, 0.12), (0.4, 0), 0)
            .ScaleY("Mouth", 1, (0.1, 1.3), (0.5, 1.2), 1)
            .Show("Alarm", 0.04, 0.45)
            .Eyes("Happy", from: 0.62);

    /// <summary>
    /// The wing turns by a negative angle, towards the body instead of away from it. Held keeps the
    /// pose from 0.42 to 2.52 of the 3 seconds.
    /// </summary>
    public static MotionClip Thinking() =>
        new MotionClip("Thinking", 3)
            .Turn("WingR", Held(-122))
            .Turn("Head", Held(8))
            .MoveX("Pupils", Held(0.07))
            .MoveY("Pupils", Held(0.08))
            .Turn("BrowL", Held(-12))
            .MoveY("BrowR", Held(0.08))
            .ScaleY("Mouth", 0.2)
            .Popping("Query")
            .Wobble("Query", 10);

    /// <summary>
    /// The hop peaks at 0.14, the very time at which Held brings the wing, head and brows to their
    /// pose, so all of them arrive together.
    /// </summary>
    public static MotionClip Idea() =>
        new MotionClip("Finding_the_solution", 2)
            .Turn("WingR", Held(120))
            .MoveY("Rig", 0, (0.14, 0.3), (0.28, 0), 0)
            .Turn("Head", Held(8))
            .MoveY("Brows", Held(0.1))
            .MoveX("Pupils", Held(0.06))
            .MoveY("Pupils", Held(0.07))
            .Popping("Bulb");

    /// <summary>A kind shake of the head, then an encouraging wing.</summary>
    public static MotionClip TryAgain() =>
        new MotionClip("TryAgain", 1.7f)
            .Turn("Head", 0, (0.12, 7), (0.26, -7), (0.4, 5), (0.54, 0), (0.76, -6), 0)
            .Turn("WingL", 0, (0.16, -45), (0.44, -45), (0.6, 0), 0)
            .Turn("WingR", 0, (0.16, 45), (0.5, 45), (0.7, 105), (0.86, 95), 0)
            .Turn("BrowL", 0, (0.1, 18), (0.5, 18), (0.65, 0), 0)
            .Turn("BrowR", 0, (0.1, -18), (0.5, -18), (0.65, 0), 0)
            .ScaleY("Mouth", 0.2, (0.5, 0.2), (0.66, 1), 0.8);

    /// <summary>
    /// The brows get opposite signs because they mirror each other, as the wings do.
    /// </summary>
    public static MotionClip Disappointment() =>
        new MotionClip("disappointment", 2.2f)
            .Squash("Body", 1, 0.93, 0.93, 1)
            .MoveY("Head", Held(-0.12))
            .MoveY("Pupils", Held(-0.08))
            .Turn("BrowL", Held(20))
            .Turn("BrowR", Held(-20))
            .Wings(Held(-10))
            .ScaleY("Mouth", 0.2);

    /// <summary>
    /// The body dips three times and the mouth opens wide three times, one for each chuckle.
    /// </summary>
    public static MotionClip Laugh() =>
        new MotionClip("Laugh", 1.6f)
            .Squash("Body", 1, 0.94, 1.03, 0.94, 1.03, 0.94, 1.03, 1)
            .Turn("Head", 0, 7, 3, 8, 3, 0)
            .Wings(Held(-42))
            .ScaleY("Mouth", 1, 1.25, 0.9, 1.25, 0.9, 1.25, 1)
            .Eyes("Happy");

    /// <summary>
    /// The pupils drift across for 0.85 of the clip, about 2 seconds, and return in the remaining
    /// 0.36, as eyes do at the end of a line.
    /// </summary>
    public static MotionClip Reading() =>
        new MotionClip("Media_Literacy", 2.4f)
            .Looping()
            .Show("Book")
            .Wings(-24)
            .MoveY("Pupils", -0.09)
            .MoveX("Pupils", -0.06, (0.85, 0.06), -0.06)
            .Sway("Head", 3)
            .Smiling();

    /// <summary>
    /// Body and wings swell and sink on the same three keys, one breath every 5 seconds.
    /// </summary>
    public static MotionClip Breathing() =>
        new MotionClip("meditation_breathing", 5)
            .Looping()
            .Squash("Body", 0.97, 1.07, 0.97)
            .Wings(20, 66, 20)
            .Eyes("Shut")
            .ScaleY("Mouth", 0.2);

    /// <summary>
    /// The rig stays on the ground until 0.15 while the body crouches, and the flame shows from
    /// 0.22 to 0.88, so it lights after take-off and is out before the landing at 1.
    /// </summary>
    public static MotionClip Rocket() =>
        new MotionClip("rocket_fire", 2.4f)
            .MoveY("Rig", 0, (0.15, 0), (0.45, 1.3), (0.7, 1.2), 0)
            .Squash("Body", 1, (0.15, 0.85), (0.3, 1.1), 1)
            .Wings(Held(30))
            .Show("Flame", 0.22, 0.88)
            .ScaleY("Flame", 0.2, 0.2, 0.7, 1.1, 0.9, 1.1, 0.6, 0.1)
            .Scale("Shadow", 1, 0.6, 1);

    /// <summary>
    /// One wing swings out while the other hangs, once in each cycle of two steps. The name is a
    /// parameter because the runs are the same clip at a shorter length.
    /// </summary>
    public static MotionClip Walk(string name, float seconds) =>
        Steps(name, seconds).Turn("WingL", -30, 0, -30).Turn("WingR", 0, 30, 0);

    /// <summary>
    /// Both wings stay at a fixed angle around the box, so the arm swing of Walk is left out.
    /// </summary>
    public static MotionClip WalkWithBox() => Steps("walk_box", 0.9f).Show("Box").Wings(-28);

    /// <summary>
    /// One cycle is two steps: the left foot lifts at the second of five keys and the right one at
    /// the fourth, and the body rises with each.
    /// </summary>
    private static MotionClip Steps(string name, float seconds) =>
        new MotionClip(name, seconds)
            .Looping()
            .MoveY("FootL", 0, 0.18, 0, 0, 0)
            .MoveY("FootR", 0, 0, 0, 0.18, 0)
            .MoveY("Body", 0, 0.08, 0, 0.08, 0)
            .Sway("Body", -5)
            .Sway("Tail", 12)
            .Smiling();

    /// <summary>Goes to a value, stays there for most of the clip, and comes back.</summary>
    private static ClipKey[] Held(double value) => [0, (0.14, value), (0.84, value), 0];

    /// <summary>
    /// Each pose gets two equal keys, at the start of its beat and 0.65 of the way through, and the
    /// rest of the beat moves to the next pose. With eight poses, the second is held from 0.125 to
    /// about 0.206. The last key returns to the first pose for the loop, so at least one pose is
    /// needed. The cast keeps the division from dropping its fraction.
    /// </summary>
    private static ClipKey[] Beats(params double[] poses) =>
        [
            .. poses.SelectMany(
                (pose, beat) =>
                    new ClipKey[] { ((double)beat / poses.Length, pose), ((beat + 0.65) / poses.Length, pose) }
            ),
            (1, poses[0]),
        ];

    /// <summary>
    /// Shorthands that add keys to a clip and return it for chaining. Wings takes the right wing's
    /// angles and negates them for the left, keeping the times: 125 at 0.3 becomes -125 at 0.3.
    /// </summary>
    extension(MotionClip clip)
    {
        /// <summary>Lifts both wings alike.</summary>
        private MotionClip Wings(params ClipKey[] degrees) =>
            clip.Turn("WingR", degrees).Turn("WingL", [.. degrees.Select(key => key with { Value = -key.Value })]);

        // A single value sets the mouth for the whole clip. Talking drives the same height, so a
        // clip uses one or the other.
        private MotionClip Smiling() => clip.ScaleY("Mouth", 0.75);

        // Two syllables give five keys: 0.4, 1.1, 0.4, 1.1, 0.4. The odd count makes the mouth end
        // as narrow as it began.
        private MotionClip Talking(int syllables) =>
            clip.ScaleY(
                "Mouth",
                [.. Enumerable.Range(0, syllables * 2 + 1).Select(i => (ClipKey)(i % 2 == 0 ? 0.4 : 1.1))]
            );

        // Swaps the open eyes for another look at the same moment. Blink moves only the open ones,
        // so it does not show while they are hidden.
        private MotionClip Eyes(string look, double from = 0) => clip.Hide("Open", from).Show(look, from);

        // The prop appears at 0.1 at 0.6 of its size, overshoots to 1.1, settles at 1, and is
        // hidden at 0.92 while it shrinks. The doubled first value keeps it from growing before it
        // can be seen.
        private MotionClip Popping(string prop) =>
            clip.Show(prop, 0.1, 0.92).Scale(prop, 0.6, (0.1, 0.6), (0.22, 1.1), (0.32, 1), (0.84, 1.04), 0.7);
    }
}
