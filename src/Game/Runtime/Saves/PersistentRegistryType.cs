/*
 * Stores each key's text as UTF-8 in a file of its own. Save hands the bytes over at once, except
 * while SaveTogether runs its callback: then they gather in m_Together and go out in one call.
 * Attempt logs a failed file operation instead of throwing, so callers are not told of it.
 */
using System.Text;

namespace Marrowvale.Game.Runtime;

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
            // A key saved twice in one batch keeps only its last data.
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
            // If the callback throws, this still ends the batch, the exception reaches the caller
            // and nothing gathered is written.
            m_Together = null;
        }

        Attempt(() => BackgroundFiles.WriteTogether(files));
    }

    public override string Load(string key)
    {
        // Stays empty when reading fails, so that looks the same as a missing file.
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
