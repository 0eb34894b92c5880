using Marrowvale.Harness;

namespace Marrowvale.Engine.Tests.Drawing;

/// <summary>A world with a camera on black, and the means to put shapes in it and read what was drawn.</summary>
public abstract class DrawingFixture : IDisposable
{
    protected DrawingFixture() => Camera = new Node { Tag = Camera.MainTag, Position = new(0, 0, -400) }.Add<Camera>();

    protected TestWorld World { get; } = new();
    protected Camera Camera { get; }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static ArtSheet Sheet(string body) =>
        new("Test", $"<svg xmlns='http://www.w3.org/2000/svg'>{body}</svg>");

    /// <summary>A square of two units around its pivot.</summary>
    protected static Sprite Square(string fill) =>
        Sheet($"<rect x='-100' y='-100' width='200' height='200' fill='{fill}'/>").Root.Sprite;

    protected static SpriteView Show(Sprite sprite, Vec3 at = default, Material? material = null) =>
        new Node { Position = at }.Add(() => new SpriteView { Sprite = sprite, Material = material });

    protected static void AssertColour(string expected, Rgba actual)
    {
        var error = Rgba.Hex(expected) - actual;
        Assert.True(new[] { error.R, error.G, error.B, error.A }.Max(MathF.Abs) < 0.03f, $"{actual} is not {expected}");
    }

    protected PixelTexture Picture() => World.Picture(640, 360);

    /// <summary>Checks the colours at points of the world, in one picture.</summary>
    protected void AssertShows(params (float X, float Y, string Colour)[] spots)
    {
        var picture = Picture();
        foreach (var (x, y, colour) in spots)
        {
            AssertColour(colour, picture.ColourAt(Camera.WorldToViewport(new(x, y)).XY));
        }
    }
}
