/*
 * Draws the same picture through the scene tree and straight with Skia, and gives both times and
 * their ratio. BuildScene takes its counts, places and painting from BareSprites, so a change
 * there reaches both sides. Both are shown in the same window and take turns, which leaves the
 * cost of the tree as the difference.
 */
using SkiaSharp;

namespace Marrowvale.Workbench.Bench;

/// <summary>Two backdrops and 600 turning sprites through the scene tree, against the same drawn straight with Skia.</summary>
internal sealed class SpritesBenchmark : IBenchmark
{
    public string[] Names => ["draw.sprites.ratio", "draw.sprites.tree", "draw.sprites.bare", "alloc.sprites"];

    public IEnumerable<Figure> Measure()
    {
        using var window = new BenchWindow();
        using var world = new TestWorld();
        using var bare = new BareSprites(window.Gpu);
        BuildScene();
        // Makes a step draw as well, so the tree's time covers both updating and drawing.
        GameLoop.Draw = () => window.Show(FrameDrawer.Draw);
        var times = Timing.Compared([Step, () => window.Show(bare.Draw)], runs: 200);
        yield return new(Names[0], times[0] / times[1], "x");
        yield return new(Names[1], times[0], "ms");
        yield return new(Names[2], times[1], "ms");
        yield return new(Names[3], Timing.Bytes(Step), "B");
    }

    private static void Step() => GameLoop.Step(TestWorld.FrameSeconds);

    private static void BuildScene()
    {
        const int ViewWidth = 1778;
        const int ViewHeight = 1000;
        // 1000 / 720 is about 1.389 art pixels to a screen pixel, and 1280 of those make the
        // view's width of 1778.
        const float ArtPerPixel = (float)ViewHeight / BenchWindow.Height;

        new Node("Camera") { Position = new(0, 0, -100) }.Add<Camera>();
        for (var layer = 0; layer < BareSprites.Backdrops; layer++)
        {
            Place(Picture(ViewWidth, ViewHeight, layer, BareSprites.PaintBackdrop), Vec2.Zero);
        }
        var side = Maths.RoundToInt(BareSprites.Side * ArtPerPixel);
        var kinds = Enumerable
            .Range(0, BareSprites.Kinds)
            .Select(kind => Picture(side, side, kind, BareSprites.PaintSprite))
            .ToList();
        for (var i = 0; i < BareSprites.Count; i++)
        {
            var pixel = BareSprites.PlaceOf(i);
            // Screen pixels count from the top left with y downwards, the world from the centre
            // with y upwards. Pixel (0, 0) becomes (-640, 360), or about (-889, 500) in art
            // pixels, which are then turned into units.
            var at = new Vec2(pixel.X - BenchWindow.Width / 2, BenchWindow.Height / 2 - pixel.Y) * ArtPerPixel;
            // Sprites share a few pictures in rotation, but each starts at an angle of its own.
            Place(kinds[i % kinds.Count], at / Sprite.ArtPixelsPerUnit).Add<Turner>().Angle = i;
        }

        Sprite Picture(int width, int height, int index, Action<SKCanvas, int> paint) =>
            Sprite.Of(
                new VectorTexture(
                    width,
                    height,
                    canvas =>
                    {
                        // The painting is done in screen pixels, so the canvas is scaled to fill
                        // the larger texture.
                        canvas.Scale(ArtPerPixel);
                        paint(canvas, index);
                    }
                )
            );

        static Node Place(Sprite sprite, Vec2 at) =>
            new Node { Position = at }
                .Add(() => new SpriteView { Sprite = sprite })
                .Node;
    }

    private sealed class Turner : Component
    {
        public float Angle { get; set; }

        /// <summary>
        /// The angle grows before it is used, so sprite 0 first shows at -1.
        /// </summary>
        public override void OnFrame() => Node.LocalAngles = new(0, 0, -++Angle);
    }
}
