/*
 * Supplies UI tests with a world, a canvas that takes touches and helpers that place boxes and
 * pictures.
 */
namespace Marrowvale.Engine.Tests.UI;

/// <summary>A world with one canvas whose units are screen pixels.</summary>
public abstract class UiFixture : IDisposable
{
    protected UiFixture()
    {
        // The World property is initialised before this body runs, so the canvas is made in a
        // world that exists.
        Canvas = new Node("Canvas").Add<UiCanvas>();
        Canvas.Node.Add<UiEventSystem>();
    }

    protected TestWorld World { get; } = new();

    protected UiCanvas Canvas { get; }

    public void Dispose()
    {
        World.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Vec2 CentreOf(Component part) => part.Node.UiRect.ScreenArea.Center;

    /// <summary>
    /// The place is the offset of the box from its parent's centre; without a parent the box goes
    /// on the canvas.
    /// </summary>
    protected UiRect Box(string name, Component? parent = null, Vec2 at = default, Vec2? size = null)
    {
        var rect = new Node(name, (parent ?? Canvas).Node).UiRect;
        rect.Size = size ?? new(200, 200);
        rect.AnchoredPosition = at;
        return rect;
    }

    protected UiImage Image(string name, Component? parent = null, Vec2 at = default, Vec2? size = null) =>
        Box(name, parent, at, size).Node.Add<UiImage>();
}
