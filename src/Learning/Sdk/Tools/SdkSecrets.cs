namespace Marrowvale.Learning.Sdk;

/// <summary>
/// The publisher's secrets. The game ships without them; whoever runs it may give them in its local settings.
/// </summary>
public static class SdkSecrets
{
    public const string ServicePasswordKey = "SERVICE_PASSWORD";
    public const string SharedPassPhraseKey = "SHARED_PASS_PHRASE";

    /// <summary>The game's password for the legacy service.</summary>
    public static string ServicePassword => LocalConfig.Get(ServicePasswordKey);

    /// <summary>Enciphers the account file that the publisher's apps share. Without it the file is not used.</summary>
    public static string SharedPassPhrase => LocalConfig.Get(SharedPassPhraseKey);
}
