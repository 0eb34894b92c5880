/*
 * Keeps one OpenGL texture, worked through raw function pointers beside Skia, which shares the
 * same OpenGL state. The constructor allocates it at a fixed size, Write and Copy fill parts of
 * it, and images from MakeImage draw from that same texture. What these methods bind is reported
 * through ResetContext, since Skia would otherwise trust the bindings it remembers. Gpu.Context
 * must exist and be current on the calling thread.
 */
using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>
/// A texture on the card that more can be written into while the rest is drawn from. One that is drawn into, as a surface
/// is, would make OpenGL in software stop and wait at every later use of it, whenever chance has it.
/// </summary>
internal sealed unsafe class Sheet : IDisposable
{
    private const int Texture2D = 0x0DE1;
    private const int Rgba = 0x1908;
    private const int Rgba8 = 0x8058;
    private const int UnsignedByte = 0x1401;
    private const int ReadFramebuffer = 0x8CA8;
    private const int ColourAttachment = 0x8CE0;

    private readonly SKSizeI _size;
    private readonly uint _name;

    public Sheet(SKSizeI size)
    {
        _size = size;
        // OpenGL writes the new name through this pointer, so the object is pinned against being
        // moved by the garbage collector.
        fixed (uint* name = &_name)
        {
            ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glGenTextures"))(1, name);
        }
        // glTexImage2D works on the bound texture. Its last argument, a null pointer, makes room
        // without filling it, so a part has no defined pixels until it is written.
        Bind();
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void>)Gpu.FindFunction("glTexImage2D"))(
            Texture2D,
            0,
            Rgba8,
            size.Width,
            size.Height,
            0,
            Rgba,
            UnsignedByte,
            0
        );
    }

    /// <summary>Shows what is written later, too.</summary>
    public SKImage MakeImage()
    {
        // The image borrows the texture: disposing of this description leaves it alone, but the
        // image must not be drawn after Dispose.
        using var texture = new GRBackendTexture(
            _size.Width,
            _size.Height,
            false,
            new GRGlTextureInfo(Texture2D, _name, Rgba8)
        );
        return SKImage.FromTexture(Gpu.Context!, texture, GRSurfaceOrigin.TopLeft, Gpu.ColourType, SKAlphaType.Premul);
    }

    public void Write(SKPixmap pixels, SKPointI corner)
    {
        Bind();
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, nint, void>)Gpu.FindFunction("glTexSubImage2D"))(
            Texture2D,
            0,
            corner.X,
            corner.Y,
            pixels.Width,
            pixels.Height,
            Rgba,
            UnsignedByte,
            pixels.GetPixels()
        );
    }

    public void Copy(Sheet from, SKRectI part, SKPointI corner)
    {
        // glCopyTexSubImage2D reads from a framebuffer, so the source is attached to a temporary
        // one. A part from (10, 20) to (40, 60) copies 30 by 40 texels.
        uint frame;
        ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glGenFramebuffers"))(1, &frame);
        BindFrame(frame);
        ((delegate* unmanaged<int, int, int, uint, int, void>)Gpu.FindFunction("glFramebufferTexture2D"))(
            ReadFramebuffer,
            ColourAttachment,
            Texture2D,
            from._name,
            0
        );
        Bind();
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void>)Gpu.FindFunction("glCopyTexSubImage2D"))(
            Texture2D,
            0,
            corner.X,
            corner.Y,
            part.Left,
            part.Top,
            part.Width,
            part.Height
        );
        BindFrame(0);
        ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glDeleteFramebuffers"))(1, &frame);
        // Skia remembers its own framebuffer binding, which this method has replaced.
        Gpu.Context!.ResetContext(GRGlBackendState.RenderTarget);
    }

    public void Dispose()
    {
        fixed (uint* name = &_name)
        {
            ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glDeleteTextures"))(1, name);
        }
    }

    private static void BindFrame(uint frame) =>
        ((delegate* unmanaged<int, uint, void>)Gpu.FindFunction("glBindFramebuffer"))(ReadFramebuffer, frame);

    private void Bind()
    {
        ((delegate* unmanaged<int, uint, void>)Gpu.FindFunction("glBindTexture"))(Texture2D, _name);
        Gpu.Context!.ResetContext(GRGlBackendState.TextureBinding);
    }
}
