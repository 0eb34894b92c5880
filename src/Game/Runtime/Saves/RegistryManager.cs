using System.Text;

namespace Marrowvale.Game.Runtime;

/// <summary>Owns the store that all saves go to.</summary>
public class RegistryManager : AdvancedBehaviourOldWithInit
{
    public static RegistryManager Instance = null!;

    // Made at once, because the version check may run before this component's first frame.
    private readonly RegistryTypeBase m_Registry = new PersistentRegistryType();

    public RegistryTypeBase Registry => m_Registry;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}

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

/// <summary>Keeps each key in a file of its own, replaced whole and without holding up the frame.</summary>
public class PersistentRegistryType : RegistryTypeBase
{
    private Dictionary<string, byte[]>? m_Together;

    public static string GetPath(string key) => $"{DataFolder.Root}/keychain-{key}.dat";

    public override void Save(string key, string data)
    {
        var bytes = Encoding.UTF8.GetBytes(data);
        if (m_Together is null)
        {
            Attempt(() => BackgroundFiles.Write(GetPath(key), bytes));
        }
        else
        {
            m_Together[GetPath(key)] = bytes;
        }
    }

    public override void SaveTogether(Action saves)
    {
        var files = m_Together = [];
        try
        {
            saves();
        }
        finally
        {
            m_Together = null;
        }

        Attempt(() => BackgroundFiles.WriteTogether(files));
    }

    public override string Load(string key)
    {
        var text = "";
        Attempt(() => text = Encoding.UTF8.GetString(BackgroundFiles.Read(GetPath(key)) ?? []));
        return text;
    }

    public override void Remove(string key) => Attempt(() => BackgroundFiles.Delete(GetPath(key)));

    public override bool Exist(string key)
    {
        var exists = false;
        AdvancedBehaviour_Old.StaticSafeRun(() => exists = BackgroundFiles.Exists(GetPath(key)));
        return exists;
    }

    public override void KeepOld(string key) => Attempt(() => BackgroundFiles.KeepOld(GetPath(key)));

    private static void Attempt(Action operation)
    {
        try
        {
            operation();
        }
        catch (Exception failure)
        {
            EngineLog.Error(failure.Message);
        }
    }
}
