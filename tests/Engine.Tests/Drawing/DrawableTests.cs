/*
 * Draws sprites, skins, lines, trails and meshes, and watches how their art is painted, cached and
 * dropped. The first tests read pixels from a picture. The later ones count paintings, either in
 * the callback of a VectorTexture or through PageCache.BakeCount, and some set GameLoop.Draw so
 * that stepping the world draws into a surface. Foresight paints ahead on another thread, so tests
 * that depend on it step until it is no longer busy before they judge.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Tests.Drawing;

public class DrawableTests : DrawingFixture
{
    /// <summary>
    /// The pivot is at the square's lower left corner, so a flip or half turn moves the whole
    /// square into another quadrant.
    /// </summary>
    private static Sprite UpperRight => Sheet("<rect y='-200' width='200' height='200' fill='#fff'/>").Root.Sprite;

    [Fact]
    public void Sprites_flip_and_mirror_about_the_pivot_and_vanish_at_scale_0()
    {
        Show(UpperRight).Tint = Rgba.Red;
        var flipped = Show(UpperRight);
        flipped.FlipX = true;
        flipped.Tint = Rgba.Green;
        // Half a turn about x shows the sprite from behind in the lower right quadrant, where it
        // must still be drawn.
        Show(UpperRight).Node.Angles = new(180, 0, 0);
        Show(Square("#00f")).Node.LocalScale = Vec3.Zero;

        AssertShows((1, 1, "#f00"), (-1, 1, "#0f0"), (1, -1, "#fff"), (-0.2f, -0.2f, "#000"));
        Assert.Equal(new Rect(-2, 0, 2, 2), flipped.Bounds.XY);
    }

    [Fact]
    public void A_skin_follows_its_bones_and_so_does_its_copy()
    {
        var body = new Node();
        var hips = new Node("Hips", body) { Position = new(0, -1) };
        var neck = new Node("Neck", body) { Position = new(0, 1) };
        // The bones are placed before Bind, so this pose counts as the undistorted one.
        body.Add(() => new SkinnedView { Mesh = Square("#fff").ToMesh(2, 4) }).Bind(hips, neck);

        body.Copy(new Vec3(-5, 0), Quat.Identity)["Neck"].LocalPosition = new(2, 3);

        // The copy's neck moves by (2, 2), carrying the top edge from y = 1 to 3 and its centre to
        // x = -3, while the bottom stays. Black at (0, 2) shows that the original did not follow
        // the copy's bone.
        AssertShows((-3.2f, 2.7f, "#fff"), (-5, -0.8f, "#fff"), (-5.5f, 2.7f, "#000"), (0, 2, "#000"));
    }

    [Fact]
    public void A_line_keeps_its_width_in_a_bend_and_blends_its_colours()
    {
        var line = new Node { LocalScale = Vec3.One * 2 }.Add<LineView>();
        // The middle point is given twice, a stretch of no length that must not spoil the bend.
        line.SetPoints(new Vec3(-2, 0), new Vec3(0, 0), new Vec3(0, 0), new Vec3(0, 2));
        line.UsesWorldSpace = false;
        line.Width = 1;
        line.StartColour = Rgba.Red;
        line.EndColour = Rgba.Blue;

        // The scale doubles the path to 4 + 4 units but not the width, which still reaches 0.5 to
        // either side. The point (-2, 0) is a quarter of the way along, so it is three parts red
        // to one part blue; the outer corner is halfway.
        AssertShows((0.4f, -0.4f, "#800080"), (-2, 0, "#bf0040"), (-2, 0.6f, "#000"));
    }

    [Fact]
    public void A_trail_follows_its_node_and_dies_away()
    {
        var trail = new Node().Add(() => new TrailView { Width = 1 });
        for (var x = -4; x <= 4; x++)
        {
            trail.Node.Position = new(x, 0);
            World.Step();
        }
        // The node has gone on to x = 4, so what shows at the origin is the trail.
        AssertShows((0, 0, "#fff"));

        World.Run(1);
        AssertShows((0, 0, "#000"));
    }

    [Fact]
    public void A_huge_mesh_is_drawn_and_one_with_stale_indices_is_not()
    {
        // With two triangles to a cell, 150 by 150 cells need 135,000 indices, more than 16 bits
        // can count.
        new Node().Add<MeshView>().Mesh = Mesh.Grid(new(0, 0, 2, 2), 150, 150);
        var stale = new Node().Add<MeshView>().Mesh = Mesh.Grid(new(-3, 0, 2, 2));
        // The index points past the last vertex. The view holds this same mesh, so the change
        // reaches it after the assignment.
        stale.Triangles[5] = 9999;

        AssertShows((1.9f, 1.9f, "#fff"), (-2.8f, 0.2f, "#000"));
    }

    [Fact]
    public void The_overlay_slices_a_sprite_without_stretching_its_corners()
    {
        var card = Sheet("<rect id='a' data-slice='60' width='140' height='140' rx='60' fill='#fff'/>")["a"].Sprite;
        // The overlay is laid out in 1920 by 1080 units from the bottom left, three to a pixel
        // here, so the panel fills the lower half of the picture.
        FrameDrawer.Overlay = painter => painter.DrawSliced(card, new(0, 0, 1920, 540), Matrix4x4.Identity, Rgba.White);

        var picture = Picture();

        AssertColour("#000", picture.PixelAt(2, 357));
        // A corner of 60 units is 20 pixels wide, so just below the top edge the panel must be
        // solid from 21 to 618. Corners stretched with the panel would leave black there.
        Assert.All(Enumerable.Range(21, 598), x => AssertColour("#fff", picture.PixelAt(x, 181)));
        AssertColour("#000", picture.PixelAt(320, 178));
    }

    [Fact]
    public void Pixels_stream_in_survive_a_png_and_bad_files_give_nothing()
    {
        var video = new PixelTexture(1, 2);
        Show(Sprite.Of(video)).Node.LocalScale *= 200;
        // Until pixels arrive the texture shows nothing.
        AssertShows((0, 1.5f, "#000"));

        // Rows come top first, four bytes to a pixel: red above blue.
        video.Update([255, 0, 0, 255, 0, 0, 255, 255], 1, 2);
        AssertShows((0, 1.5f, "#f00"), (0, -1.5f, "#00f"));

        var png = video.ToPng();
        AssertColour("#f00", PixelTexture.Decode(png)!.ColourAt(new(0.5f, 0.9f)));
        Assert.Null(PixelTexture.Decode(png.AsSpan(0, 20)));
        Assert.Null(PixelTexture.Decode([]));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(0.83f, 0)]
    [InlineData(7.3f, 17)]
    public void A_whole_floor_has_no_seams_and_only_what_is_seen_is_baked(float zoom, float angle)
    {
        var floor = Show(Sheet("<rect x='-4500' y='-900' width='9000' height='1800' fill='#fff'/>").Root.Sprite).Node;
        floor.LocalScale = Vec3.One * zoom;
        floor.Angles = new(0, 0, angle);
        // The odd offset keeps tile borders from falling neatly on pixel borders, where a seam
        // could hide.
        floor.Position = new(0.013f, 0.007f);
        var before = PageCache.BakeCount;
        World.Step();
        // A step with nothing to draw into must bake nothing.
        Assert.Equal(before, PageCache.BakeCount);

        var picture = Picture();

        // A full row and a full column are read, so a seam that crosses either one shows up as a
        // darker pixel.
        Assert.All(Enumerable.Range(0, 640), x => AssertColour("#fff", picture.PixelAt(x, 100)));
        Assert.All(Enumerable.Range(0, 360), y => AssertColour("#fff", picture.PixelAt(100, y)));
        // The floor is far wider than the view, and the upper bound fails if the unseen stretches
        // are baked too.
        Assert.InRange(PageCache.BakeCount - before, 1, 9);
    }

    [Fact]
    public void Scenery_stays_crisp_wherever_the_camera_stops()
    {
        Show(
            Sheet(
                "<path d='M-2000-500H0V500H-2000z' fill='#fff'/><path d='M0-500H2000V500H0z' fill='#00f'/>"
            ).Root.Sprite
        );
        // At 36 pixels to a unit this moves the view by 0.4 of a pixel. Drawn exactly there, the
        // border would leave pixel 319 a blend of white and blue; both neighbours must stay pure.
        Camera.Node.Position += new Vec3(0.4f / 36, 0);

        var picture = Picture();

        AssertColour("#fff", picture.PixelAt(319, 180));
        AssertColour("#00f", picture.PixelAt(320, 180));
    }

    [Fact]
    public void Magnified_art_is_baked_again_and_stays_sharp()
    {
        var view = Show(Sheet("<circle cx='-50' r='50' fill='#fff'/>").Root.Sprite);
        // This bakes the disc at its small size, which must not simply be stretched afterwards.
        Picture();
        view.Node.LocalScale *= 8;
        // The disc's right edge stays at x = 0 at any scale. The two points are less than 2 pixels
        // from it, where an eightfold stretched edge would be blurred.
        AssertShows((-0.05f, 0, "#fff"), (0.05f, 0, "#000"));
    }

    [Fact]
    public void Art_that_was_dropped_for_its_memory_comes_back()
    {
        Camera.Node.Position = new(-80, 0, -10);
        var strip = Sheet("<rect x='-9000' y='-500' width='300000' height='1000' fill='#0f0'/>").Root.Sprite;
        Show(strip);
        Show(Square("#f00"), new(-80, 0, -1));
        Picture();
        // Asking for 130 tiles, each in a frame of its own, fills the cache with newer art, so
        // that the tiles in view are dropped.
        for (var x = 0; x < 130; x++)
        {
            PageCache.BeginFrame(360);
            _ = strip.Texture.Tiles(2)!.Tile(x, 0).Patch;
        }
        var before = PageCache.BakeCount;

        AssertShows((-80, 0, "#f00"), (-85, 0, "#0f0"));
        // The count must rise, or the art had never left the cache and the colours would prove
        // nothing.
        Assert.True(PageCache.BakeCount > before);
    }

    [Fact]
    public void A_cover_is_not_painted_again_when_unused_art_is_dropped()
    {
        var covers = 0;
        var sprites = 0;
        var cover = Sprite.Of(new VectorTexture(3000, 1800, _ => covers++)).ToMesh();
        new Node().Add(() => new MeshView { Mesh = cover, Material = new() });
        Show(Sprite.Of(new VectorTexture(100, 100, _ => sprites++)));
        Picture();

        Catalog.ReleaseUnused();
        Picture();

        // The small sprite's second painting proves that the release took effect; the cover has to
        // come through it with one.
        Assert.Equal((1, 2), (covers, sprites));
    }

    [Fact]
    public void Art_that_stays_in_view_is_painted_once_however_much_passes_by()
    {
        var paintings = 0;
        Show(Sprite.Of(new VectorTexture(200, 200, PaintDiscs)), new(0, 0, -1));
        var before = Picture();
        var passing = new Queue<Node>();
        // Four fresh textures arrive in each round and the oldest group goes once there are more
        // than six, which keeps pressure on the cache while the discs stay in front.
        for (var i = 0; i < 12; i++)
        {
            passing.Enqueue(ShowFour());
            if (passing.Count > 6)
            {
                passing.Dequeue().Destroy();
            }
            Picture();
        }
        foreach (var last in passing)
        {
            last.Destroy();
        }
        World.Step();

        var after = Picture();
        // The block of 80 by 80 pixels around the centre takes in the whole sprite, 72 pixels
        // wide, with a margin.
        Assert.All(Enumerable.Range(0, 80 * 80), i => AssertSame(280 + i % 80, 140 + i / 80));
        Assert.Equal(1, paintings);

        void AssertSame(int x, int y)
        {
            // The same pixels may be read from another place, which moves the rounding.
            var change = after.PixelAt(x, y) - before.PixelAt(x, y);
            // The squared distance allows a change of about 0.01 in one channel, or 2 to 3 steps
            // of 255.
            Assert.InRange(change.R * change.R + change.G * change.G + change.B * change.B, 0, 1e-4f);
        }

        static Node ShowFour()
        {
            var all = new Node { LocalScale = Vec3.One * 2 };
            for (var i = 0; i < 4; i++)
            {
                var art = Sprite.Of(new VectorTexture(600, 600, static canvas => canvas.DrawColor(SKColors.Lime)));
                new Node(parent: all).Add(() => new SpriteView { Sprite = art });
            }
            return all;
        }

        void PaintDiscs(SKCanvas canvas)
        {
            paintings++;
            using var paint = new SKPaint { Color = SKColors.Red, IsAntialias = true };
            canvas.DrawCircle(100, 100, 90, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawCircle(130, 80, 50, paint);
        }
    }

    [Fact]
    public void Art_beside_the_view_is_painted_on_another_thread_and_is_whole_when_a_jump_shows_it()
    {
        var painters = new ConcurrentBag<int>();
        for (var i = 0; i < 20; i++)
        {
            // Each picture is 7 units wide and the first begins at 9.5, past the view's edge at
            // 8.89. Together they form an unbroken band to the right.
            Show(Sprite.Of(new VectorTexture(700, 1000, Paint))).Node.Position = new(13 + i * 7, 0);
        }
        using var surface = SKSurface.Create(new SKImageInfo(640, 360));
        GameLoop.Draw = () => FrameDrawer.Draw(surface.Canvas, 640, 360);
        RealTime.Until(() =>
        {
            World.Step();
            return !painters.IsEmpty && !Foresight.IsBusy;
        });
        Assert.DoesNotContain(Environment.CurrentManagedThreadId, painters);
        using var stray = surface.Snapshot();
        // LongRunning gives the task a thread of its own, so waiting for it cannot run it on this
        // one. Keep has to refuse a call from there.
        var misuse = Task.Factory.StartNew(() => PageCache.Keep(stray), TaskCreationOptions.LongRunning);
        // GetResult rethrows the task's own exception, where Wait would wrap it in an
        // AggregateException.
        Assert.IsType<InvalidOperationException>(Record.Exception(() => misuse.GetAwaiter().GetResult()));

        // The view now spans about 51 to 69, across several pictures, and a single step must show
        // them without gaps.
        Camera.Node.Position = new(60, 0, -10);
        World.Step();

        using var picture = surface.Snapshot();
        using var pixels = picture.PeekPixels();
        Assert.All(Enumerable.Range(0, 640), x => Assert.Equal(SKColors.Lime, pixels.GetPixelColor(x, 180)));

        void Paint(SKCanvas canvas)
        {
            // The bag is concurrent because painting may happen on more than one thread.
            painters.Add(Environment.CurrentManagedThreadId);
            canvas.DrawColor(SKColors.Lime);
        }
    }

    [Fact]
    public void Art_beside_a_view_at_rest_is_painted_once_even_if_there_is_no_room_for_it_all()
    {
        const int Pictures = 150;
        var paintings = 0;
        for (var i = 0; i < Pictures; i++)
        {
            // The count is raised from a painting thread, hence the interlocked increment.
            var texture = new VectorTexture(700, 1000, _ => Interlocked.Increment(ref paintings));
            Show(Sprite.Of(texture)).Node.Position = new(13, 0);
        }
        using var surface = SKSurface.Create(new SKImageInfo(640, 360));
        var canvas = surface.Canvas;
        GameLoop.Draw = () => FrameDrawer.Draw(canvas, 640, 360);
        RealTime.Until(() =>
        {
            World.Step();
            return paintings >= Pictures && !Foresight.IsBusy;
        });
        // With nothing moving, further frames give room for a cycle of dropping and repainting to
        // show itself.
        for (var i = 0; i < 30; i++)
        {
            World.Step();
        }

        // Stops at the first extra painting too, so that endless repainting fails the assertion
        // below instead of keeping the test waiting.
        RealTime.Until(() => !Foresight.IsBusy || paintings > Pictures);
        Assert.Equal(Pictures, paintings);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        // The scene mixes looks, clipping, masks, a line and a skin, so that one frame passes
        // through many drawing paths.
        Show(Sheet("<rect x='-2000' y='-500' width='4000' height='1000'/>").Root.Sprite);
        Show(Square("#fff"), material: new Material(Look.Gold).Set(MaterialKeys.Factor, 1));
        Show(Square("#fff"), new(0, 0, 1)).Masking = Masking.Outside;
        Show(Square("#fff"), material: new Material(Look.Clipped).Set(MaterialKeys.ClipRect, Vec4.One));
        Show(
            Square("#fff"),
            material: new Material(Look.Layered).Set(MaterialKeys.UnderTexture, new TextureSlot(UpperRight.Texture))
        );
        new Node().Add<MaskView>().Sprite = UpperRight;
        new Node().Add<LineView>().SetPoints(Vec3.Zero, Vec3.One);
        new Node().Add(() => new SkinnedView { Mesh = UpperRight.ToMesh(2, 2) }).Bind(new Node(), new Node());
        using var surface = SKSurface.Create(new SKImageInfo(640, 360));
        var canvas = surface.Canvas;
        GameLoop.Draw = () => FrameDrawer.Draw(canvas, 640, 360);
        // The first frames may allocate while caches and buffers fill; measuring waits until
        // background painting has ended as well.
        World.Step(8);
        RealTime.Until(() =>
        {
            World.Step();
            return !Foresight.IsBusy;
        });

        // The counter covers this thread alone. GameLoop.Step is called directly, so that the
        // harness adds nothing between the two readings.
        var before = GC.GetAllocatedBytesForCurrentThread();
        GameLoop.Step(0.016f);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
