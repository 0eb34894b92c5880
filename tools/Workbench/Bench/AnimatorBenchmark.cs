/*
 * Times one game step, and counts the bytes it allocates, in a test world full of animated bodies.
 * Measure builds one graph that all bodies follow, made of clips from Wave that find their nodes
 * by the names Body gives them.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>A frame without drawing, with 20 animators whose seven layers all move parts of a body of 30 nodes.</summary>
internal sealed class AnimatorBenchmark : IBenchmark
{
    private const int Animators = 20;
    private const int Bones = 30;
    private const int BonesInLimb = 5;

    public string[] Names => ["step.animators", "alloc.animators"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        var graph = new StateGraph().Layer("Whole").State(Wave("Whole", 0, Bones));
        // Starts at 0, 5 and so on to 25: six limb layers, which with the whole one make seven.
        for (var first = 0; first < Bones; first += BonesInLimb)
        {
            graph
                .Layer($"Limb{first}", weight: 0.5f)
                .State(Wave("Limb", first, BonesInLimb))
                .OnTrigger("Poke", Wave("Poke", first, 1));
        }
        for (var i = 0; i < Animators; i++)
        {
            Body().Follows(graph);
        }
        yield return new(Names[0], Timing.Milliseconds(Step), "ms");
        yield return new(Names[1], Timing.Bytes(Step), "B");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);

    /// <summary>
    /// Only the first bone bobs, but each in the range sways: first 5 and count 5 bob Bone5 and
    /// sway Bone5 to Bone9.
    /// </summary>
    private static MotionClip Wave(string name, int first, int count) =>
        Enumerable
            .Range(first, count)
            .Aggregate(
                new MotionClip(name, 2).Looping().Bob($"Bone{first}", 0.1),
                (clip, bone) => clip.Sway($"Bone{bone}", 10)
            );

    private static Node Body()
    {
        var root = new Node("Body");
        var parent = root;
        for (var bone = 0; bone < Bones; bone++)
        {
            // Every fifth bone starts a new chain at the root, and the others hang from the one
            // before.
            parent = new Node($"Bone{bone}", bone % BonesInLimb == 0 ? root : parent);
        }
        return root;
    }
}
