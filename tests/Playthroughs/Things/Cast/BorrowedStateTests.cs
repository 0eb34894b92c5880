/*
 * Puts a person under the influence of a ball, the tray, stone, deep ground, a patch or a
 * preparator, and checks what they are like during it or afterwards. Each test opens its own
 * practice island and mostly works on the components directly, so no other island has to be
 * loaded. Where a save matters, the person is looked up again by name after the restart or return,
 * and the new node is the one examined.
 */
using Marrowvale.Game.Features;
using Marrowvale.Game.Islands.DragonPlayground;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Playthroughs.Things.Cast;

/// <summary>What other islands' toys and grounds do to a person.</summary>
public sealed class BorrowedStateTests
{
    /// <summary>
    /// The ball of the catching test lies at x 14, six units to the right, so setting off to catch
    /// it shows as a growing X.
    /// </summary>
    private static readonly Vec2 Home = new(8, -3.5f);

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void A_catcher_comes_back_with_a_ball_that_still_flew(bool flies, bool saved)
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put(People.Girl, Home);
        var ball = play.Put("WingedBall", (14, -3.5));
        var place = girl.Position.XY;
        play.RunUntil(() => ball.State == PlacementStates.IdleGround);
        var flight = ball.Get<BehaviourModelBase>()!;
        // The model type behind "Flight" is the only difference between the cases. The ball is
        // raised by 4 in both, so height alone cannot make her jump for it.
        flight.Add("Flight", flies ? typeof(RovidavBallFlyPlacementModel) : typeof(PlacementModelBase));
        ball.Position += Vec3.Up * 4;
        flight.CreatePlacementModel("Flight")!.SetProcessing(false);

        girl.Get<BehaviourModelBase>()!
            .CreatePlacementModel(
                CharacterBehaviourModel.BallCatching,
                parameters: new LeviathanInertionCatchPlacementModelParams(ball.Get<DynamicObject>()!)
            );
        play.Step();
        // A single step is enough to tell: she has left her place only if the ball counts as
        // flying.
        Assert.Equal(flies, girl.Position.X > place.X + 0.1f);
        if (saved)
        {
            // The save falls while she is away from her place, and must neither stop the catch nor
            // shift the spot she returns to.
            play.SaveNow();
        }
        play.RunUntil(() => girl.State == CharacterBehaviourModel.Stand, withinSeconds: 2);

