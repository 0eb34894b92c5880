/*
 * Exercises the component base classes and their static helpers: broadcasts over the node tree,
 * single instances, keyed routines, callbacks that wait for a fetch, logging hooks, and save
 * paths. The tests build small trees in a TestWorld, mostly from Probe parts made by Part, and
 * compare names, counts or log entries. Reached turns a broadcast into a string of visited names,
 * so one comparison covers the choice of parts, their order and repeated visits.
 */
namespace Marrowvale.Game.Tests.Foundation;

public sealed class ComponentBaseTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Each_broadcast_reaches_its_own_part_of_the_tree_in_order()
    {
        // The tree is top > root > (hidden, nested > nestedPart, last). Root and nested carry an
        // ObjectBase and so start an object scope; hidden is inactive.
        var top = Part("top", null);
        var root = Part("root", top.Node);
        root.Node.Add<ObjectBase>();
        Part("hidden", root.Node).Node.SetActive(false);
        var nested = Part("nested", root.Node);
        nested.Node.Add<ObjectBase>();
        Part("nestedPart", nested.Node);
        Part("last", root.Node);

        Assert.Equal("root", Reached(f => root.Run<Probe>(f.Invoke)));
        // RunChilds enters the nested object but leaves out the inactive part. The object scope
        // variant does the reverse: it reaches hidden and stops before nested.
        Assert.Equal("root nested nestedPart last", Reached(f => root.RunChilds<Probe>(f.Invoke)));
        Assert.Equal("root hidden last", Reached(f => root.RunChildsObjectScope<Probe>(f.Invoke)));
        // Root is named twice because the upward broadcast reaches the starting node two times
        // before it goes on to top.
        Assert.Equal("root root top", Reached(f => root.RunParent<Probe>(f.Invoke)));
        Assert.Equal("root root top", Reached(f => Misc.RunParent<Probe>(root, f.Invoke)));

        var library = root.Node.Add<AdvancedBehaviour>();
        Assert.Equal("root", Reached(f => library.Run<Probe>(f.Invoke)));
        Assert.Equal("root nested nestedPart last", Reached(f => library.RunChilds<Probe>(f.Invoke)));
        Assert.Equal("root hidden last", Reached(f => library.RunChildsObjectScope<Probe, ObjectBase>(f.Invoke)));
        Assert.Equal("root root top", Reached(f => library.RunParent<Probe>(f.Invoke)));

        Assert.Equal(
            "top root hidden nested nestedPart last",
            Reached(f => Misc.RunAll<Probe>(f.Invoke, includeInactive: true))
        );
        Assert.Equal(
            "root",
            Reached(f => AdvancedBehaviour_Old.StaticRun(root, part => f((Probe)part), typeof(Probe)))
        );
        // A null component reaches nobody and does not throw; it leaves exactly one log entry.
        Assert.Equal("", Reached(f => AdvancedBehaviour_Old.StaticRun<Probe>((Component?)null, f.Invoke)));
        Assert.Single(_world.Logged, entry => entry.Message == "component == null on static run");
    }

    [Fact]
    public void The_last_manager_wins_any_tear_down_empties_and_a_template_claims_nothing()
    {
        var first = new Node().Add<RegisterManager>();
        var second = new Node().Add<RegisterManager>();
        _ = new Template(() => new Node().Add<RegisterManager>().Node).Root;
        Assert.Same(second, RegisterManager.Instance);

        // The first manager is no longer the instance, yet destroying it still clears the shared
        // reference to the second.
        first.DestroyNow();
        Assert.Null(RegisterManager.Instance);
    }

    [Fact]
    public void A_keyed_routine_waits_for_activation_resumes_and_never_runs_double()
    {
        var steps = new List<int>();
        var host = new Node().Add<KeyedRoutineBehaviourOld>();
        host.Node.SetActive(false);
        // The second start under the same key replaces the first, so the list later begins with 0
        // and not with 100. Nothing runs while the node is inactive.
        host.StartRoutine("count", Count(100));
        host.StartRoutine("count", Count(0));
        Assert.Empty(steps);

        host.Node.SetActive(true);
        host.Node.SetActive(false);
        _world.Step(3);
        host.Node.SetActive(true);
        // Each activation runs one step at once, and the three world steps in between add none.
        // The 1 shows that the routine went on where it was; a restart would give 0 again.
        Assert.Equal([0, 1], steps);

        host.Enabled = false;
        host.Enabled = true;
        _world.Step();
        var before = steps.Count;
        _world.Step(5);
        // Five frames must add five steps. A second copy left running by the Enabled toggle would
        // add ten.
        Assert.Equal(before + 5, steps.Count);

        IEnumerator Count(int next)
        {
            while (true)
            {
                steps.Add(next++);
                yield return null;
            }
        }
    }

    [Fact]
    public void Callbacks_wait_for_the_fetch_and_later_ones_run_at_once()
    {
        var calls = 0;
        new Node().Add<Fetcher>();
        Fetcher.Instance!.RegisterRunAfterFetch(() => calls++);
        _world.Run(0.4f);
        Assert.Equal(0, calls);

        _world.Run(0.4f);
        Fetcher.Instance.RegisterRunAfterFetch(() => calls += 10);
        // The waiting callback has added 1 by now, and the one registered after the fetch adds its
        // 10 before the registration returns.
        Assert.Equal(11, calls);
    }

    [Fact]
    public void An_error_with_a_key_names_it_in_the_log_and_not_to_the_hook()
    {
        var hooks = new List<string>();
        Log.setCustomKeyEvent += key => hooks.Add($"{key.key}={key.value}");
        Log.errorEvent += hooks.Add;
        Log.infoEvent += hooks.Add;

        Log.Debug("quiet");
        AdvancedBehaviour_Old.StaticSafeRun(() => throw new InvalidOperationException());
        Log.Error("Lost", "Target", "Ball");

        // The key reaches its hook before the error does, and the hook gets the bare message while
        // the log gets the context too. The debug line reaches no hook, and the exception thrown
        // in StaticSafeRun neither escapes nor leaves an entry.
        Assert.Equal(["Target=Ball", "Lost"], hooks);
        Assert.Equal(["quiet", "Lost. Context=[Target, Ball]"], _world.Logged.Select(entry => entry.Message));
    }

    [Fact]
    public void Paths_and_part_searches_stop_at_object_boundaries()
    {
        // The chain is Island > Things > Cart%1 > Seat > Doll (1) > Arm > Hand, with an ObjectBase
        // on the cart and on the doll.
        var outer = new Node("Cart%1", new Node("Things", new Node("Island"))).Add<ObjectBase>();
        var inner = new Node("Doll (1)", new Node("Seat", outer.Node)).Add<ObjectBase>();
        inner.SetId(inner.Name);
        var hand = Part("Hand", new Node("Arm", inner.Node));
        hand.Node.Add<ObjectBottom>();

        Assert.Equal("Island/Things", outer.GetSavePath());
        // A save path leaves out the object itself and starts at the nearest enclosing object,
        // whose name stands in brackets.
        Assert.Equal("(Cart%1)/Seat", inner.GetSavePath());
        Assert.Equal("Arm/Hand", hand.GetPathToParentObjectIncludingThis(false));
        Assert.Equal("(Doll)/Arm/Hand", hand.GetPathToParentObjectIncludingThis(true));
        // The index counts from zero among components of the same type: this is the second Probe,
        // and the ObjectBottom between the two is not counted.
        Assert.Equal(1, hand.Node.Add<Probe>().GetSequenceIndex());
        Assert.Null(outer.FindInObjectScope("Hand"));
        Assert.Same(hand.Node, InteractableObject.FindInObject(outer.Node, "Hand"));
    }

    private static Probe Part(string name, Node? parent) => new Node(name, parent).Add<Probe>();

    private static string Reached(Action<Action<Probe>> broadcast)
    {
        var names = new List<string>();
        broadcast(part => names.Add(part.Name));
        return string.Join(' ', names);
    }

    /// <summary>
    /// Becomes Fetched after half a second, so 0.4 seconds lie before that moment and 0.8 after it.
    /// </summary>
    private sealed class Fetcher : FetchInstanceBehaviour<Fetcher>
    {
        protected override IEnumerator Fetch()
        {
            yield return Wait.Seconds(0.5f);
            m_Status = FetchType.Fetched;
        }
    }
}
