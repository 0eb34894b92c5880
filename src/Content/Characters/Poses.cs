/*
 * Builds the one animation graph of the rig and keeps it for whoever reads Graph. Build lays down
 * the layers in turn: breathing at the bottom, then the main clips, then layers for legs,
 * dragging, arms and dwarfs that start at weight 0. AddMainAnimations fills "Base" in three ways:
 * clips with a flag each, clips picked by a number while a flag is on, and idles picked by a
 * number alone. The clips are described as Pose and handed to the graph as MotionClip.
 */
using static Marrowvale.Content.Characters.Side;

namespace Marrowvale.Content.Characters;

/// <summary>All clips of the rig, and the graph that chooses among them.</summary>
internal static partial class Poses
{
    /// <summary>
    /// These names tie separate places together: a seat passes one as its pose, a clip bears it,
    /// and the clip's flag is called the same, as when RidingBabyAnimator sets the bool Ride. A
    /// changed text must reach all of them, so use the constant.
    /// </summary>
    public const string Lay = "Lay";
    public const string Jackhammer = "Jackhammer";
    public const string MagicWarp = "MagicWarp";
    public const string Ride = "Ride";
    public const string Swing = "Swing";
    public const string Bathe = "Bathe";
    /// <summary>
    /// A flag and not a clip: while it is on, TrampolineIndex picks one of the Jumps.
    /// </summary>
    public const string Trampoline = "Trampoline";
    public const string Hide = "Hide";
    public const string Peer = "Peer";
    public const string Surf = "Surf";
    public const string Soar = "Soar";
    public const string Slide = "Slide";
    public const string PlayKeys = "PlayKeys";
    public const string PlayLute = "PlayLute";
    public const string PlayViol = "PlayViol";
    public const string PlayFlute = "PlayFlute";
    public const string PlayDrum = "PlayDrum";

    private const string NoPose = "None";
    private const float Fade = 0.25f;

    /// <summary>
    /// Null until Graph is first read; from then on all readers share this graph, so a change made
    /// to it shows for everyone.
    /// </summary>
    private static StateGraph? _graph;

    /// <summary>The graph's layers are those of <see cref="CharacterAnimatorLayer"/>.</summary>
    public static StateGraph Graph => _graph ??= Build();

    private static StateGraph Build()
    {
        var graph = new StateGraph().Layer("Idle").State(Breathing());
        // The result isn't needed, since the graph is changed in place. NoPose goes in first
        // because the idles' links start from it.
        AddMainAnimations(graph.Layer("Base").State(NoPose));
        // The dwarf's head sits on a body already scaled by 0.74, so its own scale is 0.95 / 0.74,
        // about 1.28, which leaves it at 0.95 of the usual size.
        return graph
            .Layer("Legs", weight: 0)
            .State(NoPose)
            .Layer("Dragging", weight: 0)
            .Blend("Dangle", "DragPowerHorizontal", "DragPowerVertical", Dangling())
            .Layer("RightArm", weight: 0)
            .State(HoldingUp(Right))
            .Layer("LeftArm", weight: 0)
            .State(HoldingUp(Left))
            .Layer("DwarfScaler", weight: 0)
            .State(
                new MotionClip("Dwarf", 1)
                    .Looping()
                    .Scale("", Rig.DwarfHeight)
                    .Absolute()
                    .Scale("Head 1", 0.95 / Rig.DwarfHeight)
            );
    }

    private static void AddMainAnimations(StateGraph graph)
    {
        // The clip's name is also its flag, so two clips of one name would answer to the same
        // flag.
        foreach (MotionClip pose in (Pose[])[.. Seated(), .. Acts()])
        {
            graph.While(pose.Name, pose, Fade);
        }

        AddChoice(graph, CharacterAnimator.Dance, CharacterAnimator.DanceIndex, Dances());
        AddChoice(graph, Trampoline, CharacterAnimator.TrampolineIndex, Jumps());
        // The idles bring their own numbers because these have a gap: no clip has 3, and with that
        // index the layer stays in NoPose over the breathing.
        foreach (var (index, idle) in Idles())
        {
            var name = ((MotionClip)idle).Name;
            // The link starts from NoPose alone, so an idle doesn't break into a seat's pose or a
            // dance. When the index goes from 0 to 4, IdleSway has to exit before IdleBounce can
            // begin.
            graph
                .State(idle)
                .Link(NoPose, name, When.Is(CharacterAnimator.IdleIndex, index), Fade)
                .Exit(name, When.IsNot(CharacterAnimator.IdleIndex, index), Fade);
        }
    }

