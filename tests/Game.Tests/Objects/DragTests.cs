/*
 * Drives toys with simulated fingers and checks where they land, who takes them and what a save in
 * the middle of a move leaves behind. xUnit creates the class anew for each test case, so _island
 * is a fresh sandbox each time, with Bun and Soap added as toys. A test puts a thing down, calls
 * Carry, which leaves the finger pressed, and then usually lifts it with FingerUp. Frames pass
 * through Step, Run or RunUntil before a resting state is checked.
 */
namespace Marrowvale.Game.Tests.Objects;

public sealed class DragTests : IDisposable
{
    private static readonly Vec3 OnGround = new(0, Sandbox.GroundTop);

    private readonly Sandbox _island = new(_ =>
    {
        Sandbox.AddToy("Bun", bun => Sandbox.AddBody(bun, PhysicsBodyType.StaticInteraction));
        Sandbox.AddToy("Soap", soap => Sandbox.AddBody(soap, PhysicsBodyType.BubblesSource));
    });

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_toy_is_lifted_follows_the_finger_and_falls_with_both_its_sounds()
    {
        var ball = _island.Put("Ball%1", OnGround);
        Assert.Equal(30, GameLoop.Rate);

        _island.Carry(ball, new(4, 2));
        // A carried thing hangs 0.6 above the point given to Carry, so 2 becomes 2.6. Other tests
        // rely on this offset: they place bodies at 1.6 and carry to 1.
        Near.Equal(new(4, 2.6f, -320), ball.Position);
        Assert.Equal(60, GameLoop.Rate);

        _island.FingerUp();
        _island.Step(3);
        // The ball is pressed again while it is still falling. It must stay in PostDrag, so the
        // press neither catches it nor adds a second pick sound to the list below.
        _island.FingerDown(Sandbox.OnScreen(ball.Position));
        Assert.Equal(PlacementStates.PostDrag, Sandbox.StateOf(ball));
        _island.FingerUp();

        _island.RunUntil(() => Sandbox.StateOf(ball) == PlacementStates.IdleGround, withinSeconds: 1.2f);
        _island.Step(10);
        Near.Equal(OnGround.WithX(4), ball.Position);
        Assert.Same(Sandbox.Things, ball.Parent);
        Assert.Equal([PickSounds.Pick, DropSounds.Drop], _island.Sounds.Played);
        Assert.Equal(30, GameLoop.Rate);
        Assert.False(ball.Has<PlacementUpdate>());
        Assert.Empty(DestinationManager.Instance.m_DraggingFolder.Children);
    }

    [Fact]
    public void A_toy_held_at_the_edge_pushes_the_camera_and_stays_under_the_finger()
    {
        var ball = _island.Put("Ball%1", OnGround);
        _island.Carry(ball, new(8.6f, 0));

        Assert.True(CameraControll.Instance.GetLocalPosition().X > 1);
        // Compared on the screen and not in the world, because the camera has moved under the
        // finger; the tolerance is 2 screen units.
        Assert.Equal(_island.FingerPosition().X, Sandbox.OnScreen(ball.Position).X, 2f);
    }

    [Fact]
    public void Two_fingers_carry_two_toys_and_a_third_takes_neither()
    {
        var ball = _island.Put("Ball%1", OnGround);
        var box = _island.Put("Box%1", OnGround.WithX(3));
        _island.Carry(ball, new(-4, 1));
        _island.Carry(box, new(4, 1), finger: 1);
        // Finger 2 presses a ball that finger 0 already holds. The lock session must still name
        // input 0 afterwards, even though finger 2 has been lifted again.
        _island.FingerDown(Sandbox.OnScreen(ball.Position), finger: 2);
        _island.FingerUp(2);

        Assert.Equal("Drag_Input_0", ball.Get<BehaviourModelBase>()!.GetLockSession());
        Assert.Equal((-4, 4), (MathF.Round(ball.Position.X), MathF.Round(box.Position.X)));
        Assert.NotEqual(ball.Position.Z, box.Position.Z);

        // The box is destroyed while finger 1 still holds it, and that finger is never lifted. The
        // frame rate and the dragging folder must recover all the same.
        box.Destroy();
        _island.FingerUp();
        _island.Run(1.5f);
        Assert.Equal(30, GameLoop.Rate);
        Assert.Empty(DestinationManager.Instance.m_DraggingFolder.Children);
    }

    /// <summary>
    /// The offers stand at depths 1 and 2, and a smaller depth is nearer. A blocker at 5 lies
    /// behind both and one at 1.5 hides just the far offer, so near wins twice; a blocker at 1 ties
    /// with the near offer and already shuts it out.
    /// </summary>
    [Theory]
    [InlineData(5, "near")]
    [InlineData(1.5f, "near")]
    [InlineData(1, "nobody")]
    public void The_nearest_offer_in_front_of_every_blocker_takes_a_released_thing(float blockerDepth, string taker)
    {
        var taken = "nobody";
        foreach (var (name, depth) in new[] { ("far", 2), ("near", 1) })
        {
            var mouth = Sandbox.AddBody(
                new Node(name) { Position = new(4, 1.6f, depth) },
                PhysicsBodyType.StaticInteraction
            );
            mouth.Node.Add<Probe>().OnReleasedOver = (self, food) =>
                self.AddInteraction(food, self, () => taken = self.Name, depth);
        }

        Sandbox.AddBody(
            new Node("Curtain") { Position = new(4, 1.6f, blockerDepth) },
            PhysicsBodyType.InteractionBlock
        );
        _island.Carry(_island.Put("Bun%1", OnGround), new(4, 1));
        _island.FingerUp();

        Assert.Equal(taker, taken);
    }