        Assert.Equal(flies, ball.IsWithin(girl));
        Assert.InRange(Vec2.Distance(place, girl.Position.XY), 0, 0.01f);
    }

    [Fact]
    public void A_save_over_the_open_tray_leaves_a_person_in_the_world_at_full_size()
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put(People.Girl, Home);
        play.OpenTray();
        play.Grab(girl);
        // The finger stays down over the tray, so she already counts as in the GUI although she
        // was never let go there.
        play.FingerMove(new(Screen.Center.X, Screen.Height * 0.1f));
        play.Run(0.5f);
        Assert.True(girl.Get<Character>()!.m_InGui);

        play.SaveNow();
        play.StartAgain(killed: true);

        Assert.Equal((PlacementStates.IdleGround, Vec3.One), (play.Find("Girl").State, play.Find("Girl").LocalScale));
        // She must be missing from the tray's list as well, or she would exist in both places.
        Assert.DoesNotContain(play.Find("Girl"), CharacterSelection.Instance.GetGUIObjects().Select(item => item.Node));
    }

    [Fact]
    public void A_statue_keeps_its_pose_in_the_tray()
    {
        using var play = Playtest.OnPractice();
        var girl = play.Put(People.Girl, Home);
        // Stone is applied before the tray takes her, so Hold has to be true after that change of
        // state too.
        girl.Get<CharacterMaterializer>()!
            .CreateNew(new SimpleAdditionalTextureMaterializer(CharacterMaterializationType.Stone));

        play.PutInTray(girl);

        Assert.True(girl.GetBelow<StateAnimator>()!.GetBool(CharacterAnimations.Hold));
    }

    [Theory]
    [InlineData(SubLayerType.Ocean, PlacementStates.IdleOcean, 1)]
    [InlineData(SubLayerType.Clouds, PlacementStates.IdleClouds, 0.3f)]
    public void A_person_sinks_into_deep_ground_bobs_and_is_no_deeper_next_time(
        SubLayerType ground,
        string state,
        float share
    )
    {
        // The strip is 4 wide and 1 deep with its top at height 0. Enum.Parse goes by name, so a
        // layer without a ground kind of the same name makes the test throw.
        using var play = Playtest.OnPractice(floor =>
            Grounds.Add(
                floor[floor.Mark(8, 0)],
                [new(-2, -1), new(2, -1), new(2, 0), new(-2, 0)],
                Enum.Parse<GroundKind>($"{ground}"),
                floor.Things
            )
        );
        var girl = play.Put(People.Girl, (8, 2));
        var bottom = girl.Get<ObjectBottom>()!;
        // Her body's lower edge should lie share times her drawn height below 0. With an offset of
        // -0.1, a height of 2 and a share of 0.3, that gives 0.1 - 0.6 = -0.5.
        var expected = -bottom.GetOffset(ObjectBottomType.Body).Y - share * bottom.GetDrawnHeight();
        Assert.Equal(expected, girl.Position.Y, 0.1f);

        play.LeaveAndComeBack();
        girl = play.Find("Girl");
        var before = girl.Position.Y;
        play.Run(0.3f);

        Assert.Equal(state, girl.State);
        Assert.NotEqual(before, girl.Position.Y);
        // The tolerance of 0.1 leaves room for bobbing, but not for sinking a second time after
        // the return.
        Assert.Equal(expected, girl.Position.Y, 0.1f);
    }

    [Fact]
    public void A_heart_beats_a_web_trembles_and_each_leaves_its_slot_as_it_was()
    {
        using var play = Playtest.OnPractice();
        var slot = play.Put(People.Girl, Home).GetBelow<Putos>()!;
        var rest = slot.Node.LocalPosition;

        slot.Active(PutosSpriteType.Web);
        // The web does not tremble at once, hence the long limit. Stopping at the first
        // displacement means the switch to hearts happens while the slot is out of place.
        play.RunUntil(() => slot.Node.LocalPosition != rest, withinSeconds: 13);
        slot.Active(PutosSpriteType.Hearts);
        Assert.Equal(rest, slot.Node.LocalPosition);

        play.Run(2);
        var size = slot.Node.LocalScale;
        play.Run(0.3f);
        Assert.NotEqual(size, slot.Node.LocalScale);
    }

    [Fact]
    public void A_placeholder_becomes_a_person_with_the_name_and_head_of_its_parameters()
    {
        using var play = Playtest.OnPractice();
        // Source and parameters come from different people, so the result shows which of the two
        // decides the name.
        var parameters = (DataCharacter)Toys.Template(People.Cook).Get<Character>()!.Parameters!;
        // The ball is put down only to learn which parent holds the toys, so that the placeholder
        // joins them.
        var placeholder = new Node("Placeholder", play.Put(Nursery.Ball, (3, -4)).Parent) { Position = Home };
        placeholder.Add(() =>
            new CharacterPreparator
            {
                m_Auto = true,
                m_Source = Toys.Template(People.Girl),
                m_Parameters = parameters,
            }
        );
        // Nothing calls the preparator; with m_Auto set it has to do its work within these three
        // steps.
        play.Step(3);

        var person = play.Find(parameters.Name);
        Assert.True(placeholder == null);
        Assert.Same(parameters, person.Get<Character>()!.Parameters);
        Assert.NotNull(person.GetBelow<HatTrigger>());

        // Two name endings on two legs make the four capsules counted below.
        new Node().Add(() => new HumanLegColliderSize { m_Humands = [WithLegBodies(person)], m_Radius = 0.3f }).Widen();
        Assert.Equal(
            4,
            person.GetAllBelow<PhysicsCapsule>().Count(body => body.m_Radius == 0.3f && body.Name.Contains("Leg"))
        );

        static Node WithLegBodies(Node person)
        {
            person
                .Subtree()
                .FindAll(node => node.Name.EndsWith("Leg1 1") || node.Name.EndsWith("Leg2 1"))
                .ForEach(leg => leg.GetOrAdd<PhysicsCapsule>());
            return person;
        }
    }
}
