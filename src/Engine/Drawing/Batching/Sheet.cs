using SkiaSharp;

namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>Pixels that more can be written into while the rest is drawn from.</summary>
internal abstract class Sheet : IDisposable
{
    public static Sheet Create(SKSizeI size) => Gpu.Context is null ? new MemorySheet(size) : new CardSheet(size);

    /// <summary>Shows what is written later, too.</summary>
    public abstract SKImage MakeImage();

    public abstract void Write(SKPixmap pixels, SKPointI corner);

    /// <summary>Copies a part of another sheet of the same kind.</summary>
    public abstract void Copy(Sheet from, SKRectI part, SKPointI corner);

    public abstract void Dispose();
}

/// <summary>A sheet that the processor draws from.</summary>
internal sealed class MemorySheet(SKSizeI size) : Sheet
{
    private readonly SKBitmap _bitmap = new(size.Width, size.Height, Gpu.ColourType, SKAlphaType.Premul);

    public override SKImage MakeImage()
    {
        using var pixels = _bitmap.PeekPixels();
        return SKImage.FromPixels(pixels);
    }

    public override void Write(SKPixmap pixels, SKPointI corner) =>
        pixels.ReadPixels(pixels.Info, _bitmap.GetAddress(corner.X, corner.Y), _bitmap.RowBytes);

    public override void Copy(Sheet from, SKRectI part, SKPointI corner)
    {
        using var all = ((MemorySheet)from)._bitmap.PeekPixels();
        using var pixels = all.ExtractSubset(part)!;
        Write(pixels, corner);
    }

    public override void Dispose() => _bitmap.Dispose();
}

/// <summary>
/// A plain texture on the card. One that is drawn into, as a surface is, would make OpenGL in software stop and wait at
/// every later use of it, whenever chance has it.
/// </summary>
internal sealed unsafe class CardSheet : Sheet
{
    private const int Texture2D = 0x0DE1;
    private const int Rgba = 0x1908;
    private const int Rgba8 = 0x8058;
    private const int UnsignedByte = 0x1401;
    private const int ReadFramebuffer = 0x8CA8;
    private const int ColourAttachment = 0x8CE0;

    private readonly SKSizeI _size;
    private readonly uint _name;

    public CardSheet(SKSizeI size)
    {
        _size = size;
        fixed (uint* name = &_name)
        {
            ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glGenTextures"))(1, name);
        }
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

    public override SKImage MakeImage()
    {
        using var texture = new GRBackendTexture(
            _size.Width,
            _size.Height,
            false,
            new GRGlTextureInfo(Texture2D, _name, Rgba8)
        );
        return SKImage.FromTexture(Gpu.Context!, texture, GRSurfaceOrigin.TopLeft, Gpu.ColourType, SKAlphaType.Premul);
    }

    public override void Write(SKPixmap pixels, SKPointI corner)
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

    public override void Copy(Sheet from, SKRectI part, SKPointI corner)
    {
        uint frame;
        ((delegate* unmanaged<int, uint*, void>)Gpu.FindFunction("glGenFramebuffers"))(1, &frame);
        BindFrame(frame);
        ((delegate* unmanaged<int, int, int, uint, int, void>)Gpu.FindFunction("glFramebufferTexture2D"))(
            ReadFramebuffer,
            ColourAttachment,
            Texture2D,
            ((CardSheet)from)._name,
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
        Gpu.Context!.ResetContext(GRGlBackendState.RenderTarget);
    }

    public override void Dispose()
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
