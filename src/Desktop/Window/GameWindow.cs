using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Marrowvale.Desktop.Window;

/// <summary>The native window and the Skia canvas that fills it: on OpenGL where there is one, else drawn by the processor.</summary>
internal sealed unsafe class GameWindow : IDisposable
{
    private const int LeastWidth = 320;
    private const int LeastHeight = 180;
    private const int LeastFirstHeight = 720;
    private const float ShareOfDisplay = 0.8f;
    private const int IconSize = 128;

    private readonly IWindowSurface _surface;

    /// <param name="height">By default most of the display's.</param>
    /// <param name="usesOpenGl">By itself it does so only if there is a graphics card.</param>
    /// <exception cref="StartFailure">There is no display to open a window on.</exception>
    public GameWindow(string title, int? height = null, bool waitForDisplay = true, bool? usesOpenGl = null)
    {
        StartVideo();
        var first = height ?? HeightForDisplay();
        Handle = usesOpenGl ?? GraphicsCard.IsThere ? Create(title, first, SDL_WindowFlags.SDL_WINDOW_OPENGL) : null;
        if (Handle != null && GlSurface.TryCreate(Handle, waitForDisplay) is { } gl)
        {
            _surface = gl;
        }
        else
        {
            EngineLog.Info($"Drawing without OpenGL. {SDL_GetError()}");
            SDL_DestroyWindow(Handle);
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
            Handle = Create(title, first, 0);
            _surface = Handle != null ? new RasterSurface(Handle) : throw NoWindow();
        }
        SDL_SetWindowMinimumSize(Handle, LeastWidth, LeastHeight);
        SDL_ShowWindow(Handle);
        Gpu.Context = _surface.GpuContext;
    }

    public SDL_Window* Handle { get; }

    /// <summary>Null when the window is drawn without OpenGL.</summary>
    public GRContext? GpuContext => _surface.GpuContext;

    public bool IsFullscreen
    {
        get => SDL_GetWindowFlags(Handle).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(Handle, value);
    }

    /// <summary>The size in the units of pointer positions, which on a dense display are larger than pixels.</summary>
    public Vec2 Size
    {
        get
        {
            int width,
                height;
            SDL_GetWindowSize(Handle, &width, &height);
            return new Vec2(width, height);
        }
    }

    public void SetIcon(ArtPart drawing)
    {
        using var image = drawing.ToImage(IconSize, IconSize);
        using var pixels = new SKBitmap(IconSize, IconSize, SKColorType.Bgra8888, SKAlphaType.Unpremul);
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        var format = SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888;
        var icon = SDL_CreateSurfaceFrom(IconSize, IconSize, format, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(Handle, icon);
        SDL_DestroySurface(icon);
    }

    /// <summary>Draws one picture, given the canvas and its size in pixels, and shows it.</summary>
    public void Draw(Action<SKCanvas, int, int> draw)
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(Handle, &width, &height);
        if (width > 0 && height > 0)
        {
            draw(_surface.CanvasOf(width, height), width, height);
            _surface.Present();
        }
    }

    public void Dispose()
    {
        ClosingErrors.Ignore();
        Gpu.Context = null;
        _surface.Dispose();
        SDL_DestroyWindow(Handle);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private static void StartVideo()
    {
        // Desktops group windows by this name, which would otherwise be that of the runtime.
        SDL_SetAppMetadata(GameHost.Title, Launch.Version, "TumboMarrowvale");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        // A finger must not arrive a second time as the mouse, nor the mouse or a pen as a finger.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (OperatingSystem.IsLinux())
        {
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, LinuxDrivers());
        }
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            throw NoWindow();
        }
        GlSurface.RequestBuffers();
    }

    /// <summary>Left to choose, SDL tries drivers that complain on the terminal, and then one that shows nothing.</summary>
    private static string LinuxDrivers()
    {
        static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
        return IsSet("WAYLAND_DISPLAY") ? "wayland,x11"
            : IsSet("DISPLAY") ? "x11"
            : throw new StartFailure("Cannot open a window: there is no display.");
    }

    private static int HeightForDisplay()
    {
        SDL_Rect room;
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room);
        return Math.Max(LeastFirstHeight, (int)(Math.Min(room.h, room.w / Screen.Aspect) * ShareOfDisplay));
    }

    private static SDL_Window* Create(string title, int height, SDL_WindowFlags flags) =>
        SDL_CreateWindow(
            title,
            Maths.RoundToInt(height * Screen.Aspect),
            height,
            flags
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
                | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
                | SDL_WindowFlags.SDL_WINDOW_HIDDEN
        );

    private static StartFailure NoWindow() => new($"Cannot open a window on this display: {SDL_GetError()}");
}
