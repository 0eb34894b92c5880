/*
 * Times how long a template takes to spawn. BuildTree makes the tree that is copied, with a Part
 * on each node that refers to its own view, the root and its own node.
 */
namespace Marrowvale.Workbench.Bench;

/// <summary>Copying a template of 100 nodes and 200 components, which refer to one another.</summary>
internal sealed class CopyBenchmark : IBenchmark
{
    private const int Nodes = 100;
    private const int ChildrenEach = 4;

    public string[] Names => ["copy.template"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        var template = new Template(BuildTree);
        Node? copy = null;
        // The actions take turns, so each copy is destroyed before the next is made and the world
        // doesn't fill up. Only the spawning is reported.
        var times = Timing.Compared([() => copy = template.Spawn(), () => copy!.DestroyNow()], runs: 500);
        yield return new(Names[0], times[0], "ms");
    }

    private static Node BuildTree()
    {
        var nodes = new List<Node>();
        for (var i = 0; i < Nodes; i++)
        {
            // Nodes 1 to 4 hang under node 0, 5 to 8 under node 1; a parent is in the list before
            // its children.
            var node = new Node($"Part{i}", i == 0 ? null : nodes[(i - 1) / ChildrenEach])
            {
                LocalPosition = new(i, 1),
            };
            nodes.Add(node);
            var view = node.Add<SpriteView>();
            node.Add(() => new Part { View = view, Links = [nodes[0], node] });
        }
        return nodes[0];
    }

    private sealed class Part : Component
    {
        public float Speed { get; set; } = 2;
        public SpriteView? View { get; set; }
        public List<Node> Links { get; set; } = [];
    }
}
