using System.Text;

namespace Marrowvale.Game.Runtime.Saves;

/// <summary>Keeps each key in a file of its own, replaced whole and without holding up the frame.</summary>
public class PersistentRegistryType : RegistryTypeBase
{
    public const string CopySuffix = ".damaged";

    public static string GetPath(string key) => $"{DataFolder.Root}/keychain-{key}.dat";

    public override void Save(string key, string data) =>
        Attempt(() => BackgroundFiles.Write(GetPath(key), Encoding.UTF8.GetBytes(data)));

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

    public override void KeepCopy(string key) =>
        Attempt(() =>
        {
            if (BackgroundFiles.Read(GetPath(key)) is { } bytes)
            {
                BackgroundFiles.Write(GetPath(key) + CopySuffix, bytes);
            }
        });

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
