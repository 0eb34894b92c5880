/*
 * Lets testers open a debug panel inside the game. Making the DevConsole spawns the panel and
 * starts a SwipeSequence, which samples the touch each frame; when the right tour is done,
 * ShowPinLock has PinPad ask for the PIN, and a match opens DebugPanel. Game code adds buttons and
 * options through the shared Instance, whether or not the panel has been opened, and the panel
 * reads option values again each time it opens. PopupMessage stands apart from that path and is
 * spawned at the first ShowMessage.
 */
using System.ComponentModel;
using Component = Marrowvale.Engine.Tree.Component;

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

    /// <summary>
    /// Spawned along with the console rather than on unlocking, because CreateButton and
    /// CreateOption add their rows to it at once.
    /// </summary>
    private readonly DebugPanel panel = Create<DebugPanel>(PanelResource);
    private PopupMessage? popupMessage;

    /// <summary>
    /// Cuts the screen into 2 by 2 regions: 0 is bottom left, 1 bottom right, 2 top left and 3 top
    /// right.
    /// </summary>
    private DevConsole() => new SwipeSequence(2, 2, UnlockGesture, GestureSeconds).swipeSequenceComplete += ShowPinLock;

    /// <summary>
    /// Built on first use, so no gesture is watched until something reads this.
    /// </summary>
    public static DevConsole Instance => _instance ??= new();

    /// <summary>Three times clockwise round the middle of the screen, from the bottom left.</summary>
    public static IReadOnlyList<int> UnlockGesture { get; } = [0, 2, 3, 1, 0, 2, 3, 1, 0, 2, 3, 1, 0];

    public void CreateButton(string title, string category, Action onClick) =>
        panel.AddButton(title, category, onClick);

    public void CreateOption<T>(string title, string category, Func<T> getter, Action<T> setter) =>
        panel.AddOption(title, category, getter, setter);

    /// <summary>
    /// One popup is spawned and then reused, so a new message replaces the one on show.
    /// </summary>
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
        // The setting is read at each gesture; if it is missing or empty, the gesture does
        // nothing.
        if (LocalConfig.Get(PinSetting) is { Length: > 0 } pin)
        {
            panel.Pad.Ask(pin, "Message to user here", panel.Open);
        }
    }
}

/// <summary>The testers' list of buttons and editable options, by category.</summary>
public class DebugPanel : Component
{
    public PinPad Pad = null!;
    public Node Window = null!;
    public Node List = null!;

    /// <summary>A column whose first child is the heading.</summary>
    public Template CategoryRow = null!;
    public Template ButtonRow = null!;

    /// <summary>A label followed by an input field.</summary>
    public Template OptionRow = null!;

    private readonly Dictionary<string, Node> _categories = [];
    /// <summary>
    /// Holds one callback per option, each rewriting its field from its getter; null until the
    /// first option is added.
    /// </summary>
    private Action? _showValues;

    public void Open()
    {
        _showValues?.Invoke();
        Window.SetActive(true);
    }

    public void Close() => Window.SetActive(false);

    public void AddButton(string title, string category, Action onClick)
    {
        var button = AddRow(ButtonRow, title, Category(category)).Get<UiButton>()!;
        button.Clicked.Add(onClick);
        // A click may change what the options show, so they are read again. The lambda looks up
        // _showValues when clicked, which covers options added after this button.
        button.Clicked.Add(() => _showValues?.Invoke());
    }

    public void AddOption<T>(string title, string category, Func<T> getter, Action<T> setter)
    {
        var field = AddRow(OptionRow, title, Category(category)).GetBelow<UiInputField>(includeInactive: true)!;
        var converter = TypeDescriptor.GetConverter(typeof(T));
        _showValues += ShowValue;
        ShowValue();
        field.EditEnded.Add(text =>
        {
            // Text that does not convert never reaches the setter: for an int, "12" is set, while
            // "abc" is dropped and the current value comes back.
            if (converter.IsValid(text))
            {
                setter((T)converter.ConvertFromInvariantString(text)!);
            }

            // Runs after either outcome, so the field shows what the getter returns now, even if
            // the setter adjusted the value.
            ShowValue();
        });

        void ShowValue() => field.Text = converter.ConvertToInvariantString(getter()) ?? "";
    }

    private static Node AddRow(Template template, string title, Node parent)
    {
        var row = template.Spawn(parent, copy => copy.Name = title);
        row.GetBelow<UiLabel>(includeInactive: true)!.Text = title;
        return row;
    }

    /// <summary>
    /// The first use of a name adds a heading row under List; later uses find that row in the
    /// dictionary, so a category's entries share one column.
    /// </summary>
    private Node Category(string name) =>
        _categories.GetValueOrDefault(name) ?? (_categories[name] = AddRow(CategoryRow, name, List));
}

