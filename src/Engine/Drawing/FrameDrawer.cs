/*
 * Composes a picture from the cameras' sights: first the cameras that fill a target with a
 * background, then those on the screen, then the UI and the overlay. Draw does this for a canvas
 * and also looks ahead; Capture does it for a new texture, or draws a single camera. Targets
 * without a background are drawn apart, through DrawLastingTargets. All drawing goes through one
 * shared Painter, between its Begin and End.
 */
using System.Numerics;
using Marrowvale.Engine.Drawing.Batching;
using SkiaSharp;

namespace Marrowvale.Engine.Drawing;

/// <summary>Draws the picture of the moment: every camera in order, then the overlay, between bars if need be.</summary>
public static class FrameDrawer
{
    /// <summary>
    /// Shared by cameras and overlay, so one Begin and End must be over before the next starts.
    /// </summary>
    [ProcessWide]
    private static readonly Painter Painter = new();

    /// <summary>Draws over the cameras and the UI, in pixels of the logical screen.</summary>
    public static Action<Painter>? Overlay { get; set; }

    /// <summary>Fills a canvas of the given size in real pixels, and looks ahead. The caller flushes it.</summary>
    public static void Draw(SKCanvas canvas, int width, int height)
    {
        DrawPicture(canvas, width, height, looksAhead: true);
        Foresight.Place();
    }

    private static void DrawPicture(SKCanvas canvas, int width, int height, bool looksAhead)
    {
        var area = ScreenArea(width, height);
        PageCache.BeginFrame(area.Height);
        ColourFilters.Trim();
        Recoloured.Trim();
        var cameras = Cameras.InOrder();
        foreach (var camera in cameras)
        {
            // Sights gathered in Cameras.BeforeDrawing are still good; at other times each camera
            // has to look again.
            if (!Cameras.HaveJustLooked)
            {
                camera.Sight.Gather(camera);
            }
            // Targets come before any screen camera, which may show them in this same picture.
            if (camera is { Target: not null, Background: not null })
            {
                DrawInto(camera.Target, camera);
            }
        }
        // Blackens the bars too, which no camera's area reaches.
        canvas.Clear(SKColors.Black);
        foreach (var camera in cameras)
        {
            if (camera.Target is null)
            {
                if (looksAhead)
                {
                    Foresight.LookAround(camera, AreaOf(camera, area));
                }
                DrawCamera(camera, canvas, area);
            }
        }
        DrawOverlay(canvas, area);
    }

    /// <summary>The picture of the moment, or just what one camera sees, filling any size.</summary>
    public static PixelTexture Capture(int width, int height, Camera? only = null)
    {
        using var surface = Gpu.CreateSurface(width, height);
        if (only is null)
        {
            DrawPicture(surface.Canvas, width, height, looksAhead: false);
        }
        else
        {
            // Takes the full size without bars, and leaves out the other cameras, the UI and the
            // overlay. The camera's own Target is not used.
            PageCache.BeginFrame(height);
            only.Sight.Gather(only);
            DrawCamera(only, surface.Canvas, new SKRect(0, 0, width, height));
        }
        var picture = new PixelTexture(width, height);
        picture.Show(surface.Snapshot());
        return picture;
    }

    /// <summary>A target that is never cleared gathers every frame exactly once, also those that nobody sees.</summary>
    internal static void DrawLastingTargets(List<Camera> cameras)
    {
        // Kept out of DrawPicture, as a Capture within the frame would otherwise add to these
        // targets a second time.
        foreach (var camera in cameras)
        {
            if (camera is { Target: not null, Background: null, Sight.Seen.Length: > 0 })
            {
                DrawInto(camera.Target, camera);
            }
        }
    }

    /// <summary>
    /// The largest area with the logical screen's shape, centred on whole pixels. A 1600 by 900
    /// screen on a 1280 by 1024 canvas is scaled by 0.8 to 1280 by 720, with bars of 152. An odd
    /// pixel left over goes to the right or bottom.
    /// </summary>
    private static SKRect ScreenArea(int width, int height)
    {
        var scale = MathF.Min((float)width / Screen.Width, (float)height / Screen.Height);
        var size = new SKSize(MathF.Round(Screen.Width * scale), MathF.Round(Screen.Height * scale));
        return SKRect.Create(new(MathF.Floor((width - size.Width) / 2), MathF.Floor((height - size.Height) / 2)), size);
    }

    private static void DrawInto(TargetTexture target, Camera camera)
    {
        DrawCamera(camera, target.BeginDrawing(), new SKRect(0, 0, target.Width, target.Height));
        target.EndDrawing();
    }

    private static void DrawCamera(Camera camera, SKCanvas canvas, SKRect whole)
    {
        if (camera.VisibleViewport.IsEmpty)
        {
            return;
        }
        Painter.Begin(canvas, AreaOf(camera, whole), camera.Projection);
        // Skia clears within the clip in force, so this belongs between Begin and End. Without a
        // background, what is there stays.
        if (camera.Background is { } colour)
        {
            canvas.Clear(colour.ToSkia());
        }
        camera.Sight.Draw(Painter);
        Painter.End();
    }

    /// <summary>
    /// Viewports count from the bottom, the canvas from the top: on 800 by 600, a viewport from
    /// (0.5, 0.5) to (1, 1) starts at x 400, y 0 and measures 400 by 300.
    /// </summary>
    private static SKRect AreaOf(Camera camera, SKRect whole)
    {
        var viewport = camera.VisibleViewport;
        return SKRect.Create(
            whole.Left + viewport.X * whole.Width,
            whole.Bottom - viewport.Top * whole.Height,
            viewport.Width * whole.Width,
            viewport.Height * whole.Height
        );
    }

    private static void DrawOverlay(SKCanvas canvas, SKRect area)
    {
        // Turns logical pixels into the 0 to 1 range that a camera's Projection also gives.
        Painter.Begin(canvas, area, Matrix4x4.CreateScale(1f / Screen.Width, 1f / Screen.Height, 1));
        PageCache.IsForScreens = true;
        // An error is logged and goes no further, so the flag is reset and the Painter ended all
        // the same. If the UI throws, Overlay is skipped for this picture.
        try
        {
            UiSystem.Draw(Painter);
            Overlay?.Invoke(Painter);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
        PageCache.IsForScreens = false;
        Painter.End();
    }
}
