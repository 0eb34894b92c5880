using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The bones of the snake dragon's neck, and the curve that they take for each place of its head.</summary>
internal static class SnakeDragonNeck
{
    /// <summary>The bones between the coils and the head; two more only give the head its tilt.</summary>
    private const int Bending = 7;
    private const string Hinge = "Hinge";
    private const string Plumb = "Plumb";
    private const float NoseDown = 24;

    private static readonly Vec2 Range = new(10, 5);

    /// <summary>Where the neck leaves the coils, seen from the pivot.</summary>
    private static readonly Vec2 Root = new(-2.4f, -1.5f);
    private static readonly float[] Columns = [-14, -11, -8, -6, -4, -2, 0, 3];
    private static readonly float[] Rows = [-5, -3, -1, 1, 2.6f, 4.2f];

    /// <summary>
    /// The middle of the head's range, in units from the wing's origin. It lies right of all that the dragon can take,
    /// since a head that turned round on its way would never get its mouth there.
    /// </summary>
    public static Vec2 Pivot => new(20.7f, 0);

    public static SnakeDragonNeckPosition AddBones(Node reach, Node headPoint, Node head, float depth)
    {
        var posed = Chain("Posed");
        var drawn = Chain("Drawn");
        var graph = new StateGraph()
            .Blend("Right", SnakeDragonNeckPosition.PosX, SnakeDragonNeckPosition.PosY, Poses(facing: 1))
            .Layer("Left")
            .Blend("Left", SnakeDragonNeckPosition.PosX, SnakeDragonNeckPosition.PosY, Poses(facing: -1));
        return headPoint.Add(() =>
            new SnakeDragonNeckPosition
            {
                m_Range = Range,
                m_Animator = posed[0].Parent!.Follows(graph),
                m_SourceTransforms = posed,
                m_DestinationTransforms = drawn,
                m_HeadBackTransform = posed[^2],
                m_RotatorTransform = posed[^1],
                m_ThisTransform = headPoint,
                m_PassTransform = head,
                m_Center = posed[1],
            }
        );

        Node[] Chain(string name)
        {
            var chain = reach.MarkAt(name, reach.Position.WithZ(depth));
            var rest = SnakeDragonClips.Rest - Pivot;
            return
            [
                new("Buried", chain) { LocalPosition = Root + Vec2.Down },
                .. Enumerable
                    .Range(0, Bending)
                    .Select(i => new Node($"Bone{i}", chain) { LocalPosition = BoneAt(i, rest, facing: -1) }),
                new(Hinge, chain),
                new(Plumb, chain) { LocalPosition = Vec2.Down },
            ];
        }
    }

    private static (Vec2, MotionClip)[] Poses(int facing) =>
        [.. from x in Columns from y in Rows select (new Vec2(x / Range.X, y / Range.Y), Pose(new(x, y), facing))];

    private static MotionClip Pose(Vec2 head, int facing)
    {
        var pose = new MotionClip("Pose", 1)
            .Looping()
            .Move(Plumb, Vec2.Down.Rotated(-facing * NoseDown * Stoop(head)))
            .Absolute();
        for (var i = 1; i < Bending; i++)
        {
            pose.Move($"Bone{i}", BoneAt(i, head, facing)).Absolute();
        }

        return pose;
    }

    /// <summary>How low the head is, from 0, held high, to 1, on the ground.</summary>
    private static float Stoop(Vec2 head) => Maths.Clamp01((1.5f - head.Y) / 4);

    /// <summary>The neck has a swan's bend below a high head, and arches down to a low one.</summary>
    private static Vec2 BoneAt(int index, Vec2 head, int facing)
    {
        var stoop = Stoop(head);
        var nape = head + new Vec2(-facing * 0.5f, 0);
        var rise = Root + Vec2.Lerp(new(-0.9f, 2.2f), new(0.3f, 4.2f), stoop);
        var bend = nape + Vec2.Lerp(new(-facing * 2.4f, -1), new(-facing * 2.2f, 2.6f), stoop);

        // With the head close to the coils the neck has length to spare, and takes it up in a round loop.
        var slack = Maths.Clamp01((5.5f - Vec2.Distance(head, Root)) / 3) * Maths.Clamp01(stoop * 2.5f);
        rise = Vec2.Lerp(rise, Root + new Vec2(-facing * 4.2f, 4.4f), slack);
        bend = Vec2.Lerp(bend, nape + new Vec2(facing * 1.6f, 5.2f - 3 * (1 - stoop)), slack);
        var t = (float)index / Bending;
        var u = 1 - t;
        return u * u * u * Root + 3 * u * u * t * rise + 3 * u * t * t * bend + t * t * t * nape;
    }
}
