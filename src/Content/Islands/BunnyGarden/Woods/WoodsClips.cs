/*
 * Describes the movements of the wood's animals as lists of clips, which WoodsAnimals hands to the
 * toys; FrogHunting alone goes to the frog's Pose node instead of its walk. Each property builds
 * its list anew when read, from Loop and Held in ClipWords, plain MotionClips and the helpers at
 * the end for movements that several clips share. A key is a bare value or a pair of moment and
 * value, with the moment as a part of the clip's length. In looping clips each row of keys ends on
 * the value it began with, so that the loop does not jump.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using static Marrowvale.Content.Building.ClipWords;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>How the wood's animals move. Each list starts with the clip that its animal starts in.</summary>
internal static class WoodsClips
{
    private const string Pose = "Pose";

    /// <summary>
    /// In RunHome the Load and the events have to stay in step. The munching starts at 0.25, the
    /// load shrinks to 0.05 by 0.65, and DestroySnappers comes at 0.66, while it is too small to be
    /// seen vanishing. Only after 0.72 does the scale go back to 1, so that the next load has its
    /// full size. Moving an event means moving these keys too.
    /// </summary>
    public static MotionClip[] Hog =>
        [
            Breathing("Idle").Scale("Nose", 1, 1, 1.2, 1, 1.2, 1, 1, 1),
            Trot("Run", 0.36f),
            // The hedgehog eats its load on the way in at the door.
            Trot("RunHome", 2.3f, strides: 6)
                .Scale(
                    "Load",
                    1,
                    (0.25, 1),
                    (0.35, 0.7),
                    (0.45, 0.65),
                    (0.55, 0.3),
                    (0.65, 0.05),
                    (0.72, 0.05),
                    (0.8, 1),
                    1
                )
                .Event(0.25, nameof(Munches.Munch))
                .Event(0.66, nameof(HogSnapperHolder.DestroySnappers)),
            new MotionClip("TakeFruit", 1).Turn(Pose, 0, (0.45, 24), (0.7, -8), 0).Squash("Coat", 1, 0.9, 1.12, 1),
            Sniffing("Action1"),
            new MotionClip("Action2", 1.3f).Wobble("Coat", 9).Squash("Coat", 1, 1.12, 1.1, 1).Wobble("Head", 10),
            Hopping("Action3"),
        ];

    /// <summary>
    /// The clips with fruit hold the head at a steady 8 and let the Load sway. The loaded run is
    /// also slower, 0.3 seconds a stride against 0.26.
    /// </summary>
    public static MotionClip[] Mouse =>
        [
            Breathing("Idle").Sway("Tail", 12),
            Breathing("IdleWithFruit").Turn("Head", 8).Sway("Load", 6),
            Trot("Run", 0.26f).Sway("Tail", 14),
            Trot("RunWithFruit", 0.3f).Turn("Head", 8).Sway("Load", 9).Sway("Tail", 14),
            new MotionClip("TakeFruit", 1).Turn(Pose, 0, (0.45, 22), (0.7, -8), 0).Squash(Pose, 1, 1, 0.85, 1),
            Sniffing("Action1"),
            new MotionClip("Action2", 1.4f).Wobble("Ears", 14).Turn("Tail", 0, 40, -15, 40, 0),
            Hopping("Action3").Sway("Tail", 25),
        ];

    /// <summary>
    /// Climb and ClimbBack differ only in the turn of the head. House keeps the whole animal at
    /// 0.86 to 0.89 of its size.
    /// </summary>
    public static MotionClip[] Squirrel =>
        [
            Breathing("Idle").Sway("Tail", 6),
            Loop("Run", 0.4f)
                .Turn(Pose, 22, 10, 38, 22)
                .MoveY(Pose, 0.04, 0.22, 0.04)
                .Turn("Head", -18)
                .Turn("Tail", -30, -50, -30)
                .Sway("NearFeet", 25),
            Climbing("Climb"),
            Climbing("ClimbBack").Turn("Head", 14),
            Loop("House", 3.4f).Scale(Pose, 0.86, 0.89, 0.86).Turn("Tail", 20, 24, 20).Turn("Head", 8, 13, 8),
            new MotionClip("TakeFruit", 1).Turn(Pose, 0, (0.4, 34), 0).Turn("Arm", 0, 30, 0),
            Loop("EatFruit", 0.3f).Turn("Head", 8, 16, 8).Turn("Arm", -14).Bob("Load", 0.015).Sway("Tail", 3),
            Sniffing("Action1"),
            new MotionClip("Action2", 1.3f).Turn("Tail", 0, -30, 10, -30, 10, 0).Wobble("Ears", 10),
            Hopping("Action3").Sway("Tail", 16),
        ];

    /// <summary>
    /// The clips are made to follow one another without a jump. Hide and HideDiamond end at a
    /// height of 0.01, which HideInit holds and where Show and ShowDiamond begin. ShowDiamond keeps
    /// the left arm at -60, and HideDiamond starts from there and lowers it to 0.
    /// </summary>
    public static MotionClip[] Mole =>
        [
            Loop("Idle", 2.6f)
                .Squash(Pose, 1, 1.04, 1)
                .Sway("Nose", 8)
                .Turn("LeftArm", 0, -14, 0)
                .Turn("RightArm", 0, 14, 0),
            Held("Hide", 1).ScaleY(Pose, 1, (0.4, 1), (0.55, 1.12), (0.9, 0.01), 0.01).Wobble("RightArm", 50),
            Held("HideInit", 0.1f).ScaleY(Pose, 0.01),
            Held("Show", 0.6f).ScaleY(Pose, 0.01, 1.15, 1),
            Held("ShowDiamond", 8)
                .ScaleY(Pose, 0.01, (0.05, 1.15), (0.09, 1), 1)
                .Turn(Pose, 0, 5, -5, 5, -5, 5, -5, 5, 0)
                .Turn("LeftArm", -60)
                .Turn("RightArm", 0, 70, 30, 70, 30, 70, 30, 70, 30, 70, 0),
            Held("HideDiamond", 1.1f)
                .ScaleY(Pose, 1, (0.5, 1), (0.62, 1.12), 0.01)
                .Turn("LeftArm", -60, 0)
                .Wobble("RightArm", 50),
        ];

    /// <summary>A hop leaves the ground a quarter of a second after its start, and lands as long before its end.</summary>
    public static MotionClip[] Frog =>
        [
            Loop("Idle", 2.4f).Squash(Pose, 1, 1.03, 1),
            new MotionClip("Run", 1)
                .MoveY(Pose, 0, (0.25, 0), (0.5, 0.6), (0.75, 0), 0)
                .Squash(Pose, 1, (0.22, 0.78), (0.36, 1.2), (0.7, 1.05), (0.82, 0.82), 1)
                .Turn(Pose, 0, (0.25, 0), (0.36, -16), (0.68, 14), (0.8, 0), 0)
                .Turn("Hind", 0, (0.25, 0), (0.4, -55), (0.75, 0), 0),
        ];

    /// <summary>
    /// These move the Skull and the Throat and leave Pose to the hopping clips. Gape, Cord and Blob
    /// are shown by ShootAnimation alone.
    /// </summary>
    public static MotionClip[] FrogHunting =>
        [
            Loop("IdleAnimation", 1.6f).Scale("Throat", 1, 1.14, 1),
            new MotionClip("ShootAnimation", 0.6f)
                .Squash("Skull", 1, (0.15, 1.14), 1)
                .Show("Gape")
                .Show("Cord")
                .Show("Blob"),
            new MotionClip("EatAnimation", 1.2f)
                .Scale("Throat", 1, 1.4, 1.05, 1.3, 1)
                .Squash("Skull", 1, 0.88, 1.04, 0.9, 1.04, 0.92, 1),
        ];

    /// <summary>
    /// HideIn reaches its end values at 0.5 and stays there: 0.2 and 0.14 for the Soft part, -0.1
    /// for the Shell. HideOut starts from the same three numbers, so a change to one clip has to be
    /// made in the other.
    /// </summary>
    public static MotionClip[] Snail =>
        [
            Loop("Idle", 3.2f).Sway("Head", 5).Sway("Feelers", 10).Lagging(0.15),
            Loop("Run", 1.2f).ScaleX("Soft", 1, 1.14, 1).Turn("Head", 0, 10, 0).Sway("Shell", 4).Sway("Feelers", 10),
            Held("HideIn", 0.6f)
                .Scale("Soft", 1, (0.5, 0.2), 0.2)
                .MoveY("Soft", 0, (0.5, 0.14), 0.14)
                .MoveY("Shell", 0, (0.5, -0.1), -0.1)
                .Wobble("Shell", 12),
            Held("HideOut", 1.4f)
                .Scale("Soft", 0.2, 0.6, 0.6, 1.08, 1)
                .MoveY("Soft", 0.14, 0, 0)
                .MoveY("Shell", -0.1, 0, 0)
                .Wobble("Feelers", 20),
        ];

    private static MotionClip Breathing(string name) => Loop(name, 2.2f).Squash("Coat", 1, 1.04, 1).Bob("Head", 0.012);

    /// <summary>
    /// The head turns to one side and then the other, while the nose swells four times.
    /// </summary>
    private static MotionClip Sniffing(string name) =>
        new MotionClip(name, 1.8f)
            .Turn("Head", 0, 18, 14, 18, -16, -12, -16, 0)
            .Scale("Nose", 1, 1.3, 1, 1.3, 1, 1.3, 1, 1.3, 1);

    /// <summary>
    /// Both rows have seven keys that belong together: the body crouches to 0.86 before the first
    /// hop, stretches to 1.1 at its top, and is pressed to 0.88 on landing. The second hop is
    /// lower, 0.18 against 0.25. Add or drop a key in both rows or in neither.
    /// </summary>
    private static MotionClip Hopping(string name) =>
        new MotionClip(name, 1.3f)
            .MoveY(Pose, 0, 0, 0.25, 0, 0.18, 0, 0)
            .Squash(Pose, 1, 0.86, 1.1, 0.88, 1.08, 0.94, 1);

    private static MotionClip Climbing(string name) =>
        Loop(name, 0.24f)
            .Squash(Pose, 1, 1.1, 1)
            .Turn("Arm", -70, -20, -70)
            .Sway("NearFeet", 28)
            .Turn("Tail", -35, -45, -35);

    /// <summary>
    /// The seconds are for the whole clip, not for one stride. The hog's RunHome spreads 6 strides
    /// over 2.3 seconds, about 0.38 each, which keeps close to the 0.36 of its Run.
    /// </summary>
    private static MotionClip Trot(string name, float seconds, int strides = 1)
    {
        return Loop(name, seconds)
            .MoveX("NearFeet", Each(0.08, -0.08))
            .MoveX("FarFeet", Each(-0.08, 0.08))
            .MoveY(Pose, Each(0, 0.05))
            .Turn(Pose, Each(2.5, -2.5));

        // Two keys for each stride and one more to close the loop: 1 stride gives first, second,
        // first, and 6 give 13 keys. The count is odd, so the last key equals the first.
        ClipKey[] Each(double first, double second) =>
            [.. Enumerable.Range(0, 2 * strides + 1).Select(i => (ClipKey)(i % 2 == 0 ? first : second))];
    }
}
