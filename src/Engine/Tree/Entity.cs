using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Engine.Tree;

/// <summary>
/// A node or a component: something that can be destroyed. From then on it equals null under <c>==</c>, so test
/// with <c>== null</c> or <see cref="Existence.OrNull"/>, never with a bare <c>?.</c>, <c>??</c> or <c>is null</c>.
/// </summary>
#pragma warning disable CS0660, CS0661 // Equality in maps stays by identity, so a destroyed key can still be removed.
public abstract class Entity : Identified
#pragma warning restore CS0660, CS0661
{
    private static readonly Queue<Entity> Condemned = new();

    private bool _condemned;

    /// <summary>Whether this, or a node above it, is destroyed or will be at the end of the frame.</summary>
    public bool IsDoomed => _condemned || IsDying || Owner is { IsDoomed: true };

    /// <summary>Whether tear-down has begun.</summary>
    internal bool IsDying { get; private protected set; }

    internal bool IsGone { get; private protected set; }

    private protected abstract Node? Owner { get; }

    /// <summary>Destroys this later in the frame. Until then it is still there, and <see cref="IsDoomed"/>.</summary>
    public void Destroy()
    {
        if (!_condemned && !IsDying)
        {
            _condemned = true;
            Condemned.Enqueue(this);
        }
    }

    public void Destroy(float afterSeconds)
    {
        if (afterSeconds > 0)
        {
            DelayedCall.Schedule(this, null, Destroy, afterSeconds);
        }
        else
        {
            Destroy();
        }
    }

    /// <summary>Deactivates and tears down inside the call.</summary>
    public abstract void DestroyNow();

    public static bool operator ==(Entity? a, Entity? b) => ReferenceEquals(a.OrNull(), b.OrNull());

    public static bool operator !=(Entity? a, Entity? b) => !(a == b);

    internal static void DestroyCondemned()
    {
        while (Condemned.TryDequeue(out var entity))
        {
            entity.DestroyNow();
        }
    }
}

/// <summary>Asks whether something is still there, also through an interface.</summary>
public static class Existence
{
    public static bool Exists<T>([NotNullWhen(true)] this T? thing)
        where T : class => thing is not (null or Entity { IsGone: true });

    /// <summary>The thing, or a real null if it is destroyed, which makes <c>?.</c> and <c>??</c> safe.</summary>
    public static T? OrNull<T>(this T? thing)
        where T : class => thing.Exists() ? thing : null;
}
