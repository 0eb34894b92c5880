/*
 * Collects log entries as colour-tagged text and shows them on a label, with handlers to show,
 * clear, copy and mail that text and to wipe the stored settings. HandleLog gets its entries from
 * the engine's log event, but it and the static writers do nothing while instance is null. Entries
 * build up in logStr, which is copied whole into the label after each one.
 */
using System.Text.RegularExpressions;

namespace Marrowvale.Game.Foundation;

// Parts of developers' test scenes, which the game does not ship.

/// <summary>An on-screen view of the log. It is switched off: it removes itself as soon as it is active.</summary>
public partial class DebugConsole : Component
{
    private const int LongestLog = 20_000;

    /// <summary>The console that collects lines. The game registers none.</summary>
    public static DebugConsole? instance;

    public UiLabel consoleText = null!;
    public UiLabel staticInfoText = null!;
    public UiLabel? versionText;
    public Node console = null!;
    public UiButton? showConsoleButton;
    public UiButton? hideConsoleButton;

    private string logStr = "";

    /// <summary>
    /// Empties the label and the buffer together, as the next entry would otherwise bring the old
    /// text back.
    /// </summary>
    public static void Clear() => instance?.logStr = instance.consoleText.Text = "";

    /// <summary>
    /// Appends to the label only, not to logStr, so the next entry that HandleLog takes replaces
    /// this text.
    /// </summary>
    public static void Log(string message) => instance?.consoleText.Text += message;

    public static void StaticInfo(string message) => instance?.staticInfoText.Text = message;

    public static string EscapeURL(string text) => Uri.EscapeDataString(WithoutColours(text).Replace("+", "%20"));

    public override void OnCreate() => Stage.Keep(Node);

    public override void OnActivate()
    {
        Node.Destroy();
        instance = null;
        EngineLog.Written += HandleLog;
    }

    public override void OnDeactivate() => EngineLog.Written -= HandleLog;

    public void DisplayConsole(bool show)
    {
        if (!show)
        {
            Clear();
        }

        console.SetActive(show);
    }

    public void ClearConsole() => Clear();

    public void CopyText() => Clipboard.Text = WithoutColours(consoleText.Text);

    public void MailText() => Opener.Open($"mailto:?subject={EscapeURL("Log")}&body={EscapeURL(consoleText.Text)}");

    public void ClearPrefs()
    {
        StoredSettings.Game.DeleteAll();
        StoredSettings.Learning.DeleteAll();
        StoredSettings.Credentials.DeleteAll();
        GameLoop.RequestQuit();
    }

    private static string WithoutColours(string text) => ColourTag().Replace(text, " ");

    /// <summary>
    /// Must match the colours that HandleLog writes, or the tags of a new colour would stay in
    /// copied and mailed text.
    /// </summary>
    [GeneratedRegex("</color>|<color=(white|yellow|red)>")]
    private static partial Regex ColourTag();

    private void HandleLog(LogEntry entry)
    {
        if (instance is null)
        {
            return;
        }

        var (colour, kind) = entry.Severity switch
        {
            LogSeverity.Error => ("red", "Error"),
            LogSeverity.Warning => ("yellow", "Warning"),
            LogSeverity.Exception => ("white", "Exception"),
            _ => ("white", "Log"),
        };
        logStr += $"<color={colour}>{entry.Message}\n{entry.Exception?.StackTrace}({kind})\n\n</color>";
        // The length includes the tags and stack traces. Past the limit the whole buffer goes, the
        // newest entry included.
        if (logStr.Length > LongestLog)
        {
            Clear();
        }

        consoleText.Text = logStr;
    }
}
