/*
 * Checks the closet window: scrolling its row of shelves, narrowing it with doors, clipping it at
 * the edge of the screen, and hiding what stands behind shut doors. AddCloset is handed to the
 * Sandbox as its scene builder and fills _closet and _window, so these may be read only once a
 * Sandbox has been made with it. Each test owns its Sandbox and moves it on by steps before
 * looking at the result.
 */
namespace Marrowvale.Game.Tests.Scene;

public sealed class WindowTests
{
    private Closet _closet = null!;
    private Camera _window = null!;

    /// <summary>
    /// Clipped shelves are recognised by their scale, which is Vec3.One only while they are shown.
    /// The closet is read anew on each call, so the result follows the one built last.
    /// </summary>
    private bool[] Shown =>
        [.. _closet.GetAllBelow<CameraClipEntity>().Select(shelf => shelf.Node.LocalScale == Vec3.One)];

    [Fact]
    public void A_held_arrow_scrolls_the_row_to_its_end_where_it_bounces_and_is_found_again()
    {
        using var island = new Sandbox(AddCloset);
        Assert.Equal([true, true, false, false], Shown);

        island.FingerDown(Sandbox.OnScreen(_closet.Node["Arrow"].Position));
        // The row's end rests at x = -6, where its length of 8 meets the window's right side at 2.
        // Waiting for -6.2 proves that it overshoots, and the check after release that it settles
        // back.
        island.RunUntil(() => _closet.m_ScrollTransform.Position.X < -6.2f);
        island.Run(0.6f);
        island.FingerUp();
        Assert.Equal(-6, _closet.m_ScrollTransform.Position.X, 3);

        Sandbox.Save();
        island.ComeBack();
        // The scroll position survives saving: with the row at -6 the shelves stand at -5, -3, -1
        // and 1, and the last two are inside.
        Assert.Equal([false, false, true, true], Shown);
    }

    [Fact]
    public void Doors_narrow_the_window_and_a_shut_or_unseen_one_draws_nothing()
    {
        using var island = new Sandbox(AddCloset);
        var doors = _closet.Get<ClosetDoubleDoors>()!;

        doors.SetOpenedDoors(right: true, true);
        island.Step();
        // With only the right door open the window runs from x = 0 to 2, which leaves the shelf at
        // x = 1.
        Assert.Equal([false, true, false, false], Shown);
        // The left side at x = 0 is the middle of the screen, hence 0.5. A window 2 wide and 4
        // high gives a size of 2, half its height, and an aspect of 2/4.
        Assert.Equal((0.5f, 2f, 0.5f), (_window.Viewport.X, _window.Size, _window.Aspect));

        // Moving the view 10 to the left puts the window beyond the right edge of the screen.
        CameraControll.Instance.SetLocalPosition(new(-10, 0));
        island.Step();
        Assert.True(_window.Viewport.IsEmpty);

        CameraControll.Instance.SetLocalPosition(Vec3.Zero);
        doors.SetOpenedDoors(right: true, false);
        island.Step();
        Assert.True(_window.Viewport.IsEmpty);
        Assert.DoesNotContain(true, Shown);
    }

    [Fact]
    public void A_window_half_off_the_screen_shows_half_and_shifts_its_camera()
    {
        using var island = new Sandbox();
        // The left edge of the screen in world units. The window reaches 2 to either side of it,
        // so exactly half can be seen.
        var edge = -5 * Screen.Aspect;
        var camera = new Node().Add<Camera>();
        camera.Node.Add(() =>
            new CameraSetViewport
            {
                m_Camera = camera,
                m_Mul = 2,
                m_Size = 2,
                m_Aspect = 1,
                m_LeftBottom = new() { Position = new(edge - 2, 0) },
                m_RightTop = new() { Position = new(edge + 2, 4) },
            }
        );

        island.Step();

        Assert.Equal(0, camera.Viewport.X);
        // The visible part is 2 wide and 4 high, and its middle lies 1 to the right of the whole
        // window's middle, so the camera moves by 1 to keep the picture in place.
        Assert.Equal(0.5f, camera.Aspect, 3);
        Assert.Equal(1, camera.Node.Position.X, 3);
    }

