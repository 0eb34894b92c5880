namespace Marrowvale.Learning.Shell;

/// <summary>Which lines the wait overlay shows.</summary>
public enum WorkingScreenMsgEnum
{
    SIMPLE,
    GENERIC,
}

/// <summary>How the wait overlay stood at some moment.</summary>
public readonly record struct OverlayState(bool IsShown, bool IsFrozen);

/// <summary>The overlay that covers the screen while a request is under way. Any thread may show or hide it.</summary>
public sealed class BrindleWorkingScreen : Component
{
    private const string KeyStem = "Generic_Waitcursor_KEY_WORK_MSG_";

    public static readonly IReadOnlyList<string> SimpleMsgKeys = [KeyStem + "1", KeyStem + "2", KeyStem + "3"];
    public static readonly IReadOnlyList<string> GenericMsgKeys =
    [
        KeyStem + "4",
        KeyStem + "5",
        KeyStem + "6",
        KeyStem + "7",
    ];

    public static BrindleWorkingScreen Instance = null!;

    private static int _mainThreadId;

    /// <summary>While set, requests to hide the overlay are ignored.</summary>
    public bool FreezeScreen;
    public WorkingScreenMsgEnum workingScreenMsgEnum;
    public UiLabel msgText = null!;
    public float waitTime = 1;

    private Node _workingScreenPanel = null!;
    private Routine? msgIenumerator;

    // A boxed bool, so that another thread's request is written and taken as one value.
    private object? _threadStatus;

    /// <summary>Runs once on the main thread, after another thread's request has been applied.</summary>
    public Action? ThreadAction { get; set; }

    public OverlayState State => new(GetToggleStatus(), FreezeScreen);

    private static bool IsMainThread => Environment.CurrentManagedThreadId == _mainThreadId;

    public override void OnCreate()
    {
        if (Instance != null)
        {
            EngineLog.Warning($"{nameof(BrindleWorkingScreen)} already exists!");
            Destroy();
            return;
        }

        Instance = this;
        _workingScreenPanel = Node["WorkingScreen"];
        _mainThreadId = Environment.CurrentManagedThreadId;
    }

    public override void OnFrame()
    {
        if (Interlocked.Exchange(ref _threadStatus, null) is not bool toggle)
        {
            return;
        }

        FreezeScreen = false;
        ToggleWorkingScreen(toggle);
        var next = ThreadAction ?? TryToLoadDefaultEscapeMethod;
        ThreadAction = null;
        next();
    }

    /// <summary>Shows the overlay at once, or hides it at the end of the frame unless it is frozen.</summary>
    public void ToggleWorkingScreen(bool toggle)
    {
        EngineLog.Info($"Working screen= {toggle}");
        if (!IsMainThread)
        {
            Volatile.Write(ref _threadStatus, toggle);
        }
        else if (toggle)
        {
            _workingScreenPanel.SetActive(true);
            Rotate(SimpleMsgKeys);
        }
        else if (!FreezeScreen)
        {
            StartRoutine(HideAfter(Wait.EndOfFrame));
        }
    }

    /// <summary>Shows the overlay with a chosen set of lines. On the main thread, false does nothing.</summary>
    public void ToggleWorkingScreen(bool toggle, WorkingScreenMsgEnum workingScreenMsgEnum)
    {
        EngineLog.Info($"working screen toggle type{toggle}");
        if (!IsMainThread)
        {
            Volatile.Write(ref _threadStatus, toggle);
        }
        else if (toggle)
        {
            _workingScreenPanel.SetActive(true);
            ShowWorkingScreenMsg(workingScreenMsgEnum);
        }
    }

    /// <summary>Freezes the overlay and shows it.</summary>
    public void Hold() => Restore(new(IsShown: true, IsFrozen: true));

    /// <summary>Unfreezes the overlay and hides it.</summary>
    public void Release() => Restore(new(IsShown: false, IsFrozen: false));

    public void Restore(OverlayState state)
    {
        FreezeScreen = false;
        ToggleWorkingScreen(state.IsShown);
        FreezeScreen = state.IsFrozen;
    }

    public void ShowWorkingScreenMsg(WorkingScreenMsgEnum messages)
    {
        workingScreenMsgEnum = messages;
        if (Enum.IsDefined(messages))
        {
            Rotate(messages == WorkingScreenMsgEnum.SIMPLE ? SimpleMsgKeys : GenericMsgKeys);
        }
    }

    public bool GetToggleStatus() => _workingScreenPanel.IsActive;

    public void TryToLoadDefaultEscapeMethod()
    {
        if (IsMainThread)
        {
            Controller.LoadDefaultRegistrationPanels();
        }
    }

    public IEnumerator HideFakeWorkingScreenDelayed() => HideAfter(Wait.Seconds(3));

    private IEnumerator HideAfter(Wait wait)
    {
        yield return wait;
        StopRoutine(msgIenumerator);
        _workingScreenPanel.SetActive(false);
    }

    private void Rotate(IReadOnlyList<string> keys)
    {
        StopRoutine(msgIenumerator);
        msgIenumerator = StartRoutine(ShowInTurn(keys));
    }

    private IEnumerator ShowInTurn(IReadOnlyList<string> keys)
    {
        for (var i = 0; GetToggleStatus(); i = (i + 1) % keys.Count)
        {
            msgText.Text = LocalisationHandler.Localise(keys[i]);
            yield return Wait.Seconds(waitTime);
        }
    }
}
