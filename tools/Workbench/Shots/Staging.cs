namespace Marrowvale.Workbench.Shots;

/// <summary>A world that is ready for its picture: of the screen, or through one camera with an aspect of its own.</summary>
internal sealed record Staging(TestWorld World, Node? Subject = null, Camera? Camera = null)
{
    private const float Margin = 0.08f;

    private static readonly Rgba Paper = Rgba.Hex("#cfdde0");

    public float Aspect => Camera?.Aspect ?? (float)Screen.Width / Screen.Height;

    /// <summary>Shows all that is drawn at and below a node.</summary>
    public static Staging Framed(TestWorld world, Node subject) => Showing(world, AreaAround(subject), subject);

    /// <summary>Shows an area of the world, at every depth.</summary>
    public static Staging Showing(TestWorld world, Rect area, Node? subject = null)
    {
        var camera = new Node("Workbench camera").Add(() => new Camera { Background = Paper });
        Aim(camera, area);
        return new(world, subject, camera);
    }

    public PixelTexture Picture(int height) =>
        FrameDrawer.Capture(Math.Max(1, Maths.RoundToInt(height * Aspect)), height, Camera);

    /// <summary>Lets the camera also take in whatever the subject covers now.</summary>
    public void Widen()
    {
        if (Subject is not null && Camera is not null)
        {
            var view = Rect.FromCenter(Camera.Node.Position.XY, new Vec2(Aspect, 1) * (2 * Camera.Size));
            Aim(Camera, view.Union(AreaAround(Subject)));
        }
    }

    private static void Aim(Camera camera, Rect area)
    {
        camera.Node.Position = area.Center.WithZ(-500);
        camera.Size = area.Height / 2;
        camera.Aspect = area.Width / area.Height;
    }

    private static Rect AreaAround(Node subject)
    {
        var bounds = subject
            .GetAllBelow<Drawable>()
            .Where(drawable => drawable.IsRunning)
            .Select(drawable => drawable.Bounds.XY)
            .Where(area => !area.IsEmpty)
            .DefaultIfEmpty(Rect.FromCenter(subject.Position.XY, Vec2.One))
            .Aggregate((all, area) => all.Union(area));
        return bounds.Grown(Margin * MathF.Min(bounds.Width, bounds.Height));
    }
}