    [Fact]
    public void What_is_behind_shut_doors_is_out_of_reach_is_saved_in_its_place_and_comes_back()
    {
        SimpleDoubleDoors doors = null!;
        using var island = new Sandbox(sandbox =>
        {
            var cupboard = Sandbox.AddProp("Cupboard%1", Sandbox.Things.Parent!, new(3, 1));
            var inside = new Node("Inside", cupboard) { LocalPosition = Vec3.Up }
                .Add<PositionHub>()
                .Node;
            // The cupboard stands at (3, 1) and its inner node 1 higher, so a ball put at (3.5, 2)
            // is inside, and that node is what the doors hide.
            doors = cupboard.Add(() =>
                new SimpleDoubleDoors
                {
                    m_Candidates = cupboard.Add(() => new HideCandidates { Transforms = [inside] }),
                }
            );
            sandbox.Root.Add(() =>
                new HiddenObjects { m_Destination = new("Away", sandbox.Root) { Position = new(500, 500) } }
            );
        });
        var ball = island.Put("Ball%1", new(3.5f, 2), doors.Node["Inside"]);

        doors.SetOpenedDoors(right: false, false);
        island.Step();
        // Saved while the ball is parked near (500, 500). The last check expects it back at (3.5,
        // 2), so the save must hold its place in the cupboard and not the parking place.
        Sandbox.Save();
        island.Step();
        Assert.True(ball.Position.X > 400);
        Assert.Empty(InputProcess.TouchableAt(new(3.5f, 2)));

        doors.SetOpenedDoors(right: false, true);
        island.Step();
        Assert.Same(ball, Assert.Single(InputProcess.TouchableAt(new(3.5f, 2))).GetRoot());

        island.ComeBack();
        Assert.True(Sandbox.Find("Ball%1")!.Position.XY == new Vec2(3.5f, 2));
    }

    private void AddCloset(Sandbox island)
    {
        var node = Sandbox.AddProp("Closet%1", Sandbox.Things.Parent!);
        var low = Mark("Low", -2, -2);
        var high = Mark("High", 2, 2);
        var row = Mark("Row", -2, 0);
        for (var i = 0; i < 4; i++)
        {
            // Shelves stand 2 apart from x = -1 and are 1.8 wide, so a window from -2 to 2 holds
            // exactly two of them.
            new Node($"Shelf{i}", row) { LocalPosition = new(1 + 2 * i, 0) }
                .Add<CameraClipEntity>()
                .SetSize(new(1.8f, 3));
        }
        var clip = node.Add(() => new CameraClipContainer { m_LeftBottom = low, m_RightTop = high });
        _closet = node.Add(() =>
            new Closet
            {
                m_LeftBottom = low,
                m_RightTop = high,
                m_Left = row,
                m_Right = new("End", row) { LocalPosition = new(8, 0) },
                m_ScrollTransform = row,
                m_ScrollSpeed = 0.1f,
                m_ClipContainer = clip,
            }
        );
        _window = Mark("Window", 0, 0).Add<Camera>();
        node.Add(() =>
            new ClosetDoubleDoors
            {
                m_LeftBottom = low,
                m_RightTop = high,
                m_LeftAlternate = Mark("MidLow", 0, -2),
                m_RightAlternate = Mark("MidHigh", 0, 2),
                m_Closet = _closet,
                m_Container = clip,
                m_Resolution = node.Add(() =>
                    new CameraSetResolution
                    {
                        m_Camera = _window,
                        m_LeftBottom = low,
                        m_RightTop = high,
                    }
                ),
            }
        );
        Sandbox.AddBody(
            Mark("Arrow", 3, 0).Add(() => new ClosetButton { m_Closet = _closet, m_Direction = -1 }).Node,
            PhysicsBodyType.Click
        );

        Node Mark(string name, float x, float y) => new(name, node) { LocalPosition = new(x, y) };
    }
}
