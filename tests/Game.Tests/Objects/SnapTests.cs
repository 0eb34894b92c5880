/*
 * Drops pegs on holders in a sandboxed island and checks who may snap, where a thing lands and
 * which state it ends in. Each test builds its own island through NewIsland, then fills it with
 * Peg and AddHolder. Some tests move a simulated finger and let time run, as DropOnHolder does;
 * others call CanSnap, FastSnap or CreatePlacementModel directly to leave the finger out. The
 * island is disposed when its test ends.
 */
namespace Marrowvale.Game.Tests.Objects;

public class SnapTests
{
    private static readonly Vec2 Place = new(4, 1);

    /// <summary>
    /// The door shares the holder's X and Y, so only its Z decides: at -1 it blocks the drop and
    /// the count stays 0, at 1 the peg snaps and the count is 1.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void A_blocker_hides_only_a_holder_that_is_behind_it(float blockerZ, bool snaps)
    {
        using var island = NewIsland();
        var holder = AddHolder<SnapperHolder>(island);
        Sandbox.AddBody(
            new("Door", island.Root) { Position = Place.WithZ(blockerZ) },
            PhysicsBodyType.InteractionBlockInvertDirection
        );
        DropOnHolder(island, Peg(island));
        Assert.Equal(snaps ? 1 : 0, holder.GetSnappedCount());
    }

    [Fact]
    public void No_finger_takes_a_thing_that_is_sliding_in_and_a_one_time_holder_takes_it_once()
    {
        using var island = NewIsland();
        var holder = AddHolder<OneTimeSnapperHolder>(island);
        var peg = Peg(island);
        island.Carry(peg, Place);
        island.FingerUp();
        // No time is run between the release and this touch, so the slide is still under way. Had
        // the finger taken the peg, its state would no longer be Snap.
        island.FingerDown(Sandbox.OnScreen(peg.Position));
        Assert.Equal(PlacementStates.Snap, Sandbox.StateOf(peg));
        island.FingerUp();
        island.Run(0.4f);
        Assert.Equal(1, holder.GetSnappedCount());

        // Carrying the peg off empties the holder, and the drop that follows is refused, hence 0
        // and not 1.
        DropOnHolder(island, peg);
        Assert.Equal(0, holder.GetSnappedCount());
    }

    [Fact]
    public void A_holder_refuses_its_own_object_and_waits_for_its_rivals()
    {
        using var island = NewIsland();
        var first = Peg(island).Get<Snapper>()!;
        var second = Peg(island).Get<Snapper>()!;
        var holder = AddHolder<SnapperHolder>(island);
        var rival = AddHolder<SnapperHolder>(island);
        // A thing in the holder must block both others by different links: the twin shares the
        // holder's node, while the rival names the holder in its own list.
        var twin = holder.Node.Add(() =>
            new SnapperHolderAnySnapper { m_SnapTransforms = [new("Other", holder.Node)] }
        );
        rival.m_ConcurentSnapperHolders = [holder];
        Assert.True(rival.CanSnap(second) && twin.CanSnap(second));

        holder.FastSnap(first);
        Assert.False(rival.CanSnap(second) || twin.CanSnap(second));
        SceneObjectHelper.ReleaseSM(first);
        Assert.True(rival.CanSnap(first) && twin.CanSnap(first));

        // This holder sits on the second peg itself, so it may take the first peg but never the
        // one that carries it.
        var carried = second.Node.Add(() =>
            new SnapperHolderAnySnapper { m_SnapTransforms = [new("In", second.Node)] }
        );
        Assert.True(carried.CanSnap(first));
        Assert.False(carried.CanSnap(second));
    }

    [Fact]
    public void A_turned_mark_lands_on_the_spot_but_a_nested_things_mark_is_ignored()
    {
        using var island = NewIsland();
        var holder = AddHolder<SnapperHolder>(island);
        var peg = Peg(island);
        holder.SetSnapTransformName("Eye");
        var outer = Peg(island);
        var eye = new Node("Eye", peg) { LocalPosition = new(1, 0), LocalAngles = new(0, 0, 90) };
        peg.SetParent(outer);
        // The mark hangs below the inner peg, which has a Snapper of its own, so the outer peg
        // must not use it and gets no offset.
        Assert.Equal(Vec3.Zero, outer.Get<Snapper>()!.GetPositionOffset(holder));

        holder.FastSnap(peg.Get<Snapper>()!);
        // The mark is turned by 90 and one unit from the peg's pivot, so the whole peg turns and
        // its pivot ends one unit off the spot while the mark sits on it.
        Assert.True(eye.Position == Place && peg.LocalAngles.Z == 90);
        Assert.Equal(PlacementStates.IdleAfterSnap, Sandbox.StateOf(peg));
    }

