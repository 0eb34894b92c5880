/*
 * Makes the looping clips for figures that hold, play or shoot something, and those for dancing.
 * Each Pose is a chain of calls that write keys for named bones into one clip and return the same
 * Pose. Piping and Aiming set the arms for two clips each. Lists in one pose may differ in length,
 * since each fills the whole loop by itself: two values swing a joint once, four can swing it
 * twice, and a single value holds it still.
 */
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Content.Characters.Side;

namespace Marrowvale.Content.Characters;

// Poses with things in hand, and to music.
internal static partial class Poses
{
    /// <summary>
    /// BowLeft passes Right because the character's right arm is on the screen's left. Crouch and
    /// SwayHips write the leg joints as well as moving the hips, so no pose here adds Leg or Legs
    /// to them; Crouch at 12 degrees bends the knees by 24 and lowers the hips by about 0.011. In
    /// Fakir the lists of eight keep right arm, spine and head in step, so a value added to one of
    /// them must be added to all.
    /// </summary>
    private static Pose[] Acts() =>
        [
            new Pose(CharacterAnimations.Hold, 3).Arms([38], [-62]),
            new Pose(Jackhammer, 0.42f).Arms([44], [-34]).Legs([34, 52], [-30, -8]).Head(4, -4),
            new Pose(CharacterAnimations.IdleStatic, 1).Breath(0).Arms([24], [-8]),
            new Pose(CharacterAnimations.GiantStatic, 1).Breath(0).Arms([30], [-12]).Legs([6], [-6]),
            Aiming(CharacterAnimations.BowLeft, Right, "BowShotLeft"),
            Aiming(CharacterAnimations.BowRight, Left, "BowShotRight"),
            Piping(CharacterAnimations.SnakeFlute, 2.4f).SwayHips(0.07, -0.07).Bend(12, -12).Head(6, -6),
            Piping(PlayFlute, 1.4f).Crouch(0, 12, 0, 12).Bend(5, 0, -5, 0),
            new Pose(PlayLute, 1)
                .Arm(Left, [52, 58], [50, 40])
                .Arm(Right, [24], [-70, -108, -70, -108])
                .Crouch(0, 12, 0, 12)
                .Head(5, -5),
            new Pose(PlayDrum, 0.5f).ArmsInTurn([66, 32], [-128, -46]).Crouch(6, 13, 6, 13).Head(3, -3),
            new Pose(PlayViol, 1.26f)
                .Arm(Left, [40], [104, 114, 104, 114])
                .Arm(Right, [56, 15], [-76, -50])
                .Bend(4, -4)
                .Head(7, -3),
            new Pose(CharacterAnimations.Fakir, 4.6f)
                .Arm(
                    Right,
                    [70, 84, 96, 90, 80, 80, 80, 72],
                    [50, 44, 30, 26, 14, 14, 14, 40],
                    [8, 0, 0, 10, 30, 30, 30, 14]
                )
                .Arm(Left, [52], [-88])
                .Legs([12], [-6], [-6])
                .Bend(0, -4, -9, -12, 7, 9, 8, 2)
                .Head(0, -4, -9, -12, 8, 10, 8, 2)
                .KeyFrame(0.04, FakyroLazdaAM.OpenKey)
                .KeyFrame(0.5, FakyroLazdaAM.BlowKey)
                .KeyFrame(0.82, FakyroLazdaAM.BlowEndKey),
            new Pose(CharacterAnimations.Juggling, 0.6f)
                .ArmsInTurn([34, 50], [44, 84])
                .SwayHips(0.02, -0.02)
                .Head(4, -4),
            new Pose(CharacterAnimations.Stilts, 1.3f)
                .Rise(0.7, 0.74, 0.7, 0.74)
                .Lean(4, -4)
                .Bend(-6, 6)
                .ArmsInTurn([96, 66], [14, -10])
                .LegsInTurn([5, 22], [-5, -26]),
            new Pose(CharacterAnimations.Tambourine, 0.9f)
                .Arm(Right, [88], [56, 24, 56, 24, 56, 24])
                .Arm(Left, [52], [-88])
                .SwayHips(0.05, -0.05)
                .Head(6, -6),
        ];

    /// <summary>
    /// Shoulders and elbows are held still while the wrists rock in opposite phase, twice in a
    /// loop, so a clip of 1.4 seconds repeats the movement every 0.7. The arms are complete here,
    /// and callers add only trunk, head and legs.
    /// </summary>
    private static Pose Piping(string name, float seconds) =>
        new Pose(name, seconds).Arm(Right, [8], [-150], [0, 12, 0, 12]).Arm(Left, [10], [-120], [12, 0, 12, 0]);

    /// <summary>One arm holds the bow out, while the other draws and lets fly.</summary>
    private static Pose Aiming(string name, Side bow, string shot) =>
        new Pose(name, 1.8f)
            .Arm(bow, [88], [2], [Rig.HoldingAngle - 90])
            .Arm(
                bow == Left ? Right : Left,
                [-70, -60, 20, 56, 58, 70],
                [-20, -34, -122, -150, -152, -120],
                [-50, -46, -38, -46, -46, -60]
            )
            .Legs([12], [-6], [-6])
            .Bend([.. new double[] { 0, 0, 3, 6, 6, -2 }.Select(degrees => degrees * (int)bow)])
            .KeyFrame(0.72, shot);

    /// <summary>
    /// The number of values sets the beat: in DanceClap eight arm values make four claps in 1.6
    /// seconds, while the four lean values rock the body once. The InTurn calls start the left limb
    /// at the middle of the list, so the jig's hips of 58, 16, -6, 8 become -6, 8, 58, 16 on the
    /// left. A lone Flare value of 0.4 keeps the skirt at 1.08 of its width and 0.86 of its length.
    /// </summary>
    private static Pose[] Dances() =>
        [
            new Pose("DanceWave", 1.2f).SwayHips(-0.09, 0.09).Bend(-13, 13).Head(-7, 7).ArmsInTurn([112, 78], [14, 16]),
            new Pose("DanceChicken", 1)
                .Crouch(0, 28, 0, 28)
                .Arms([82, 34, 82, 34], [-135])
                .Head(8, 0, -8, 0)
                .Flare(0, 0.5, 0, 0.5),
            new Pose("DanceJig", 1)
                .Rise(0, 0.12, 0, 0.12)
                .Lean(-6, 0, 6, 0)
                .LegsInTurn([58, 16, -6, 8], [-16, -44, 0, -16])
                .Arms([54], [-90])
                .Head(6, -6)
                .Flare(0.4),
            new Pose("DanceDisco", 1.1f)
                .SwayHips(-0.08, 0.08)
                .Bend(-9, 9)
                .Head(-5, 5)
                .Arm(Left, [10, 114], [-70, 6])
                .Arm(Right, [54], [-90]),
            new Pose("DanceStar", 0.8f)
                .Rise(-0.03, 0.24)
                .Legs([16, 32], [-32, 0], [16, -25])
                .Arms([26, 112], [-6, 16])
                .Nod(-0.02, 0.01)
                .Flare(0, 0.8),
            new Pose("DanceClap", 1.6f)
                .Lean(5, 0, -5, 0)
                .LegsInTurn([26, 4, -5, 4], [-48, -8, 0, -8])
                .Arms([62, 6, 62, 6, 62, 6, 62, 6], [-20, -104, -20, -104, -20, -104, -20, -104])
                .Head(-7, 7),
        ];
}
