namespace Tumbocraft.Services.DevConsole;

/// <summary>The testers' hidden door: a swipe gesture opens a PIN pad, and the right PIN the debug panel.</summary>
public class DevConsole
{
    /// <summary>The local setting with the four digits. Without it the panel never opens.</summary>
    public const string PinSetting = "dev_pin";
    public const string PanelResource = "DebugPanel";
    public const string PopupResource = "PopupMessage";

    private const float GestureSeconds = 2;

    private static DevConsole? _instance;

    private readonly DebugPanel panel = Create<DebugPanel>(PanelResource);
    private PopupMessage? popupMessage;

    private DevConsole() => new SwipeSequence(2, 2, UnlockGesture, GestureSeconds).swipeSequenceComplete += ShowPinLock;

    public static DevConsole Instance => _instance ??= new();

    /// <summary>Three times clockwise round the middle of the screen, from the bottom left.</summary>
    public static IReadOnlyList<int> UnlockGesture { get; } = [0, 2, 3, 1, 0, 2, 3, 1, 0, 2, 3, 1, 0];

    public void CreateButton(string title, string category, Action onClick) =>
        panel.AddButton(title, category, onClick);

    public void CreateOption<T>(string title, string category, Func<T> getter, Action<T> setter) =>
        panel.AddOption(title, category, getter, setter);

    public void ShowMessage(string title, string description, PopupMessage.MessageStyle style) =>
        (popupMessage ??= Create<PopupMessage>(PopupResource)).Show(title, description, style);

    public void EmmitAnalyticsEvent(string eventName) { }

    private static T Create<T>(string resource)
        where T : Component
    {
        var node = Catalog.Load<Template>(resource)!.Spawn();
        Stage.Keep(node);
        return node.Get<T>()!;
    }

    private void ShowPinLock()
    {
        if (LocalConfig.Get(PinSetting) is { Length: > 0 } pin)
        {
            panel.Pad.Ask(pin, "Message to user here", panel.Open);
        }
    }
}
