using Marrowvale.Learning.Accounts;

namespace Marrowvale.Learning.Shell;

/// <summary>Opens addresses that came from a server: web pages and mail only.</summary>
public static class OutsideLinks
{
    public static void OpenPage(string? address)
    {
        if (Network.TryParseAddress(address, out _))
        {
            Opener.Open(address);
        }
        else
        {
            EngineLog.Warning("A link that is not a web address was not opened.");
        }
    }

    // Escaping keeps a target from adding recipients, a body or an attachment.
    public static void OpenMail(string recipient) =>
        Opener.Open("mailto:" + string.Join('@', recipient.Split('@').Select(Uri.EscapeDataString)));

    /// <summary>Opens a page once a grown-up has passed the gate. False when the gate itself did not open.</summary>
    /// <param name="address">The page.</param>
    /// <param name="gateClosed">Runs when the gate has been passed or left.</param>
    public static bool OpenBehindGate(string? address, Action? gateClosed = null)
    {
        var gate = BrindleParentalControl.INSTANCE;
        gate.ShowParentalControl(() => OpenPage(address), gateClosed, inBrindleUI: true);
        return gate.IsOpen;
    }
}