    /// <summary>
    /// deepAtOnce tells whether Z is already -2 after 0.1 seconds, arrives whether the whole local
    /// position equals the target after 0.5. Snap does both, SnapJumpIn takes the depth early but
    /// ends elsewhere, and MountSnap gets to the depth only later.
    /// </summary>
    [Theory]
    [InlineData(PlacementStates.Snap, true, true, PlacementStates.IdleAfterSnap)]
    [InlineData(PlacementStates.SnapJumpIn, true, false, PlacementStates.IdleAfterSnap)]
    [InlineData(PlacementStates.MountSnap, false, true, PlacementStates.IdleAfterMount)]
    public void Each_slide_has_its_own_way_and_reports_once(string state, bool deepAtOnce, bool arrives, string idle)
    {
        using var island = NewIsland();
        var peg = Peg(island);
        var spot = new Node("Spot", island.Root) { Position = Place };
        var calls = 0;
        Vec3 target = new(0, 0, -2);
        // The mount state needs its own parameter class, while both snap states share the jumpy
        // one; a new row in the theory has to fit one of the two.
        PlacementModelBaseParams parameters =
            state == PlacementStates.MountSnap
                ? new StandardMountSnapPlacementModelParams(spot, target, Vec3.Zero, Vec3.One, () => calls++)
                : new StandardSnapJumpyInPlacementModelParams(spot, target, new(0, 0, 30), Vec3.One, () => calls++, 0);
        peg.Get<BehaviourModelBase>()!.CreatePlacementModel(state, "", parameters);
        island.Run(0.1f);
        Assert.Equal(deepAtOnce, peg.LocalPosition.Z == target.Z);
        island.Run(0.4f);
        Assert.Equal((arrives, idle, 1), (peg.LocalPosition == target, Sandbox.StateOf(peg), calls));
    }

    [Fact]
    public void A_basket_clones_its_missing_spots_and_shrinks_a_wide_thing_to_fit()
    {
        using var island = NewIsland();
        var basket = AddHolder<UnlimitedAnySnapperHolder>(island);
        basket.m_VisibleCount = 3;
        basket.m_Step = 0.5f;
        basket.m_Width = 1;
        basket.m_StackTranform = new Node("Stack", basket.Node);
        var wide = Peg(island);
        // Only one spot was given, so two clones fill the count of 3. Each lies one step of 0.5
        // further down in Z: 0, -0.5, -1.
        Assert.Equal(
            [("Spot", 0), ("Spot_1", -0.5f), ("Spot_2", -1)],
            basket.GetSnapTransforms().Select(spot => (spot.Name, spot.LocalPosition.Z))
        );

        // A width of 2 in a basket of width 1 gives a scale of 1 / 2 = 0.5.
        wide.Get<ObjectBottom>()!.m_Width = 2;
        basket.FastSnap(wide.Get<Snapper>()!);
        Assert.Equal((0.5f, Place.X), (wide.WorldScale.X, wide.Position.X));
    }

    /// <summary>
    /// The toy's name must stay equal to the one in AddHolder's m_SnapNames, or the holders there
    /// would no longer list it.
    /// </summary>
    private static Sandbox NewIsland() =>
        new(_ =>
        {
            Sandbox.AddToy("Peg", toy => Sandbox.AddBody(toy.Add<Snapper>().Node, PhysicsBodyType.Snapper));
            TemplatesManager.PublishLists();
        });

    private static Node Peg(Sandbox island) => island.Put(RegistratorNamesAndIds.GenerateId("Peg"), Vec3.Zero);

    private static T AddHolder<T>(Sandbox island)
        where T : SnapperHolder, new()
    {
        // Holders from here all stand at Place, so two in one island overlap, and the prop itself
        // serves as the single snap spot.
        var prop = Sandbox.AddProp(RegistratorNamesAndIds.GenerateId("Rack"), island.Root, Place);
        Sandbox.AddBody(prop, PhysicsBodyType.SnapperHolder);
        return prop.Add(() =>
            new T
            {
                m_SnapTransforms = [new("Spot", prop)],
                m_ParameterObject = new DataSnapperHolder { m_SnapNames = ["Peg"] },
            }
        );
    }

    private static void DropOnHolder(Sandbox island, Node thing)
    {
        island.Carry(thing, Place);
        island.FingerUp();
        // A second outlasts the slide, so callers can read a settled count.
        island.Run(1);
    }
}
