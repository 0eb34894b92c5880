using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marrowvale.Engine.Audio.Synthesis;

/// <summary>
/// Sound that is being made. A tune goes through many times its own size, so the memory is not the collector's: it goes
/// back as soon as it is let go of.
/// </summary>
internal sealed unsafe class Samples : IDisposable
{
    private float* first;

    /// <summary>Silence.</summary>
    public Samples(int length)
    {
        Length = length;
        first = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));
    }

    ~Samples() => Free();

    public int Length { get; }

    /// <summary>Good for as long as this is not disposed of.</summary>
    public Span<float> Span => new(first, first is null ? 0 : Length);

    public static Samples Copy(ReadOnlySpan<float> from)
    {
        var copy = new Samples(from.Length);
        from.CopyTo(copy.Span);
        return copy;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(first);
        first = null;
    }
}
