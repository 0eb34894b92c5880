namespace Marrowvale.Learning.Sdk;

/// <summary>Asks for a player's videos.</summary>
public sealed class BrindleVideoContentAPIBody
{
    public int pid;
}

/// <summary>Asks where the voice-over bundle is.</summary>
public sealed class BrindleAssetAPIBody
{
    public string? os_version;
    public string? event_type;
    public int grade;
    public string? locale;
    public string? subject;
}

/// <summary>Reports how long a video was watched.</summary>
public sealed class BrindleVideoConsumedAPIBody
{
    public int VideoID;
    public int ScreenTime;
    public int PlayerID;
}
