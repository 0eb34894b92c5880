/*
 * Checks that components with little behaviour of their own do no harm, and that small subclasses
 * keep the one difference they have. Each test builds its own sandbox island, adds toys with the
 * types in question, and sends them through ordinary play such as carrying, saving, entering the
 * tray or leaving a seat. The marker test compares a marked toy with a plain ball; the others
 * check a state, a flag or a position directly.
 */
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Tests.Objects;

/// <summary>Markers, and subclasses that add little or nothing to their base.</summary>
public sealed class PlainVariantTests
{
    [Fact]
    public void Markers_and_bare_hooks_change_nothing_about_a_toy_or_its_save()
    {
        Type[] markers =
        [
            typeof(AutoDestroyComponent),
            typeof(AutoDestroyObjectsManager),
            typeof(CharSnapSelectificator),
            typeof(CharacterSpriter),
            typeof(CharacterSpriterEntity),
            typeof(ClothesOptimizator),
            typeof(DelegateTypes),
            typeof(DistanceConstrain),
            typeof(DrawPolyCollider),
            typeof(MapDebugLine),
            typeof(MapTakePositionCopy),
            typeof(MapTrackDebugLine),
            typeof(MouthEaterResolve),
            typeof(NoPoolObject),
            typeof(OptiAnimationBase),
            typeof(SvgCombiner),
            typeof(SvgCombinerRenderer),
            typeof(SvgToPngRestoreMark),
            typeof(TweenRotationBase),
        ];
        // The marked toy carries the whole list at once and also has a behaviour model of its own,
        // so a difference from the ball points to one of these types but does not say which.
        using var island = new Sandbox(_ =>
            Sandbox.AddToy<ObjectForGuiBehaviourModel>(
                "Marked",
                toy => Array.ForEach(markers, marker => toy.Add(marker))
            )
        );

        // Both toys make the same journey in the same island. The finger is not lifted after
        // Carry, so the save has to end the drag, and the toy is looked up by its id because
        // coming back rebuilds it. Depth is left out of the comparison.
        Assert.Equal(AfterAVisit("Ball%1"), AfterAVisit("Marked%1"));

        (Vec2, Vec3, string) AfterAVisit(string id)
        {
            island.Carry(island.Put(id, new(-4, -4)), to: new(3, 1));
            Sandbox.Save();
            island.ComeBack();
            var toy = Sandbox.Find(id)!;
            return (toy.Position.XY, toy.LocalAngles, Sandbox.StateOf(toy));
        }
    }

    /// <summary>
    /// The last row is the counterexample: a CharacterNoGuiBase starts like the others, but asking
    /// it to move to the tray must leave m_InGui false.
    /// </summary>
    [Theory]
    [InlineData(typeof(CharacterHarpy), true)]
    [InlineData(typeof(NotGiantCharacter), true)]
    [InlineData(typeof(GiantRock), true)]
    [InlineData(typeof(CharacterNoGuiBase), false)]
    public void A_figure_without_a_head_starts_and_enters_the_tray_if_its_kind_may(Type kind, bool enters)
    {
        using var island = new Sandbox(_ => Sandbox.AddToy<CharacterBehaviourModel>("Figure", toy => toy.Add(kind)));
        var figure = island.Put("Figure%1", Vec3.Zero).Get<CharacterBase>()!;

        figure.MoveObjectToGui();

        Assert.Equal(enters, figure.m_InGui);
    }

    [Fact]
    public void A_hovering_character_stays_in_the_air_where_it_is_let_go()
    {
        using var island = new Sandbox(_ =>
            Sandbox.AddToy<LeviathandCharacterBehaviourModel>(
                "Ghost",
                toy => toy.Add(() => new NoParametersObjectDragger { m_Width = 2 })
            )
        );
        var ghost = island.Put("Ghost%1", new(0, -4));

        island.Carry(ghost, to: new(3, 1));
        island.FingerUp();
        // Two seconds are more than a ball needs to reach the ground from this height, so a ghost
        // that is still between 1 and 2.2 is really hovering. It was let go at about 1.6.
        island.Run(2);

        Assert.InRange(ghost.Position.Y, 1, 2.2f);
        Assert.Equal(2, ghost.Get<ObjectDragger>()!.GetSelectionWidth());
    }

    [Fact]
    public void A_baby_that_is_taken_out_of_its_seat_sits_up_again()
    {
        using var island = new Sandbox();
        var baby = island.Put("Ball%1", Vec3.Zero);
        var rig = baby.Follows(new StateGraph().State(new MotionClip("Idle")).While("Lay", new MotionClip("Lay")));
        var animator = baby.Add(() => new BabyAnimator { m_Animator = rig });
        var snapper = baby.Add<BabySnapper>();
        island.Step();
        // The Lay animation is switched on by hand first; without that, the final check would hold
        // even if the release did nothing.
        animator.SetMainAnimation("Lay");
        Assert.True(rig.GetBool("Lay"));

        snapper.OnReleased(new Node("Cot").Add<SnapperHolder>());

        Assert.False(rig.GetBool("Lay"));
    }

    [Fact]
    public void A_list_creator_hands_its_thing_to_the_finger()
    {
        using var island = new Sandbox();
        // The pile is a prop beside the folder of things and does not count as movable. The single
        // movable found at the end must therefore be the ball created from the template, and its
        // InputDown state shows that the finger on the pile has passed to it.
        var pile = Sandbox.AddProp("Pile%1", Sandbox.Things.Parent!);
        pile.Add(() =>
            new ObjectsListInstanceCreator
            {
                m_PossibleObjectsToCreate = [TemplatesManager.Instance.GetTemplate("Ball")!],
            }
        );
        Sandbox.AddBody(pile, PhysicsBodyType.Click);
        island.Step();

        island.Carry(pile, to: new(3, 1));

        Assert.Equal(PlacementStates.InputDown, Sandbox.StateOf(Assert.Single(Sandbox.Movables).Node));
    }
}