    /// <summary>While the flag is on, a number picks one of the clips.</summary>
    private static void AddChoice(StateGraph graph, string flag, string number, Pose[] choices)
    {
        // A clip's place in the array is its number, so reordering the choices changes what plays,
        // and a number past the end picks nothing. The exit watches only the flag; another number
        // is served by the other clip's own link.
        for (var index = 0; index < choices.Length; index++)
        {
            MotionClip clip = choices[index];
            graph
                .State(clip)
                .LinkAny(clip.Name, When.On(flag) & When.Is(number, index), Fade)
                .Exit(clip.Name, When.Off(flag), Fade);
        }
    }

    private static Pose Breathing() => new Pose("Breathe", 3.1f).Breath(0, 0.025).Arms([24, 28], [-8, -11]);

    /// <summary>The idle clips. A character keeps to one of them for a visit.</summary>
    private static (int Index, Pose Clip)[] Idles() =>
        [
            (0, new Pose("IdleSway", 4.6f).SwayHips(-0.035, 0.035).Bend(-3, 3).Head(-3, 3)),
            (1, new Pose("IdleCurious", 7.3f).Head(0, 8, 8, 0, -7, -7, 0, 0).Bend(0, 3, 3, 0, -3, -3, 0, 0)),
            (2, new Pose("IdleAkimbo", 5.2f).Arms([52, 56], [-88, -92]).SwayHips(0.03, -0.03).Head(4, -3).Bend(2, -2)),
            (
                4,
                new Pose("IdleBounce", 2.7f)
                    .Crouch(0, 15, 0, 15, 0, 0)
                    .Head(0, 3, 0, -3, 0, 0)
                    .Arms([25, 36, 25, 36, 25, 25], [-8])
            ),
            (
                5,
                new Pose("IdleWave", 8.4f)
                    .Arm(
                        Left,
                        [.. Still(25, 15), 80, 96, 92, 96, 92, 96, 80, 25, 25],
                        [.. Still(-8, 15), 40, 62, 18, 62, 18, 62, 30, -8, -8]
                    )
                    .Head(0, -3, 0, 2, 7, 5)
                    .Bend(0, -1, 0, 1, 4, 3)
            ),
        ];

    /// <summary>
    /// Holds a value over many keys, so that IdleWave waits before it waves: 15 still keys and 9
    /// more make 24, in both of the arm's lists alike.
    /// </summary>
    private static IEnumerable<double> Still(double value, int keys) => Enumerable.Repeat(value, keys);

    /// <summary>The hand stays beside the chest: any higher, the thing on it would hide the face.</summary>
    private static Pose HoldingUp(Side side) =>
        new Pose($"{side}Holds", 3.1f).Arm(side, [56, 59], [36, 33], [Rig.HoldingAngle - 92]);

    /// <summary>The body trails behind the finger: a positive sideways power means that it is pulled to the left.</summary>
    private static (Vec2, MotionClip)[] Dangling() =>
        [
            (Vec2.Zero, Dangle("Hang", 0).Arms([48, 60], [12, 22]).LegsInTurn([14, -2], [-16, -4], [-25]).Flare(0)),
            (Vec2.Right, Trailing("PulledLeft", Left)),
            (Vec2.Left, Trailing("PulledRight", Right)),
            (Vec2.Up, Dangle("Lifted", 0).Arms([12, 15], [-4]).Legs([-3], [0], [-50]).Flare(-0.4)),
            (new(0, -0.7f), Dangle("Falling", 0).Arms([104, 114], [26, 16]).Legs([42, 50], [-26, -36], [10]).Flare(1)),
        ];

    /// <summary>A dangling clip keys everything that an idle moves, since the idle goes on underneath.</summary>
    private static Pose Dangle(string name, double lean) =>
        new Pose(name, 0.9f)
            .Rise(0)
            .Shift(lean * 0.012)
            .Lean(lean - 1.5, lean + 1.5)
            .Bend(-lean * 0.4)
            .Head(-lean * 0.3);

    /// <summary>
    /// The side's number gives the lean its direction. For a lean of 34, Dangle sways between 32.5
    /// and 35.5 and bends back by 13.6, with 10.2 more at the head.
    /// </summary>
    private static Pose Trailing(string name, Side behind)
    {
        var ahead = behind == Left ? Right : Left;
        return Dangle(name, 34 * (int)behind)
            .Arm(behind, [78, 88], [30, 18])
            .Arm(ahead, [4, 10], [-30, -22])
            .Leg(behind, [30, 38], [26, 16], [-20])
            .Leg(ahead, [-14, -8], [-24, -32], [-20])
            .Flare(0.3);
    }
}
