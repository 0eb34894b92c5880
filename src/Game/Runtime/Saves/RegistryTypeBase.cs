namespace Marrowvale.Game.Runtime.Saves;

/// <summary>A store of texts by key. No operation throws; an empty text means that nothing is stored.</summary>
public abstract class RegistryTypeBase
{
    public abstract void Save(string key, string data);

    public abstract string Load(string key);

    public abstract void Remove(string key);

    public abstract bool Exist(string key);

    /// <summary>Sets one copy of a value aside that could not be loaded, before the next save replaces it.</summary>
    public abstract void KeepCopy(string key);
}
