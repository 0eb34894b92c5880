namespace Tumbocraft.Services.Utils;

/// <summary>The time as whole seconds since 1970.</summary>
public static class EpochTime
{
    public static int GetTime() => unchecked((int)(long)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds);
}
