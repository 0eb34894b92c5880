/*
 * Makes two sets of clips that AddMainAnimations puts into the graph's "Base" layer. Those from
 * Seated play under a flag that bears the clip's own name, while those from Jumps are picked by
 * their place in the array while the Trampoline flag is on. Sitting and Jump give a clip its
 * common start, and the calls chained after them add what differs. The arrays are made anew at
 * each call, but Graph keeps what it has built from them.
 */
using Marrowvale.Game.Islands.DragonPlayground;
using static Marrowvale.Content.Characters.Side;

namespace Marrowvale.Content.Characters;

// The poses that seats ask for. The hips stay where they are, since the seat mark below them lands on the spot.
internal static partial class Poses
{
    /// <summary>
    /// A name here has to be the very one that a seat asks for: Seats.Chair hands
    /// CharacterAnimations.Chair to AddSeat, which puts it into m_StateName. Clips begun with new
    /// Pose go without the Lap and Gathered of Sitting, so Hide calls Gathered itself.
    /// </summary>
    private static Pose[] Seated() =>
        [
            Sitting(SpectatorsChairSH.CheerPose, 0.7f)
                .LegsInTurn([68], [-84, -50], [4, -14])
                .Arms([104, 120], [30, 12])
                .Rise(0.09, 0.15)
                .Head(4, -4),
            Sitting(CharacterAnimations.Chair, 1.9f)
                .LegsInTurn([64], [-80, -56], [4, -10])
                .Rise(0.09)
                .Arms([26], [-30])
                .Head(3, -3),
            Sitting(CharacterAnimations.Throne, 5)
                .Legs([62], [-66], [0])
                .Rise(0.09)
                .Arms([42], [26, 30])
                .Head(-3, 3)
                .Nod(0.02),
            Sitting(CharacterAnimations.SitGround, 2.6f)
                .LegsInTurn([80], [4], [8, -22])
                .Arms([30], [-22])
                .Bend(2, -2)
                .Head(4, -4),
            Sitting(PlayKeys, 1)
                .LegsInTurn([68], [-84, -70], [4, -14])
                .Bend(-8, -12)
                .Head(-2, -9)
                .Arm(Side.Left, [74, 88, 70, 86], [18, -6, 26, -10])
                .Arm(Side.Right, [-66, -54, -72, -58], [-30, -44, -22, -40]),
            // Riders face us, so they sit sideways, with both legs down the near flank.
            Sitting(Ride, 0.8f)
                .Rise(-0.12, -0.08)
                .Leg(Side.Right, [52, 54], [-46, -54])
                .Leg(Side.Left, [30, 28], [-36, -28])
                .Arms([24, 30], [-84, -96])
                .Nod(0, -0.015),
            Sitting(Swing, 2.2f).Legs([44, 52], [-64, -24]).Arms([74], [74]).Bend(3, -3).Head(4, -4),
            Sitting(Bathe, 1.5f).Legs([70], [-80]).ArmsInTurn([58, 78], [34, -6]).Bend(3, -3).Head(5, -5),
            Sitting(Slide, 0.7f).Legs([78], [6], [-10, 10]).ArmsInTurn([112, 124], [14, 24]).Head(6, 2),
            new Pose(Hide, 1.6f).Crouch(62, 66).Arms([40], [-120]).Nod(-0.06).Head(4, -4).Flare(0.8).Gathered(),
            new Pose(Peer, 3).Arm(Side.Right, [84], [46]).Arm(Side.Left, [52, 56], [-88, -92]).SwayHips(0.01, -0.01),
            new Pose(Surf, 1.8f).Crouch(20, 32).ArmsInTurn([92, 66], [10, 20]).Bend(7, -7).Head(-5, 5).Flare(0.4),
            new Pose(Soar, 1.3f).LegsInTurn([16, 2], [-22, -6], [-35]).Arms([62, 70], [12, 20]).Flare(0.2, 0.4),
            new Pose(Lay, 4)
                .Lean(84)
                .Rise(0.16)
                .Bend(-6)
                .Head(-16)
                .Breath(0, 0.04)
                .Arms([6], [-38])
                .Legs([0], [0], [-20])
                .Flare(-0.3),
            new Pose(MagicWarp, 1.1f)
                .Rise(0.25, 0.4)
                .Lean(6, -6)
                .Bend(10, -10)
                .Head(8, -8)
                .ArmsInTurn([118, 84], [18, 30])
                .LegsInTurn([28, 8], [-24, -6], [-30])
                .Flare(0.6),
        ];

    private static Pose Sitting(string name, float seconds) => new Pose(name, seconds).Lap().Gathered();

    /// <summary>
    /// The order counts: TrampolineIndex 0 plays StarJump, 1 TuckJump and 2 CheerJump. The limbs'
    /// six values go with the six of Rise in Jump, so TuckJump's tightest fold, 84 and -130, falls
    /// on the fourth, the highest point.
    /// </summary>
    private static Pose[] Jumps() =>
        [
            Jump("StarJump")
                .Arms([30, 90, 118, 118, 100, 60], [-10, 15, 10, 10, 15, 0])
                .Legs([24, 4, 40, 46, 30, 6], [-48, 0, 0, 0, 0, 0]),
            Jump("TuckJump")
                .Arms([30, 80, 50, 44, 60, 90], [-10, 20, -40, -50, -20, 10])
                .Legs([24, 4, 70, 84, 50, 6], [-48, 0, -110, -130, -80, 0]),
            Jump("CheerJump")
                .Lean(0, 6, 16, 0, -16, -6)
                .ArmsInTurn([40, 110, 120, 70, 50, 50], [10, 20, 14, 30, 10, 10])
                .LegsInTurn([24, 10, 44, 20, 4, 6], [-48, -20, -60, -30, 0, 0]),
        ];

    /// <summary>
    /// Rise starts below standing at -0.2, climbs to 1.6 and ends at 0.8, still in the air, so the
    /// landing key is set late in the clip. If these keys move, the limbs in Jumps have to move
    /// with them.
    /// </summary>
    private static Pose Jump(string name) =>
        new Pose(name, 1.1f)
            .Rise(-0.2, 0.85, 1.45, 1.6, 1.4, 0.8)
            .Flare(0.2, -0.3, 0, 0.4, 0.9, 1)
            .KeyFrame(0.93, SnapperHolderKeyframes.LandingKey);
}
