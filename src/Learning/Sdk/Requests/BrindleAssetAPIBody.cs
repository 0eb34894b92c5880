namespace Marrowvale.Learning.Sdk;

/// <summary>Asks where the voice-over bundle is.</summary>
public sealed class BrindleAssetAPIBody
{
    public string? os_version;
    public string? event_type;
    public int grade;
    public string? locale;
    public string? subject;
}
