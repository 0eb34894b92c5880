namespace Marrowvale.Engine.Platform;

/// <summary>Opens web and mail addresses outside the game, and nothing else: many of them come from a server.</summary>
public static class Opener
{
    public static IAddressOpener? Host { get; set; }

    /// <summary>False, with a line in the log, when the address is refused.</summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https" or "mailto"))
        {
            EngineLog.Warning($"Refused to open \"{address}\".");
            return false;
        }
        Host?.Open(uri);
        return true;
    }
}
