namespace Marrowvale.Engine.Tree;

/// <summary>An object whose hash code is unique, small and not negative, so it can serve as a lock or registry key.</summary>
public abstract class Identified
{
    private static int _count;

    protected Identified() => Renumber();

    private protected Identified(int number) => Serial = SerialOf(number);

    /// <summary>Grows with every object made, which makes it the order of creation.</summary>
    public int Serial { get; private set; }

    public sealed override int GetHashCode() => Serial;

    public sealed override bool Equals(object? obj) => ReferenceEquals(this, obj);

    internal void Renumber() => Serial = SerialOf(Interlocked.Increment(ref _count));

    // The last bit is scrambled: with a plain count, all copies of a template could end up even.
    private static int SerialOf(int number) => 2 * number + (int)((uint)number * (uint)number * 0x9E3779B1 >> 31);
}
