/*
 * Checks who gets a finger, how the camera travels and how much it shows, on a Sandbox island. The
 * camera is driven through CameraControll: ChangeMover and ChangeZoomer put another mover or
 * zoomer in charge, time is run on, and position or size is read back. Those made for a single
 * trip are expected to hand over to CameraUserMover or CameraZoomer when they are done. The screen
 * measures 1920 by 1080 pixels, so at the plain view size of 5 one world unit covers 108 pixels.
 */
namespace Marrowvale.Game.Tests.Scene;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so every case starts on its own island with
    /// the camera at the origin.
    /// </summary>
    private readonly Sandbox _island = new();

    private static CameraControll View => CameraControll.Instance;
    private static Vec3 Centre => View.GetLocalPosition().WithZ(0);

    public void Dispose() => _island.Dispose();

    [Fact]
    public void The_front_thing_takes_the_finger_and_a_blocker_leaves_it_to_the_camera()
    {
        var front = AddProbe(z: 1);
        var back = AddProbe(z: 2);
        var blocker = Sandbox.AddBody(
            new Node("Wall") { Position = new(0, 0, 1.5f) },
            PhysicsBodyType.InteractionBlock
        );
        _island.Step();
        _island.Tap(Screen.Center);

        // With the front thing off, the wall at z = 1.5 comes first and covers the thing at z = 2.
        // The drag is then left to the camera, and 108 pixels to the left move it one unit to the
        // right.
        front.Get<PhysicsBody>()!.EnableBy(false, "test");
        _island.Drag(Screen.Center, Screen.Center + Vec2.Left * 108, rest: 0.6f);
        Near.Equal(new(1, 0), Centre, within: 0.02f);

        blocker.EnableBy(false, "test");
        // The camera now stands at x = 1, so the origin is no longer in the middle of the screen
        // and its place is worked out again.
        _island.Tap(Sandbox.OnScreen(Vec3.Zero), finger: 3);
        Assert.Equal(["down 0", "up"], front.Heard);
        Assert.Equal(["down 3", "up"], back.Heard);
    }

    [Fact]
    public void Switching_touches_off_or_releasing_a_branch_lets_go_of_what_is_held()
    {
        var left = _island.Put("Ball%1", new(-3, 0));
        var right = _island.Put("Ball%2", new(3, 0));
        _island.Carry(left, to: new(-3, 2));
        _island.Carry(right, to: new(3, 2), finger: 1);
        // Releases only what is held in this branch, so the ball under the second finger stays
        // held.
        InputProcess.Instance.ForcedUpSoft(left);
        Assert.Equal(("PostDrag", "InputDown"), (Sandbox.StateOf(left), Sandbox.StateOf(right)));

        InputProcess.Instance.EnableInputs(false);
        // No frame runs between the call and this check, so switching inputs off has to land the
        // ball at once.
        Near.Equal(new(3, Sandbox.GroundTop), right.Position, within: 0.05f);
        _island.FingerDown(Sandbox.OnScreen(right.Position), finger: 2);
        Assert.Equal("IdleGround", Sandbox.StateOf(right));
    }

    /// <summary>
    /// The value is the distance from the goal at which the second sound is due. With 2 it must
    /// play between 1.4 and 2.01 units before the end, with 0 only on arrival.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_trip_to_a_station_waits_sounds_twice_each_way_and_hands_the_camera_back(float early)
    {
        var mover = View.ChangeMover<CameraPointMoverWithAudio>();
        mover.SetAudioParams(PickSounds.Wood, PickSounds.Clay, DropSounds.Wood, DropSounds.Clay, early, early);
        mover.SetTargetPosition(new(6, 3));
        mover.SetBackToGameXOffset(-2);
        mover.SetDelay(0.5f);
        _island.Run(0.4f);
        Assert.Equal((Vec3.Zero, 0), (Centre, _island.Sounds.Played.Count));

        _island.RunUntil(() => _island.Sounds.Played.Count == 2);
        Assert.InRange(Vec3.Distance(Centre, new(6, 3)), early - 0.6f, early + 0.01f);
        _island.Run(3);
        // Saving while the camera is away must not pull it back, which the next line checks.
        Sandbox.Save();
        Near.Equal(new(6, 3), Centre, within: 0.01f);

        mover.MoveToGame();
        mover.SetDelay(0);
        _island.Run(3);
        // The way back ends at the station's x plus the offset, 6 - 2 = 4, and at the height of
        // the floor.
        Near.Equal(new(4, 0), Centre, within: 0.01f);
        Assert.IsType<CameraUserMover>(Assert.Single(View.GetAll<CameraMoverBase>()));
        Assert.Equal([PickSounds.Wood, PickSounds.Clay, DropSounds.Wood, DropSounds.Clay], _island.Sounds.Played);
    }

    /// <summary>
    /// The plain size is 5. The near zone adds 2 up to a distance of 1 from the line between its
    /// ends, and nothing from 5 on; x = 5 is 3 away, halfway, which gives 6. The high zone adds -1
    /// at y = 10 up to 3 at y = 20, so y = 15 also gives 6. Its -1 never counts, as (7, 0) still
    /// gives 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 7)]
    [InlineData(3, 0, 7)]
    [InlineData(5, 0, 6)]
    [InlineData(7, 0, 5)]
    [InlineData(5, 20, 8)]
    [InlineData(30, 15, 6)]
    public void The_widest_zone_sets_the_size_and_none_narrows_the_view(float x, float y, float size)
    {
        AddZones();
        Assert.Equal(size, View.ChangeZoomer<CameraZoomer>().GetOrthoSize(new(x, y)), 0.001f);
    }

    [Fact]
    public void A_close_up_waits_zooms_at_its_pace_and_eases_back_to_the_zones_size()
    {
        AddZones();
        var zoomer = View.ChangeZoomer<CameraZoomerIn>();
        zoomer.SetZoom(2.5f);
        zoomer.SetDelay(0.5f);
        _island.Run(1);
        // Half of this second went into the delay, so the zoom is caught on its way to 2.5.
        Assert.Equal(3.5f, View.GetOrthoSize(), 0.06f);
        _island.Run(1);
        // The scale is 5 / 2.5 = 2. The camera node shrinks by the inverse, 0.5, which keeps its
        // children the same size on the screen.
        Assert.Equal((2, new Vec3(0.5f, 0.5f, 1)), (View.GetOrthoFinalScale(), View.GetCamera().Node.LocalScale));

        View.ChangeZoomer<CameraZoomerOut>();
        _island.Run(1.6f);
        Assert.Equal(7, View.GetOrthoSize());
        Assert.IsType<CameraZoomer>(View.Get<CameraZoomerBase>());
    }

    /// <summary>
    /// At 108 pixels per unit the left button is 2 × 108 = 216 from its edge and the right one at
    /// 1920 - 216 = 1704. The centred one lies one unit left of the middle, 960 - 108 = 852. The
    /// zoom to 3 must not change this.
    /// </summary>
    [Theory]
    [InlineData(PhysicsButtonOrent.Left, true, 216, 972)]
    [InlineData(PhysicsButtonOrent.Right, false, 1704, 108)]
    [InlineData(PhysicsButtonOrent.Center, false, 852, 108)]
    public void A_button_keeps_its_place_on_the_screen(PhysicsButtonOrent side, bool top, float x, float y)
    {
        var button = new Node("Button", View.GetCamera().Node);
        var middle = new Node("Middle") { Position = new(0, 3, 7) };
        button.Add(() =>
            new PhysicsButtonRect
            {
                m_LeftRightOrent = side,
                m_Top = top,
                m_Distance = (2, 1),
            }
        );
        middle.Add(() => new PhysicsCenterRect { m_X = true });
        View.ChangeZoomer<CameraZoomerIn>().SetZoom(3);
        View.SetLocalPosition(new(4, 0));
        _island.Run(1);
        Near.Equal(new(x, y), Sandbox.OnScreen(button.Position), within: 0.5f);
        Near.Equal(new(4, 3, 7), middle.Position);
    }

    private static Probe AddProbe(float z) =>
        Sandbox.AddBody(new Node("Prop") { Position = new(0, 0, z) }, PhysicsBodyType.Click).Node.Add<Probe>();

    private static void AddZones()
    {
        var a = new Node("A") { Position = new(-2, 0) };
        var b = new Node("B") { Position = new(2, 0) };
        new Node("Near", View.Node).Add(() =>
            new CameraZoomerEntity
            {
                m_A = a,
                m_B = b,
                m_MinDistance = 1,
                m_MaxDistance = 5,
                m_ZoomSize = 2,
            }
        );
        // The x scale of each end node carries the size that the zone adds at that height.
        new Node("High", View.Node).Add(() =>
            new VerticalZoomerEntity
            {
                m_A = new("Low") { Position = new(0, 10), LocalScale = new(-1, 1, 1) },
                m_B = new("High") { Position = new(0, 20), LocalScale = new(3, 1, 1) },
            }
        );
    }
}
