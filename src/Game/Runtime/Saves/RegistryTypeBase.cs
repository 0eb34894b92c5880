namespace Marrowvale.Game.Runtime;

/// <summary>A store of texts by key. No failure of the disk is thrown; an empty text means that nothing is stored.</summary>
public abstract class RegistryTypeBase
{
    public abstract void Save(string key, string data);

    public abstract string Load(string key);

    public abstract void Remove(string key);

    public abstract bool Exist(string key);

    /// <summary>Stores all that <paramref name="saves"/> saves, or after a crash or on a full disk none of it.</summary>
    public abstract void SaveTogether(Action saves);

    /// <summary>Has the next save set a value aside that could not be loaded, instead of replacing it.</summary>
    public abstract void KeepOld(string key);
}
