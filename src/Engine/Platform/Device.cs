using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Marrowvale.Engine.Platform;

/// <summary>
/// What the game is told about the machine. A desktop answers as Android 10 with storage permission, since the
/// learning layer signs the family out at every start anywhere else.
/// </summary>
public static class Device
{
    private const string IdFile = "device-id";

    private static string? _id;

    public static DeviceKind Kind { get; set; } = DeviceKind.Android;

    public static bool IsAndroid => Kind == DeviceKind.Android;

    public static int AndroidLevel { get; set; } = 29;

    /// <summary>How the storage permission stands, and how a request for it is answered.</summary>
    public static PermissionAnswer StoragePermission { get; set; } = PermissionAnswer.Granted;

    /// <summary>Stands in for the storage that a phone's apps share.</summary>
    public static string StorageRoot => Directory.CreateDirectory(DataFolder.PathOf("shared")).FullName;

    /// <summary>Random, made at the first start: it says nothing about the machine or the family.</summary>
    public static string Id => _id ??= LoadId();

    /// <summary>The orientation that a scene has asked for. A desktop window keeps its shape.</summary>
    public static bool WantsPortrait { get; set; }

    public static string Model => $"Desktop ({RuntimeInformation.OSArchitecture})";

    public static string SystemDescription => RuntimeInformation.OSDescription;

    /// <summary>Language and country, as in "en-US".</summary>
    public static string Locale { get; set; } = "en-US";

    public static string LanguageCode => Locale.Split('-')[0];

    public static string CountryCode => Locale.Split('-') is [_, .., var country] ? country : "";

    /// <summary>The language's English name, as in "Spanish".</summary>
    public static string LanguageName => FindCulture(LanguageCode)?.EnglishName ?? "English";

    /// <summary>What the system knows of a language or a country's variety. To list all cultures would load each.</summary>
    public static CultureInfo? FindCulture(string name)
    {
        try
        {
            return CultureInfo.GetCultureInfo(name, predefinedOnly: true);
        }
        catch (CultureNotFoundException)
        {
            return null;
        }
    }

    /// <summary>The answer comes in a later frame, as a person's would.</summary>
    public static void RequestStoragePermission(Action<PermissionAnswer> answered) =>
        MainThread.Post(() => answered(StoragePermission));

    private static string LoadId()
    {
        var path = DataFolder.PathOf(IdFile);
        if (!Guid.TryParse(Encoding.ASCII.GetString(BackgroundFiles.TryRead(path) ?? []), out var known))
        {
            known = Guid.NewGuid();
            BackgroundFiles.Write(path, Encoding.ASCII.GetBytes(known.ToString("N")));
        }
        return known.ToString("N");
    }
}

/// <summary>The kinds of device that the game tells apart.</summary>
public enum DeviceKind
{
    Android,
    IPhone,
    Other,
}

/// <summary>What a person says when asked for a permission.</summary>
public enum PermissionAnswer
{
    Granted,
    Denied,
    DeniedForGood,
}
