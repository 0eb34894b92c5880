using Microsoft.AspNetCore.DataProtection;

namespace Marrowvale.Engine.Storage;

/// <summary>Settings enciphered with a key that is made for this installation and kept in an owner-only folder.</summary>
internal sealed class ProtectedStore(string fileName) : SettingsStore(fileName)
{
    private const string KeyFolder = "keys";

    private IDataProtector? _protector;

    private IDataProtector Protector => _protector ??= CreateProtector();

    private protected override byte[] Seal(byte[] plain) => Protector.Protect(plain);

    private protected override byte[] Unseal(byte[] stored) => Protector.Unprotect(stored);

    // Written at once, since a family whose tokens are lost has to sign in again.
    private protected override void OnChanged() => Save();

    private static IDataProtector CreateProtector()
    {
        var path = DataFolder.PathOf(KeyFolder);
        var keys = OperatingSystem.IsWindows()
            ? Directory.CreateDirectory(path)
            : Directory.CreateDirectory(
                path,
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute
            );
        return DataProtectionProvider.Create(keys, Configure).CreateProtector("credentials");
    }

    private static void Configure(IDataProtectionBuilder protection)
    {
        // The default name is the program's path, which would lock the credentials to where the game is installed.
        protection.SetApplicationName("Marrowvale");
        if (OperatingSystem.IsWindows())
        {
            protection.ProtectKeysWithDpapi();
        }
    }
}
