/*
 * Checks how an account is kept in an enciphered file on Android's storage and when the client
 * falls back to its own account. The constructor sets up the conditions under which sharing works,
 * an Android level of 28 and a phrase, and single tests then take one of them away. The first
 * tests try the cipher alone; the later ones write through the client, tamper with the file or the
 * settings, and read back. The last test covers the answers to the storage permission request.
 */
using System.Security.Cryptography;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Tests.Sdk;

public sealed class SharedAccountTests : IDisposable
{
    private const string Phrase = "/org.example.phrase/";

    /// <summary>
    /// Field initialisers run before the constructor's body, so the client has already started when
    /// the level, phrase and own address are set.
    /// </summary>
    private readonly SdkWorld _world = new();
    private readonly BrindleAndroidAppsGroupBody _account = new()
    {
        email = "shared@example.org",
        password = "pass-key",
        signout = true,
    };

    public SharedAccountTests()
    {
        Device.AndroidLevel = 28;
        LocalConfig.Set(SdkSecrets.SharedPassPhraseKey, Phrase);
        StoredSettings.Learning.SetText(Constants.EmailID, "own@example.org");
    }

    private static string SharedFile => Device.StorageRoot + "/brindle/appsgroup.h";

    private BrindleDLLManager Sdk => _world.Sdk;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void The_cipher_gives_the_published_answer_for_256_bit_blocks()
    {
        var key = Convert.FromHexString("2b7e151628aed2a6abf7158809cf4f3c762e7160f38b4da56a784d9045190cfe");
        // The block has 32 bytes, twice the fixed block size of AES, so the platform's Aes class
        // cannot stand in for this cipher.
        var block = Convert.FromHexString("3243f6a8885a308d313198a2e03707344a4093822299f31d0082efa98ec4e6c8");

        // With a vector of zeros, the first chained block is the bare cipher's.
        var enciphered = BrindleStringCipher.Transform(encipher: true, key, new byte[32], block);

        // Only the first 32 bytes are compared; whatever the transform puts after the first block
        // is left out.
        Assert.Equal(
            "a49406115dfb30a40418aafa4869b7c6a886ff31602a7dd19c889dc64f7e4e7a",
            Convert.ToHexStringLower(enciphered[..32])
        );
    }

    [Fact]
    public void A_text_enciphered_by_another_program_can_be_read_with_the_phrase_only()
    {
        const string Foreign =
            "AAECAwQFBgcICQoLDA0ODxAREhMUFRYXGBkaGxwdHh8gISIjJCUmJygpKissLS4vMDEyMzQ1Njc4OTo7PD0+P9"
            + "aDQVmYaE86Gsf8NvhtxicaqSxMXxB4T5Fo3ErWo8D6F4iOm1J7mBcueMnDm/TGTLU4HpoTgdvolqGl5P57EGo=";

        Assert.Equal("Íñigo counts to ten on both hands, twice", BrindleStringCipher.Decrypt(Foreign, Phrase));
        // A wrong phrase must end in an exception, not in garbled text.
        Assert.Throws<CryptographicException>(() => BrindleStringCipher.Decrypt(Foreign, "another"));
    }

    [Fact]
    public void Every_write_has_its_own_salt_and_vector()
    {
        var one = BrindleStringCipher.Encrypt("", Phrase);
        var other = BrindleStringCipher.Encrypt("", Phrase);

        // Salt and vector take 32 bytes each. Four characters of Base64 hold three bytes, so 0 to
        // 40 covers bytes 0 to 29 and 44 to 84 covers bytes 33 to 62; each slice stays inside one
        // of the two.
        Assert.NotEqual(one[..40], other[..40]);
        Assert.NotEqual(one[44..84], other[44..84]);
        // An empty text still takes a whole block of padding: 32 + 32 + 32 = 96 bytes.
        Assert.Equal((96, ""), (Convert.FromBase64String(one).Length, BrindleStringCipher.Decrypt(one, Phrase)));
    }

