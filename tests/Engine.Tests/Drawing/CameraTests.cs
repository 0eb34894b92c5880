/*
 * Checks how cameras map points, sort what they draw, share the screen and report visibility. The
 * fixture's camera shows 10 units of height, which is 36 pixels to a unit in a picture of 640 by
 * 360. Tests change that camera or add another, then read pixels from a picture or the calls a
 * Witness component has recorded.
 */
namespace Marrowvale.Engine.Tests.Drawing;

public class CameraTests : DrawingFixture
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_world_and_ray_agree_whatever_the_pose_and_scale(bool perspective)
    {
        Camera.IsPerspective = perspective;
        Camera.Viewport = new(0.25f, 0.1f, 0.5f, 0.6f);
        Camera.Node.Position = new(3, 2, -20);
        Camera.Node.Angles = new(20, -10, 35);
        // A camera's scale must have no effect; if the 0 entered its matrices, they could not be
        // inverted.
        Camera.Node.LocalScale = new(0, -3, 2);
        var point = new Vec3(1, -4, 2);

        var onScreen = Camera.WorldToScreen(point);
        var ray = Camera.RayThrough(onScreen.XY);

        // The point must survive the trip to the screen and back, and the cross product gives its
        // distance from the ray, provided the direction has length 1.
        Assert.InRange(Vec3.Distance(point, Camera.ScreenToWorld(onScreen)), 0, 1e-3);
        Assert.InRange(Vec3.Cross(point - ray.Origin, ray.Direction).Length, 0, 1e-3);
    }

    [Fact]
    public void Its_size_is_half_the_height_and_the_origin_is_at_the_bottom_left()
    {
        var corner = Camera.ScreenToWorld(Vec3.Zero);
        Assert.Equal(-5 * 16 / 9f, corner.X, 1e-4);
        Assert.Equal(-5, corner.Y, 1e-4);
    }

    [Fact]
    public void Order_is_sorting_order_then_depth_in_thousandths_then_creation()
    {
        // The camera looks along positive z, so the smaller z is nearer. The red square wins by a
        // thousandth although the blue one was made later.
        Show(Square("#f00"), new(-5, 0, -320.001f));
        Show(Square("#00f"), new(-5, 0, -320));
        Show(Square("#0f0"), new(0, 0, 20)).SortingOrder = 1;
        Show(Square("#00f"), new(0, 0, -20));
        var first = Show(Square("#00f"), new(5, 0));
        Show(Square("#ff0"), new(5, 0));
        // Switching a view off and on must not make it count as newer, so the yellow square stays
        // on top.
        first.Enabled = false;
        first.Enabled = true;

        AssertShows((-5, 0, "#f00"), (0, 0, "#0f0"), (5, 0, "#ff0"));
    }

    [Fact]
    public void A_later_camera_draws_its_own_layers_into_its_viewport()
    {
        Show(Square("#f00")).Node.Layer = 31;
        Camera.LayerMask = 1;
        var window = new Node { Position = new(0, 0, -10) }.Add<Camera>();
        window.Order = 1;
        window.LayerMask = 1 << 31;
        window.Viewport = new(0.5f, 0.5f, 0.5f, 0.5f);
        window.Background = Rgba.Blue;

        // The window fills the top right quarter, whose centre is at (4.44, 2.5) for the main
        // camera. There the square shows red; (1, 1) is in the window but off the square, and
        // (-0.5, -0.5) is outside the window.
        AssertShows((4.44f, 2.5f, "#f00"), (1, 1, "#00f"), (-0.5f, -0.5f, "#000"));
    }

    [Fact]
    public void A_window_of_another_shape_gets_bars()
    {
        Camera.Background = Rgba.Green;
        var picture = World.Picture(640, 640);
        // A 16:9 image 640 wide is 360 high, leaving bars of (640 - 360) / 2 = 140 rows; the image
        // fills rows 140 to 499.
        AssertColour("#000", picture.PixelAt(320, 139));
        AssertColour("#0f0", picture.PixelAt(0, 140));
        AssertColour("#000", picture.PixelAt(320, 500));
    }

    [Fact]
    public void Visibility_is_reported_without_a_picture_and_after_the_before_render_call()
    {
        var view = Show(Square("#fff"), new(30, 0));
        var calls = view.Node.Add<Witness>().Calls;
        World.Step();
        Assert.Empty(calls);

        // The square starts far outside the view, which ends at x = 8.89, and is moved to span 8.5
        // to 10.5 just before rendering. Were visibility settled before this call, the first of
        // the two frames would record nothing.
        Camera.Node.Add<Witness>().BeforeRender = () => view.Node.Position = new(9.5f, 0);
        World.Step(2);
        Assert.True(view.IsVisible);
        view.Enabled = false;
        World.Step();

        Assert.Equal(["drawn", "visible", "drawn", "invisible"], calls);
    }

    [Fact]
    public void A_target_that_is_never_cleared_gathers_each_frame_once()
    {
        var poster = new TargetTexture(100, 100);
        var brush = Show(Square("#fff"), new(97, 3));
        brush.Tint = Rgba.Red.WithAlpha(0.5f);
        // Without a background the target keeps what earlier frames drew. This camera sees x from
        // 95 to 105, so the brush at 97 lands 3 left of the poster's centre.
        new Node { Position = new(100, 0, -10) }.Add(() => new Camera { Target = poster, Background = null });
        Show(Sprite.Of(poster)).Node.LocalScale = Vec3.One * 10;

        World.Step();
        brush.Node.Position = new(103, -3);
        World.Step(2);

        // One coat at half alpha gives #800000, and two give 0.5 + 0.25 = 0.75, or #bf0000. Taking
        // the picture must not add a third coat.
        AssertShows((-3, 3, "#800000"), (3, -3, "#bf0000"), (0, 0, "#000"));
    }

    [Fact]
    public void Art_that_lies_tilted_under_perspective_is_where_the_camera_says()
    {
        Camera.IsPerspective = true;
        Camera.Node.Position = new(0, 0, -6);
        var sheet = Sheet(
            "<rect x='-900' y='-900' width='1800' height='1800' fill='#00f'/><circle cx='100' cy='-200' r='25' fill='#f00'/>"
        );
        var sea = Show(sheet.Root.Sprite).Node;
        sea.Angles = new(60, 0, 0);

        var picture = Picture();

        // The camera's arithmetic says where the disc's centre at (1, 2) falls, and the drawn
        // pixels must agree.
        AssertColour("#f00", picture.ColourAt(Camera.WorldToViewport(sea.ToWorld(new(1, 2))).XY));
        AssertColour("#00f", picture.ColourAt(new(0.5f, 0.02f)));
    }

    /// <summary>
    /// Records the drawing calls its node receives, in order. Each instance has its own list, so
    /// the one on the camera does not mix with the one on the square.
    /// </summary>
    private sealed class Witness : Component
    {
        public List<string> Calls { get; } = [];
        public Action? BeforeRender { get; set; }

        public override void OnBeforeRender() => BeforeRender?.Invoke();

        public override void OnAboutToBeDrawn() => Calls.Add("drawn");

        public override void OnBecameVisible() => Calls.Add("visible");

        public override void OnBecameInvisible() => Calls.Add("invisible");
    }
}
