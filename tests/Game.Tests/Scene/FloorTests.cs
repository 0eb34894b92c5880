/*
 * Checks moving between floors: camera switches, hiding of floors, elevators, the buttons that
 * start a ride, and clouds that pass over the scene. A switch takes time unless it is instant, so
 * the tests start one, run the clock for part or all of it and look at what holds at that moment.
 * The Sandbox floors are centred on y = 0 and y = 12, and the camera's height tells which one it
 * has reached. Buttons that ask questions first are tested with a question system that gives its
 * reward only when the test says so.
 */
using Marrowvale.Learning.Questions;

namespace Marrowvale.Game.Tests.Scene;

public sealed class FloorTests : IDisposable
{
    private readonly Sandbox _island = new();

    private static CameraControll View => CameraControll.Instance;
    private static Node[] Floors => FloorsManager.Instance.GetFloorTransforms();

    public void Dispose() => _island.Dispose();

    [Fact]
    public void Floor_numbers_are_clamped_and_a_floor_narrower_than_the_view_ends_at_its_right()
    {
        // Floor 99 becomes the last one, 1, but x = 100 is taken as it is, although the area ends
        // at 20.
        View.SwitchFloor(99, position: 100, instant: true);
        Assert.Equal((1, new Vec2(100, 12)), (View.Floorer.GetCurrentFloor(), View.GetLocalPosition().XY));
        // The height 6 lies in the gap, equally far from the centres 0 and 12, and counts as the
        // lower floor.
        Assert.Equal(0, View.Floorer.GetFloorByPosition(new(0, 6)));

        // The floor is 10 wide, while the view at size 5 is about 17.8 wide and cannot fit. The
        // view's right edge is then put on x = 10, which leaves the camera at about 1.1.
        View.Floorer.SetFloorRect(1, new(0, 7, 10, 10));
        Assert.Equal(10 - 5 * Screen.Aspect, View.Floorer.LimitPositionForCamera(Vec3.Zero, soft: false).X, 0.001f);
    }

    [Fact]
    public void The_floor_chosen_last_stays_and_opening_all_floors_calls_the_switch_off_off()
    {
        FloorsManager.Instance.EnableSingleFloor(0);
        _island.Run(0.3f);
        // The first choice is still waiting to take effect after 0.3 seconds. The second has to
        // replace it, or the wrong floor would be switched off.
        FloorsManager.Instance.EnableSingleFloor(1);
        _island.Run(1);
        Assert.Equal([false, true], Floors.Select(floor => floor.IsActive));

        FloorsManager.Instance.EnableSingleFloor(1);
        FloorsManager.Instance.EnableAllFloors(true);
        _island.Run(1);
        Assert.All(Floors, floor => Assert.True(floor.IsActive));
    }

    [Fact]
    public void A_ride_lands_what_is_held_shuts_out_fingers_and_shows_the_tops_until_all_requests_end()
    {
        var top = new Node("Top");
        TopsManager.Instance.m_Tops = [top];
        var ball = _island.Put("Ball%1", Vec3.Zero);
        _island.Carry(ball, to: new(2, 2));
        View.SwitchFloor(1, position: 0, instant: false);
        // A second request with its own key. When the ride ends and drops its request, this one
        // keeps the tops visible.
        TopsManager.Instance.Set(true, TopsManager.PanelKey);
        // The ride ends between 1.6 and 1.8 seconds. Just before that, inputs are still off and
        // the ball has landed on the floor where it was held, not on the one the camera goes to.
        _island.Run(1.6f);
        Assert.Equal(("IdleGround", false), (Sandbox.StateOf(ball), InputProcess.Instance.m_InputsEnabled));
        Assert.True(ball.IsWithin(Floors[0]));

        _island.Run(0.2f);
        Assert.True(InputProcess.Instance.m_InputsEnabled && top.IsActive);
        TopsManager.Instance.Set(false, TopsManager.PanelKey);
        Assert.False(top.IsActive);
    }

