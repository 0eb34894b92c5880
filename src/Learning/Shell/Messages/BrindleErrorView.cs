/*
 * Queues what BrindleErrorEvent raises and shows it entry by entry in one panel. OnBrindleError
 * only adds to the queue; OnFrame takes the next entry once the panel is closed and hands it to
 * ShowErrorMessage. A notice shows its own text, while an error shows a general sentence and keeps
 * its message, details and stack trace for the details screen. While the panel is open the other
 * canvases are sorted one step lower; CloseErrorView puts them back and hides the panel, which
 * lets the next entry in.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Shell;

/// <summary>Shows the learning layer's notices and errors above everything else, one at a time.</summary>
public sealed class BrindleErrorView : Component
{
    /// <summary>
    /// Also the lookup key in ErrorTexts, so another wording here would look for another entry.
    /// </summary>
    private const string Unexpected = "An unexpected error occured! Please try restarting the game.";
    private const int LongestDetail = 2000;
    private const int ShortestScrolledNotice = 300;

    public static BrindleErrorView Instance = null!;

    public UiCanvas errorCanvas = null!;

    /// <summary>
    /// Holds one entry for each step down, so closing raises a canvas as often as it was lowered.
    /// </summary>
    private readonly List<UiCanvas> cachedCanvasList = [];
    private Node _errorMessageScreen = null!;
    private Node _infoScreen = null!;
    private Node _errorDetailScreen = null!;
    private Node _scrollView = null!;
    private UiButton _moreInfoButton = null!;
    private LocaliseText _errorCountText = null!;
    private LocaliseText _infoMessageText = null!;
    private LocaliseText _scrollText = null!;
    private LocaliseText _errorMessageText = null!;
    private LocaliseText _errorDetailsText = null!;
    private LocaliseText _errorStackTraceText = null!;
    /// <summary>
    /// The entry on show, or null once it is closed. New errors are compared with it as well as
    /// with the queue.
    /// </summary>
    private BrindleError? _currentError;

    [field: Transient]
    public Queue<BrindleError> ErrorMessages { get; } = [];

    /// <summary>
    /// The suffix comes on top of the limit: 2000 characters pass unchanged, while 2001 become the
    /// first 2000 plus 12 more.
    /// </summary>
    public static string TruncateString(string text, int maxLength) =>
        text.Length <= maxLength ? text : text[..maxLength] + " (truncated)";

    public override void OnCreate()
    {
        // A second view removes itself before it replaces Instance or looks up its parts.
        if (Instance != null)
        {
            Destroy();
            return;
        }

        Instance = this;
        Stage.Keep(Node);
        FindParts();
    }

    public override void OnFirstFrame() => BrindleError.BrindleErrorEvent += OnBrindleError;

    /// <summary>
    /// Undoes OnFirstFrame, since the event would otherwise go on calling a view that is gone.
    /// Removing a handler that was not added does nothing.
    /// </summary>
    public override void OnTearDown() => BrindleError.BrindleErrorEvent -= OnBrindleError;

    public override void OnFrame()
    {
        // With three entries waiting, one is shown here and the count below reads 2 in the same
        // frame. With none left the count is blank.
        if (!_errorMessageScreen.IsActiveSelf && ErrorMessages.TryDequeue(out var next))
        {
            ShowErrorMessage(next);
        }

        if (_errorMessageScreen.IsActiveSelf)
        {
            _errorCountText.Text = ErrorMessages.Count > 0 ? ErrorMessages.Count.AsText() : "";
        }
    }

    public void OnBrindleError(BrindleError error)
    {
        // Looks at the waiting entries and the one on show, so an error that repeats each frame
        // takes up one place. Once closed, the same message can be shown again.
        if (ErrorMessages.Append(_currentError).Any(other => SaysTheSame(error, other)))
        {
            EngineLog.Info($"BrindleError not added (is duplicate): (isError={error.IsError}) {InOneLine(error)}");
            return;
        }

        ErrorMessages.Enqueue(error);
    }

    public void ShowErrorMessage(BrindleError error)
    {
        HandleAllOtherCanvases();
        _currentError = error;
        EngineLog.Error(error.ErrorMessage);

        // A notice of 300 characters goes into the scroll view, one of 299 into the plain label.
        // An error uses the plain label whatever its length, because FillDetails puts only the
        // general sentence there.
        var scrolls = !error.IsError && error.ErrorMessage.Length >= ShortestScrolledNotice;
        _infoMessageText.Node.SetActive(!scrolls);
        _scrollView.SetActive(scrolls);
        _moreInfoButton.Node.SetActive(error.IsError);
        if (error.IsError)
        {
            FillDetails(error);
        }
        else
        {
            (scrolls ? _scrollText : _infoMessageText).Text = error.ErrorMessage;
        }

        _errorDetailScreen.SetActive(false);
        _infoScreen.SetActive(true);
        _errorMessageScreen.SetActive(true);
    }

    public void ShowErrorDetails()
    {
        _infoScreen.SetActive(false);
        _errorDetailScreen.SetActive(true);
    }

    public void CloseErrorView()
    {
        NormalizeAllOfTheCanvas();
        _currentError = null;
        _errorMessageScreen.SetActive(false);
    }

    public void CopyToClipboard()
    {
        if (_currentError is { } error)
        {
            // Copies the full texts, not the shortened ones on the details screen.
            Clipboard.Text =
                $"Message:\n{error.ErrorMessage}\n\nDetails:\n{error.ErrorDetails}\n\nStack Trace:\n{error.ErrorStackTrace}";
        }
    }

    public void HandleAllOtherCanvases()
    {
        // Leaves out the canvas on this view's own node, so a canvas that had the same order now
        // falls below it.
        foreach (var canvas in Stage.FindAll<UiCanvas>().Where(canvas => canvas.Node != errorCanvas.Node))
        {
            canvas.SortingOrder--;
            cachedCanvasList.Add(canvas);
        }
    }

    public void NormalizeAllOfTheCanvas()
    {
        cachedCanvasList.ForEach(canvas => canvas.SortingOrder++);
        cachedCanvasList.Clear();
    }

    /// <summary>
    /// Only the message counts, trimmed and without regard to case, so different details do not
    /// make a new entry. A null other, as when nothing is on show, gives false.
    /// </summary>
    private static bool SaysTheSame(BrindleError error, BrindleError? other) =>
        error.ErrorMessage.Trim().Equals(other?.ErrorMessage.Trim(), StringComparison.OrdinalIgnoreCase);

    private static string InOneLine(BrindleError error) =>
        $"{error.ErrorMessage} {error.ErrorDetails} {error.ErrorStackTrace}";

    private static LocaliseText LabelAt(Node parent, string path) => parent[path].Get<LocaliseText>()!;

    private void FillDetails(BrindleError error)
    {
        _infoMessageText.Text =
            BrindleLocalisation.Instance.OrNull()?.ErrorTexts.GetValueOrDefault(Unexpected) ?? Unexpected;
        _errorMessageText.Text = TruncateString(error.ErrorMessage, LongestDetail);
        _errorDetailsText.Text = TruncateString(error.ErrorDetails, LongestDetail);
        // The interpolation turns a null trace into empty text, which TruncateString needs because
        // it reads the length.
        _errorStackTraceText.Text = TruncateString($"{error.ErrorStackTrace}", LongestDetail);
        EngineLog.Warning(InOneLine(error));
    }

    /// <summary>
    /// These names must match the node tree. The lookups have no fallback, so renaming a node means
    /// changing its path here.
    /// </summary>
    private void FindParts()
    {
        _errorMessageScreen = Node["Panel"];
        _infoScreen = _errorMessageScreen["InfoScreen"];
        _errorDetailScreen = _errorMessageScreen["ErrorDetailScreen"];

        var layout = _infoScreen["Layout"];
        _moreInfoButton = layout["MoreInfoButton"].Get<UiButton>()!;
        _errorCountText = LabelAt(layout, "ErrorCountText");
        _infoMessageText = LabelAt(layout, "InfoMessageText");
        _scrollView = layout["Scroll View"];
        _scrollText = LabelAt(_scrollView, "Viewport/Content/ScrollText");

        var details = _errorDetailScreen["Scroll View/Viewport/Content"];
        _errorMessageText = LabelAt(details, "ErrorMessageText");
        _errorDetailsText = LabelAt(details, "ErrorDetailsText");
        _errorStackTraceText = LabelAt(details, "ErrorStackTraceText");
    }
}

/// <summary>Says what is wrong with something that was typed or chosen while signing up or in.</summary>
public sealed class BrindleErrorPopUpOnboarding : Component
{
    public Node parent = null!;
    public UiLabel errortext = null!;

    /// <summary>
    /// Does not open the panel; ShowPanel has to be called as well.
    /// </summary>
    public void SetText(string text) => errortext.Text = text;

    public void ShowPanel() => HandlePanel(true);

    public void ClosePanel() => HandlePanel(false);

    public void HandlePanel(bool active) => parent.SetActive(active);
}
