namespace Marrowvale.Game.Runtime;

/// <summary>A table of things by key, in the order they registered; it does not own them.</summary>
public class RegisterManagerModuleBase<T> : AdvancedBehaviour_Old
{
    protected readonly OrderedDictionary<string, T> m_ObjectsDic = [];

    /// <returns>False when the key is taken; the first entry stays.</returns>
    public virtual bool Register(string key, T o) => m_ObjectsDic.TryAdd(key, o);

    public virtual bool Unregister(string key) => m_ObjectsDic.Remove(key);

    /// <summary>The live table; walk a copy if anything may unregister meanwhile.</summary>
    public virtual IReadOnlyDictionary<string, T> GetObjects() => m_ObjectsDic;

    public virtual T[] GetObjectsArrayCopy() => [.. m_ObjectsDic.Values];

    /// <param name="key">Null, as from a damaged save, is nobody's key.</param>
    public virtual T? GetObjectByKey(string? key) => key is null ? default : m_ObjectsDic.GetValueOrDefault(key);
}