    [Fact]
    public void An_elevator_waits_rides_and_ignores_floors_it_does_not_serve()
    {
        var lift = new Node("Lift").Add<Elevator>(made =>
        {
            made.m_Transform = made.Node;
            // The heights for floors 0, 1 and 2, where -1000 marks a floor that the lift does not
            // serve. A call to floor 2 changes neither floor nor height.
            made.m_ElevatorFloorPosition = [1, 9, -1000];
            made.m_EndSound = DropSounds.Stone;
        });
        _island.Step();
        lift.MoveToFloor(2, silent: false);
        Assert.Equal((0, 1), (lift.m_Floor, lift.Node.Position.Y));

        lift.MoveToFloor(1, silent: false);
        _island.Run(1.7f);
        Assert.Equal(5, lift.Node.Position.Y, 0.15f);
        // Calling the lift again to the floor it is riding to must not start the ride over. Height
        // 5 is halfway from 1 to 9, and 1.1 seconds later it has arrived.
        lift.MoveToFloor(1, silent: false);
        _island.Run(1.1f);
        Assert.Equal(9, lift.Node.Position.Y, 0.001f);

        // A silent move jumps within the call and plays nothing, so the one sound heard belongs to
        // the ride before.
        lift.MoveToFloor(0, silent: true);
        Assert.Equal(1, lift.Node.Position.Y);
        Assert.Equal([DropSounds.Stone], _island.Sounds.Played);
    }

    /// <summary>
    /// A positive speed carries the cloud to the left: it passes -11 and comes in at 11. A negative
    /// one carries it to the right, past 9 and in at -9. The tolerance covers the drift after the
    /// jump.
    /// </summary>
    [Theory]
    [InlineData(1, -10.9f, 11)]
    [InlineData(-1, 8.9f, -9)]
    public void A_cloud_that_has_passed_its_marker_comes_in_on_the_other_side(float speed, float from, float to)
    {
        var cloud = new Node("Cloud") { Position = new(from, 3, 20) }.Add<SpriteView>();
        cloud.Sprite = new ArtSheet("Sky", """<svg><rect id="Cloud" width="200" height="50"/></svg>""")["Cloud"].Sprite;
        new Node("Sky").Add(() =>
            new CloudsMover
            {
                m_Speed = speed,
                m_Renderers = [cloud],
                m_L = new() { Position = new(-10, 0) },
                m_R = new() { Position = new(10, 0) },
            }
        );
        _island.Run(0.2f);
        Near.Equal(new(to, 3, 20), cloud.Node.Position, within: 0.2f);
    }

    /// <summary>
    /// The presses are all made on floor 1, and none adds to another: "up up" leads to 2, not 3. A
    /// reward for something else drops the waiting press, so the compulsory one that follows in the
    /// last case moves nothing.
    /// </summary>
    [Theory]
    [InlineData("up up", "compulsory", 2)]
    [InlineData("up down", "compulsory", 0)]
    [InlineData("down up", "compulsory", 2)]
    [InlineData("up", "coins", 1)]
    public void Only_the_last_arrow_pressed_moves_and_only_for_its_own_reward(string presses, string reward, int floor)
    {
        // Two more areas at the same distance of 12 make four floors, so floor 1 has room above it
        // for a second step.
        View.Floorer.m_FloorRects.AddRange([new(-20, 19, 40, 10), new(-20, 31, 40, 10)]);
        View.SwitchFloor(1, position: 0, instant: true);
        var questions = BrindleRewardSystem.INSTANCE = new Node("Questions").Add<UnfinishedQuestions>();
        var up = new Node("Up").Add<FloorUpButton>();
        var down = new Node("Down").Add<FloorDownButton>();
        foreach (var press in presses.Split(' '))
        {
            (press == "up" ? up : (FloorStepButton)down).Do();
            _island.Step();
        }
        Assert.Equal(1, View.Floorer.GetCurrentFloor());

        questions.GiveReward(reward, 0);
        // In the compulsory cases this is the second such reward. It must do nothing, because the
        // first has used up the press.
        questions.GiveReward("compulsory", 0);
        _island.Run(2);
        Assert.Equal(floor, View.Floorer.GetCurrentFloor());
    }

    [Fact]
    public void A_lift_button_leads_to_its_floor_without_questions()
    {
        BrindleRewardSystem.INSTANCE = new Node("Questions").Add<UnfinishedQuestions>();
        // This button goes to a fixed floor. The question system in place never gives a reward, so
        // arriving shows that none was needed.
        Sandbox.AddBody(new Node(), PhysicsBodyType.Click).Node.Add<FloorButtonDoubleImages>().m_Floor = 1;
        _island.Step();
        _island.Tap(Screen.Center);
        _island.Run(2);
        Assert.Equal(12, View.GetLocalPosition().Y, 0.001f);
        Assert.Equal([PickSounds.Plastic], _island.Sounds.Played);
    }

    /// <summary>
    /// Leaves out the asking, so a press stays open until the test calls GiveReward itself.
    /// </summary>
    private sealed class UnfinishedQuestions : BrindleRewardSystemMath
    {
        public override void StartCompulsoryQuestions(
            string rewardId,
            int numberOfQuestions,
            float questionCurrencyValue
        ) { }
    }
}