/// <summary>A message to a tester, which stays until OK is pressed.</summary>
public class PopupMessage : Component
{
    public UiLabel _title = null!;
    public UiLabel _description = null!;
    public UiButton _okButton = null!;

    public enum MessageStyle
    {
        Default = 0,
        Success = 1,
        Error = 2,
    }

    public override void OnCreate()
    {
        _okButton.Clicked.Add(() => Node.SetActive(false));
        Node.SetActive(false);
    }

    public void Show(string title, string description, MessageStyle style)
    {
        _title.Text = title;
        _description.Text = description;
        // Set on every call because the label is reused; otherwise the red of an error would carry
        // over to the next message.
        _title.Colour = style switch
        {
            MessageStyle.Default => Rgba.Black,
            MessageStyle.Success => Rgba.Green,
            MessageStyle.Error => Rgba.Red,
            _ => throw new ArgumentOutOfRangeException(nameof(style)),
        };
        Node.SetActive(true);
    }
}

/// <summary>Watches the first finger for a quick tour of screen regions, numbered in rows from the bottom left.</summary>
public class SwipeSequence
{
    private readonly int columns;
    private readonly int rows;
    private readonly IReadOnlyList<int> sequence;
    private readonly float maxSequenceSeconds;
    /// <summary>
    /// The latest region changes, oldest first, never more than the sequence is long.
    /// </summary>
    private readonly Queue<RegionEntry> sequenceQueue = [];
    private int? lastRegionId;

    public SwipeSequence(int columns, int rows, IReadOnlyList<int> sequence, float maxSequenceSeconds)
    {
        this.columns = columns;
        this.rows = rows;
        this.sequence = sequence;
        this.maxSequenceSeconds = maxSequenceSeconds;
        var host = new Node(nameof(SwipeSequence)).Add<AdvancedBehaviour_Old>();
        Stage.Keep(host.Node);
        host.StartRoutine(Watch());
    }

    public event Action? swipeSequenceComplete;

    private IEnumerator Watch()
    {
        while (true)
        {
            Update();
            yield return Wait.Frame;
        }
    }

    private void Update()
    {
        // With no finger down lastRegionId is kept, so lifting and touching the same region again
        // adds no entry.
        if (Touches.Raw is not [var touch, ..])
        {
            return;
        }

        var column = Maths.FloorToInt(touch.Position.X / (Screen.Width / columns));
        var row = Maths.FloorToInt(touch.Position.Y / (Screen.Height / rows));
        // In a 2 by 2 grid a touch at the top right has column 1 and row 1, giving 1 + 2 * 1 = 3.
        var region = column + columns * row;
        if (region != lastRegionId)
        {
            Enter(region);
        }

        lastRegionId = region;
    }

    private void Enter(int region)
    {
        if (sequenceQueue.Count == sequence.Count)
        {
            sequenceQueue.Dequeue();
        }

        sequenceQueue.Enqueue(new(Clock.RealTime, region));
        // The oldest entry dates the whole tour, so the limit covers all of it. A queue still
        // filling up differs in length and cannot match.
        if (
            Clock.RealTime - sequenceQueue.Peek().time <= maxSequenceSeconds
            && sequenceQueue.Select(entry => entry.regionId).SequenceEqual(sequence)
        )
        {
            swipeSequenceComplete?.Invoke();
            // Makes the next match need a full new tour; with the old entries kept, one more round
            // would complete the gesture again.
            sequenceQueue.Clear();
        }
    }

    private readonly record struct RegionEntry(float time, int regionId);
}

/// <summary>Gives one try at a PIN, and closes whether it was right or wrong.</summary>
public class PinPad : Component
{
    public UiLabel Message = null!;
    public UiLabel Dots = null!;

    private string _pin = "";
    private string _typed = "";
    private Action? _accepted;

    public void Ask(string pin, string message, Action accepted)
    {
        _pin = pin;
        _typed = "";
        _accepted = accepted;
        Message.Text = message;
        Dots.Text = "";
        Node.SetActive(true);
    }

    public void Press(char digit)
    {
        _typed += digit;
        Dots.Text = new('•', _typed.Length);
        // Nothing is compared until as many digits are typed as the PIN has, so the last digit
        // submits by itself.
        if (_typed.Length < _pin.Length)
        {
            return;
        }

        // Closes before the callback, so the pad is already gone when the callback opens something
        // else.
        Close();
        if (_typed == _pin)
        {
            _accepted?.Invoke();
        }
    }

    public void Close() => Node.SetActive(false);
}
