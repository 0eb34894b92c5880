/*
 * Tests copying of nodes and components, both from templates and from live trees, and the signals
 * that are copied with them. Machine gathers the kinds of members a copy must deal with: arrays,
 * lists, tuples, dictionaries, delegates and values with private setters. The tests change one
 * side after copying and check that the other keeps its own state.
 */
namespace Marrowvale.Engine.Tests.Tree;

public sealed class CopyTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_template_is_readable_but_gets_no_callbacks_and_registers_nothing()
    {
        var diary = new Diary();
        var template = new Template(
            "Toy",
            () =>
            {
                // This name does not last: a spawned copy is called after the template,
                // "Toy(Clone)".
                var root = Probe.On("ignored", diary).Node;
                new Node("Lid", root) { LocalPosition = Vec3.Up }.Add<Machine>();
                return root;
            }
        );

        Assert.Equal(Vec3.Up, template.Root["Lid"].Position);
        _world.Step();
        Assert.Empty(diary);
        Assert.False(template.Root.GetBelow<Machine>()!.Registered);
        Assert.Empty(Stage.Roots);

        var copy = template.Spawn(new Vec3(5, 0), Quat.Identity);
        Assert.Equal("Toy(Clone).create Toy(Clone).on", diary.Read());
        // Registered is false on the template's machine, so a true here was set by the copy's own
        // constructor and not carried over.
        Assert.True(copy.GetBelow<Machine>()!.Registered);
        Assert.Equal(new Vec3(5, 1), copy["Lid"].Position);
        // Copying a single part out of a template gives a live node, not another template part.
        Assert.True(template.Root["Lid"].Copy().IsActive);
    }

    [Fact]
    public void References_into_the_tree_follow_the_copy_and_all_others_are_shared()
    {
        var outside = new Node("Outside");
        var root = new Node("Root");
        var wheel = new Node("Wheel", root);
        var manual = new TextResource("shared");
        var original = root.Add<Machine>(machine =>
        {
            machine.Parts = [wheel, outside];
            machine.Slots = [new() { Where = wheel }];
            machine.Pair = (wheel, 3);
            machine.ByName["wheel"] = wheel;
            machine.Manual = manual;
            machine.Pressed.Bind(machine.Count);
            machine.Pressed.Bind(() => wheel.Name = "Turned");
            machine.Pressed.Add(() => outside.Name = "Listened");
        });
        // Leaves the original at 1, so a count that came over would show in the copy, which must
        // start at 0.
        original.Count();

        var copy = root.Copy(root).Get<Machine>()!;
        var newWheel = Assert.Single(copy.Node.Children);

        Assert.Equal([newWheel, outside], copy.Parts);
        // Looking up "WHEEL" also shows that the copied dictionary keeps its case-insensitive
        // comparer.
        Assert.All([copy.Slots[0].Where, copy.Pair.Node, copy.ByName["WHEEL"]], node => Assert.Same(newWheel, node));
        Assert.Same(manual, copy.Manual);
        Assert.Same(wheel, original.Slots[0].Where);
        Assert.Equal(0, copy.Counted);

        copy.Pressed.Raise();
        copy.Table["count"]();
        // Raising runs the bound Count on the copy, and its table runs it again, which makes 2;
        // the original stays at 1.
        Assert.Equal((1, 2), (original.Counted, copy.Counted));
        // The wheel caught by the bound lambda was exchanged for the new one. The listener given
        // to Add did not come along, so Outside keeps its name.
        Assert.Equal(("Wheel", "Turned", "Outside"), (wheel.Name, newWheel.Name, outside.Name));
    }

    [Fact]
    public void A_collection_of_an_unknown_kind_is_refused_rather_than_shared()
    {
        var root = new Node("Root").Add<Queueing>().Node;
        // The message names the kind of collection, which tells the reader what to replace.
        Assert.Contains("LinkedList", Assert.Throws<NotSupportedException>(() => root.Copy()).Message);
    }

    [Fact]
    public void One_component_can_be_copied_onto_another_node()
    {
        var original = new Node().Add<Machine>(machine =>
        {
            machine.Parts = [machine.Node];
            machine.Enabled = false;
        });

        var copy = new Node().AddCopyOf(original);

        // With just the component copied, its own old node counts as outside: the new array still
        // points to the original's node.
        Assert.Equal(original.Parts, copy.Parts);
        Assert.NotSame(original.Parts, copy.Parts);
        Assert.False(copy.Enabled);
    }

    [Fact]
    public void A_signal_runs_bound_listeners_first_and_walks_a_snapshot()
    {
        var diary = new Diary();
        var signal = new Signal<string>();
        signal.Add(diary.Add);
        signal.Add(diary.Add);
        signal.Bind(text =>
        {
            diary.Add("bound");
            // The removal comes while the signal is being raised, yet both x entries follow,
            // because that round walks the listeners as they were at its start.
            signal.Remove(diary.Add);
        });

        signal.Raise("x");
        signal.RemoveAll();
        signal.Raise("y");

        // The bound listener runs first although it came last. RemoveAll leaves it in place, so
        // raising y adds one more "bound" and nothing else.
        Assert.Equal("bound x x bound", diary.Read());
    }

    private sealed class Slot
    {
        public Node? Where;
    }

    private sealed class Machine : Component
    {
        public readonly Dictionary<string, Node> ByName = new(StringComparer.OrdinalIgnoreCase);
        public Node[] Parts = [];
        public List<Slot> Slots = [];
        public (Node? Node, int Size) Pair;

        /// <summary>
        /// Runs for each instance, copies included, so the table calls the Count of its own
        /// machine.
        /// </summary>
        public Machine() => (Registered, Table) = (!IsTemplatePart, new() { ["count"] = Count });

        public TextResource? Manual { get; set; }
        public Signal Pressed { get; } = new();
        public Dictionary<string, Action> Table { get; }
        public bool Registered { get; private set; }
        public int Counted { get; private set; }

        public void Count() => Counted++;
    }

    private sealed class Queueing : Component
    {
        public LinkedList<Node> Waiting = [];
    }
}
