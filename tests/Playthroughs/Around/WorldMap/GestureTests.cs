/*
 * Plays finger, wheel and button input on the world map and reads the outcome from MapCamera,
 * GameLoop and the analytics events. xUnit builds a new instance for each test, so the constructor
 * opens a fresh TestWorld on the map and Dispose closes it. Glides and springs need time, so a
 * test runs the world for a while before it reads a settled value. Zoom goes from 0, the nearest,
 * to 1, the farthest.
 */
using Marrowvale.Game.WorldMap;
using Tumbocraft.Services.Bindings;
using static Marrowvale.Playing.MapPlay;

namespace Marrowvale.Playthroughs.Around.WorldMap;

public sealed class GestureTests : IDisposable
{
    private readonly TestWorld _world = new();

    public GestureTests() => _world.StartOnMap();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_drag_carries_the_island_under_the_finger_without_sailing_and_stops_at_the_limits()
    {
        var from = IslandOnScreen(Worlds.Oakhollow);
        var to = from + new Vec2(400, -200);
        _world.Drag(from, to);
        Assert.InRange(Vec2.Distance(IslandOnScreen(Worlds.Oakhollow), to), 0, 30);
        Assert.IsType<MapCameraUserDragMoverWithTutorial>(MapCamera.Mover);

        // Five pulls of (1100, 600) ask for far more than the map allows, so the camera must end
        // in the corner of its range, exact to 0.001.
        for (var pull = 0; pull < 5; pull++)
        {
            _world.Drag(new(400, 250), new(1500, 850));
        }
        Assert.InRange(Vec3.Distance(new(-47, 26, -52), MapCamera.GetLocalPosition()), 0, 0.001f);
    }

    [Fact]
    public void A_flick_glides_on_and_the_frame_rate_drops_after_it_as_after_a_tap()
    {
        // Covering 500 in 0.15 s and lifting without a rest leaves speed for a glide. The camera
        // moves against the finger, so X has to go on falling after the lift.
        _world.Drag(new(700, 500), new(1200, 500), seconds: 0.15f, rest: 0);
        var lifted = MapCamera.GetLocalPosition().X;
        _world.Run(1.2f);
        Assert.True(MapCamera.GetLocalPosition().X < lifted - 1);
        Assert.Equal(30, GameLoop.TargetRate);

        _world.Tap(MapCamera.GetCamera().WorldToScreen(Stage.Find("Map/Sea/Compass")!.Position).XY);
        _world.Run(0.1f);
        Assert.Equal(30, GameLoop.TargetRate);
    }

    [Fact]
    public void Wheel_and_pinch_zoom_in_as_far_as_zero_and_spring_back_but_stay_zoomed_out()
    {
        _world.TurnWheel(-8);
        _world.Run(1.5f);
        Assert.Equal(1, MapCamera.GetZoom());

        _world.FingerDown(new(900, 540));
        _world.FingerDown(new(1000, 540), finger: 1);
        _world.FingerMove(new(1200, 540), finger: 1);
        // The gap between the fingers has grown from 100 to 300, and the zoom expected for that is
        // 1 - 0.23 = 0.77.
        Assert.Equal(1 - 100 * 0.0023f, MapCamera.GetZoom(), 0.001f);
        _world.FingerMove(new(100, 540));
        _world.Run(0.5f);
        Assert.Equal(0, MapCamera.GetZoom());
        _world.FingerUp();
        _world.FingerUp(1);
        _world.Run(1.5f);
        Assert.Equal(MapStartComponent.NormalZoom, MapCamera.GetZoom());

        _world.TurnWheel(4);
        // Read after a quarter of a second, while the zoom is still held at 0 and has not yet
        // sprung back to NormalZoom.
        _world.Run(0.25f);
        Assert.Equal(0, MapCamera.GetZoom());
    }

    [Fact]
    public void A_finger_lifted_over_a_button_does_not_turn_the_next_drag_into_a_pinch()
    {
        var home = _world.PointOn(_world.FindUi("Home"));
        _world.FingerDown(new(900, 540));
        _world.FingerDown(new(1000, 540), finger: 1);
        _world.FingerMove(home);
        // The second finger goes first, so the last lift happens over the button. Were either
        // finger still counted as down, the single-finger drag below would change the zoom.
        _world.FingerUp(1);
        _world.FingerUp();
        _world.Run(2);

        var zoom = MapCamera.GetZoom();
        _world.Drag(new(400, 500), new(950, 540));
        Assert.Equal(zoom, MapCamera.GetZoom());
    }

    [Fact]
    public void The_zoom_button_goes_far_then_near_and_the_signs_grow_with_it()
    {
        var badge = Stage.Find("Map/Islands/Oakhollow/Badge/Button")!;
        var label = Stage.Find("Map/Islands/Oakhollow/Label/Text")!;
        var floating = Stage.Find("Map/Islands/SkySailorVillage")!;
        Vec3 Scales() => new(badge.LocalScale.X, label.LocalScale.X, floating.LocalScale.X);

        _world.TapUi("Zoom");
        _world.WaitForMap();
        Assert.Equal(1, MapCamera.GetZoom());
        Assert.True(_world.ShowsUi("Zoom/Art/Icon") && !_world.ShowsUi("Minus"));
        var far = Scales();

        _world.TapUi("Zoom");
        _world.WaitForMap();
        Assert.Equal(MapStartComponent.NormalZoom, MapCamera.GetZoom());
        Assert.True(_world.ShowsUi("Minus"));
        Assert.InRange(Vec3.Distance(new(0.924f, 0.154f, 0.2233f), far - Scales()), 0, 1e-4f);
    }

    [Fact]
    public void Only_the_first_four_long_drags_are_reported()
    {
        List<string> events = [];
        Analytics.instance = new Analytics.AnalyticsBinding(events.Add);
        RemoteConfig.instance = new DragsAreReported();
        // Six drags, five of them 230 long, must leave just four events.
        foreach (var length in (int[])[200, 230, -230, 230, -230, 230])
        {
            _world.Drag(Screen.Center, Screen.Center + Vec2.Right * length);
        }
        Assert.Equal(["MapDrag1", "MapDrag2", "MapDrag3", "MapDrag4"], events);
    }

    /// <summary>
    /// Naming IRemoteConfig again lets the explicit method answer calls made through the interface;
    /// any other key gets false.
    /// </summary>
    private sealed class DragsAreReported : RemoteConfig.ImplWithoutRemote, IRemoteConfig
    {
        bool IRemoteConfig.GetBoolUnreliable(string key) => key == "AnalyticsDragZoom";
    }
}
