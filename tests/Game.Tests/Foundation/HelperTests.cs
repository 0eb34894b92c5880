/*
 * Covers small helpers that have little in common: random values, searches by name, scales, a
 * trace file, and the measuring and mirroring of a drawing. The tests call the helpers directly on
 * nodes in a TestWorld and compare with results worked out by hand.
 */
namespace Marrowvale.Game.Tests.Foundation;

public sealed class HelperTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Random_helpers_cover_exactly_their_ranges()
    {
        // Both bounds belong to the range, and a hundred draws make it practically certain that
        // each value turns up.
        Assert.Equal([2, 3, 4], Enumerable.Range(0, 100).Select(_ => Misc.Random(2, 4)).Distinct().Order());
        Assert.Matches("^[a-z1-9]{300}$", Misc.RandomString(300));

        int[] cards = [.. Enumerable.Range(0, 20)];
        Misc.Shuffle(cards);
        // This could fail by chance, but only once in 20! shuffles. The sorted comparison below
        // shows that no card is lost or doubled.
        Assert.NotEqual(Enumerable.Range(0, 20), cards);
        Assert.Equal(Enumerable.Range(0, 20), cards.Order());
    }

    [Fact]
    public void Searches_by_name_differ_in_order_and_scales_multiply_down_the_tree()
    {
        var root = new Node("Root") { LocalScale = new(0.5f, 2, 7) };
        var deep = new Node("Hand", new Node("Arm", root));
        var shallow = new Node("Hand", root) { LocalScale = new(2, 3, 5) };

        // The first search goes level by level and meets the shallow hand first. The second
        // follows the Arm branch to its end before it looks at the next child.
        Assert.Same(shallow, Misc.FindDeepChild(root, "Hand"));
        Assert.Same(deep, Misc.FindByName(root, "Hand"));
        // X and Y are products of the two local scales, 0.5 * 2 and 2 * 3, while Z is given as 1.
        Assert.Equal(new(1, 6, 1), SceneObjectHelper.GetLossyScale(shallow));

        Misc.SetGlobalScale(shallow, Vec3.One);
        Near.Equal(Vec3.One, shallow.WorldScale);
    }

    [Fact]
    public void A_trace_is_written_only_for_enabled_keys()
    {
        var home = Environment.CurrentDirectory;
        // The trace goes to a relative Logs folder. The current directory belongs to the whole
        // process, so it must be put back even when an assertion fails.
        Environment.CurrentDirectory = _world.DataFolder;
        try
        {
            new Node().Add<AdvancedTime>();
            _world.Step(2);
            Loger.Log("None", () => "hello");
            // The key is not enabled, so the message function must not be called; if it were, its
            // exception would fail the test.
            Loger.Log("Other", () => throw new InvalidOperationException());

            Assert.Equal("hello   2\n", File.ReadAllText(Assert.Single(Directory.GetFiles("Logs"))));
        }
        finally
        {
            Environment.CurrentDirectory = home;
        }
    }

    [Fact]
    public void A_drawing_is_measured_for_depth_and_for_the_tray_and_mirrors_with_its_creature()
    {
        var horse = new Node("Horse");
        var model = new Node("Model", horse) { LocalPosition = new(0, 0, 0.1f) };
        model.Add(() => new MeshView { Mesh = Mesh.Grid(new(0, 0, 3, 1), 1, 1) });
        _ = new Node("Saddle", model) { LocalPosition = new(0, 0, -0.3f) };
        var depth = horse.Add<DynamicPosition>();
        var item = horse.Add<ObjectToGuiWithVars>();
        var bottom = horse.Add(() => new ObjectBottom { m_Center = Vec3.Right });

        depth.AutoCalc();
        item.AutoFindObjectBounds();
        horse.Add(() => new FlipObjectDragger { m_Model = model }).ApplyState(new HorseDraggerMSD { Flip = true });

        // The model lies at depth 0.1 and the saddle at 0.1 - 0.3 = -0.2, a span of 0.3.
        Assert.Equal(0.3f, depth.m_Distance, 0.001f);
        // A drawing 3 wide and 1 high is described as an upright 1 by 3 area turned by 90 degrees.
        Assert.Equal((1, 3, 90), (item.m_SelectionWidth, item.m_SelectionHeight, item.m_SelectionRotation));
        Near.Equal(new(1.5f * 0.85f, 0.85f), item.GetSelectionCenter());
        Assert.Equal((Vec3.Left, -1), (bottom.GetOffset(ObjectBottomType.Ground), model.LocalScale.X));
    }
}
