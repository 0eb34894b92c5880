namespace Marrowvale.Engine.Audio;

/// <summary>The stretch of a clip that is in memory, from one sample up to another, in a buffer that may wrap.</summary>
internal readonly record struct SampleWindow(Half[] Buffer, long First, long End)
{
    public SampleWindow(Half[] whole)
        : this(whole, 0, whole.Length) { }

    public float this[long index] => index >= First && index < End ? (float)Buffer[index % Buffer.Length] : 0;
}
