namespace Marrowvale.Learning.Shell;

/// <summary>Gives the learning screens their words in the family's language.</summary>
public sealed class LocalisationHandler : Component
{
    public static LocalisationHandler Instance = null!;

    /// <summary>The server's text for a key, or the key itself when there is none.</summary>
    public static string Localise(string? key) =>
        string.IsNullOrEmpty(key) || Facade == null ? key ?? "" : Facade.LocalizeText(key);

    public static DeviceLanguage GetLanguage() => DetectDeviceLanguage.instance.GetDeviceCurrLanguageENUM();

    public static string GetLanguageString() => DetectDeviceLanguage.instance.GetDeviceCurrLanguage();

    public override void OnCreate() => Instance = Instance.OrNull() ?? this;
}
