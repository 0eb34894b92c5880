using Marrowvale.Content.Widgets;
using SkiaSharp;

namespace Marrowvale.Workbench.Bench;

/// <summary>A steady frame of two full pages of widgets: its time without drawing, and its garbage with drawing.</summary>
internal sealed class UiBenchmark : IBenchmark
{
    private const int Width = 320,
        Height = 180;

    public string[] Names => ["step.ui", "alloc.ui"];

    public IEnumerable<Figure> Measure()
    {
        using var world = new TestWorld();
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height));
        var canvas = surface.Canvas;
        world.ShowUi(WidgetGallery.Controls);
        world.ShowUi(WidgetGallery.ListsAndText);
        world.Run(1);
        yield return new(Names[0], Timing.Milliseconds(Step), "ms");

        GameLoop.Draw = () => FrameDrawer.Draw(canvas, Width, Height);
        Step();
        yield return new(Names[1], Timing.Bytes(Step), "B");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);
}