    [Fact]
    public void A_held_tool_touches_its_targets_until_it_is_let_go()
    {
        var cheek = Sandbox
            .AddBody(new Node("Cheek") { Position = new(4, 1.6f) }, PhysicsBodyType.BubblesTarget)
            .Node.Add<Probe>();
        // The finger is still down after Carry, so the first check sees the touch during the hold
        // and the second sees it end on release.
        _island.Carry(_island.Put("Soap%1", OnGround), new(4, 1));
        Assert.Equal(["enter Soap%1"], cheek.Heard);

        _island.FingerUp();
        Assert.Equal(["enter Soap%1", "exit Soap%1"], cheek.Heard);
    }

    [Fact]
    public void A_prop_without_states_takes_one_finger_at_a_time_and_is_released_by_a_save()
    {
        var bell = Sandbox.AddBody(new Node("Bell"), PhysicsBodyType.Click).Node.Add<Probe>();
        _island.Step();
        _island.FingerDown(Sandbox.OnScreen(Vec3.Zero), finger: 1);
        _island.Tap(Sandbox.OnScreen(Vec3.Zero), finger: 2);
        // The save itself sends the first "up" to the bell. Lifting finger 1 afterwards must not
        // add another, and the bell must accept a new finger. The tap by finger 2 leaves no trace,
        // since finger 1 held the bell at that time.
        Sandbox.Save();
        _island.FingerUp(1);
        _island.Tap(Sandbox.OnScreen(Vec3.Zero));

        Assert.Equal(["down 1", "up", "down 0", "up"], bell.Heard);
    }

    [Theory]
    [InlineData("held")]
    [InlineData("falling")]
    [InlineData("over the tray")]
    public void A_save_in_mid_move_lands_the_thing_once(string when)
    {
        var doll = _island.Put("Doll%1", OnGround.WithY(0));
        if (when == "over the tray")
        {
            CharacterSelection.Instance.TogglePanel();
        }

        _island.Carry(doll, new(4, when == "over the tray" ? -3 : 2));
        if (when == "falling")
        {
            _island.FingerUp();
            _island.Step(5);
        }

        Sandbox.Save();
        Assert.Empty(CharacterSelection.Instance.GetGUIObjects());
        Assert.True(doll.Get<PhysicsBody>()!.IsEnabled());
        _island.ComeBack();

        // Coming back rebuilds the things, so the doll has to be looked up again. Assert.Single
        // also shows that the save wrote it once, and not both as a tray item and as a thing on
        // the ground.
        doll = Assert.Single(Sandbox.Movables).Node;
        Near.Equal(OnGround.WithX(4), doll.Position);
        Assert.Equal((PlacementStates.IdleGround, Vec3.One), (Sandbox.StateOf(doll), doll.LocalScale));
    }

    [Fact]
    public void Things_let_go_over_the_tray_line_up_in_it_and_are_there_after_coming_back()
    {
        CharacterSelection.Instance.TogglePanel();
        // The right doll goes in first, yet the row is expected to start with the left one. The
        // order therefore follows where the dolls were let go, not when.
        foreach (var (id, x) in new[] { ("Doll%right", 4), ("Doll%left", -4) })
        {
            _island.Carry(_island.Put(id, Vec3.Zero), new(x, -4));
            _island.FingerUp();
        }

        _island.Run(2);
        AssertRow();
        // The tray must close by itself within 4 seconds. The save is then made with the tray
        // hidden, and its row must still be there when it is opened again after the return.
        _island.RunUntil(() => !CharacterSelection.Instance.Node.IsActive, withinSeconds: 4);

        Sandbox.Save();
        _island.ComeBack();
        Assert.False(CharacterSelection.Instance.Node.IsActive);
        CharacterSelection.Instance.TogglePanel();
        _island.Run(1);
        AssertRow();

        static void AssertRow()
        {
            var row = CharacterSelection.Instance.GetGUIObjects();
            Assert.Equal(["Doll%left", "Doll%right"], row.Select(item => item.Name));
            Assert.Equal([-1.1f, 1.1f], row.Select(item => MathF.Round(item.Node.Position.X, 2)));
            Assert.All(row, item => Assert.Equal(Vec3.One * 0.85f, item.Node.LocalScale));
            Assert.All(row, item => Assert.Equal(5, item.GetAllBelow<PhysicsSelectionBody>().Length));
            // In the tray a doll is touched through its five selection bodies, while its own body
            // is switched off.
            Assert.All(row, item => Assert.False(item.Get<PhysicsBody>()!.IsEnabled()));
        }
    }

    [Fact]
    public void A_thing_that_leaves_the_tray_before_its_first_frame_can_be_touched()
    {
        var doll = _island.Put("Doll%1", OnGround).Get<BehaviourModelBase>()!;
        // No frame runs between the two states. Entering the tray turns the body off, so leaving
        // at once must turn it on again, even if the tray model never had an update.
        doll.CreatePlacementModel(PlacementStates.Selector);
        doll.CreatePlacementModel(PlacementStates.PostDrag);

        Assert.True(doll.Get<PhysicsBody>()!.IsEnabled());
    }
}