    [Fact]
    public void The_file_is_private_and_when_unreadable_gives_way_to_the_own_account()
    {
        Sdk.WriteDataOnAppsGroupFolder(_account);
        Assert.Equal(
            ("shared@example.org", "pass-key", true),
            (Sdk.GetEmailFromAppsGroup(), Sdk.GetPassFromAppsGroup(), Sdk.IsUserSignedOut())
        );
        // Windows has no Unix file modes and the call would throw there, so the first operand must
        // come first.
        Assert.True(
            OperatingSystem.IsWindows()
                || File.GetUnixFileMode(SharedFile) == (UnixFileMode.UserRead | UnixFileMode.UserWrite)
        );

        // Cut short, the file can no longer be deciphered. The address then comes from the own
        // account, and the written sign-out flag counts as false.
        File.WriteAllText(SharedFile, File.ReadAllText(SharedFile)[..100]);
        Assert.Equal(("own@example.org", false), (Sdk.GetEmailFromAppsGroup(), Sdk.IsUserSignedOut()));

        // Deleting takes away the file but leaves its directory.
        Sdk.DeleteAppsGroupFolder();
        Assert.Equal((true, false), (Sdk.IsAppsgroupDirectoryExist(), Sdk.IsAppsgroupFileExist()));
        Assert.DoesNotContain("pass-key", _world.LogText);
    }

    [Theory]
    [InlineData(29, Phrase)]
    [InlineData(28, "")]
    public void Nothing_is_shared_on_newer_systems_or_without_a_phrase(int level, string phrase)
    {
        // Each row breaks one condition: level 29 with a phrase, or level 28 without one.
        Device.AndroidLevel = level;
        LocalConfig.Set(SdkSecrets.SharedPassPhraseKey, phrase);

        Sdk.WriteDataOnAppsGroupFolder(_account);

        Assert.False(Sdk.IsAppsGroupValid() || Sdk.IsAppsgroupDirectoryExist());
    }

    [Fact]
    public void Without_a_phrase_a_planted_file_is_neither_read_nor_replaced()
    {
        // This first write creates the directory and file that the planted text then replaces.
        Sdk.WriteDataOnAppsGroupFolder(_account);
        // The planted text would open with the phrase set below, so getting the own address shows
        // that the client did not try it.
        var planted = BrindleStringCipher.Encrypt(RecordJson.Write(_account), "");
        File.WriteAllText(SharedFile, planted);
        LocalConfig.Set(SdkSecrets.SharedPassPhraseKey, "");

        BrindleAndroidAppsGroup.GetInstance.WriteDataOnFolder(_account);

        Assert.Equal(("own@example.org", planted), (Sdk.GetEmailFromAppsGroup(), File.ReadAllText(SharedFile)));
    }

    [Fact]
    public void Off_android_there_is_no_storage_root_and_so_no_file()
    {
        Sdk.WriteDataOnAppsGroupFolder(_account);
        _world.Restart();
        Device.Kind = DeviceKind.Other;
        LocalConfig.Set(SdkSecrets.SharedPassPhraseKey, Phrase);
        var group = new Node("Group").Add<BrindleAndroidAppsGroup>();
        // Counted just before the write, so that only lines logged by the write itself could
        // change it.
        var linesBefore = _world.Logged.Count;

        group.WriteDataOnFolder(_account);

        Assert.Equal(linesBefore, _world.Logged.Count);
        // Asked directly, the component answers with an empty address and signed out, unlike the
        // client's answers for an unreadable file.
        Assert.Equal(
            (false, false, "", true),
            (group.IsDirectoryExist(), group.IsFileExist(), group.UserEmailFromAppsGroup(), group.IsUserSignedOut())
        );
    }

    [Theory]
    [InlineData(PermissionAnswer.Granted, "1 Granted permisiion")]
    [InlineData(PermissionAnswer.Denied, "2 Denied permisiion")]
    [InlineData(PermissionAnswer.DeniedForGood, "3 DeniedPermissionAndDontAskAgain permisiion")]
    public void A_permission_answer_reaches_its_callback_and_a_final_no_is_remembered(
        PermissionAnswer answer,
        string expected
    )
    {
        List<string> heard = [];
        Device.StoragePermission = answer;

        // The number put before each text shows which callback ran; the spelling of the texts is
        // part of what is checked.
        Sdk.RequestPermissions(
            text => heard.Add("1 " + text),
            text => heard.Add("2 " + text),
            text => heard.Add("3 " + text)
        );
        _world.Step();

        Assert.Equal([expected], heard);
        // A plain denial leaves both flags false, so it can be told from a final one.
        Assert.Equal(
            (answer == PermissionAnswer.Granted, answer == PermissionAnswer.DeniedForGood),
            (Sdk.IsPermissionGranted(), Sdk.IsPermissionDeniedAndDontAskAgain())
        );
    }
}
