namespace Marrowvale.Learning.Shell;

/// <summary>Tells the family that the services did not answer or the disk is full, and lets them try again.</summary>
/// <remarks>It has its own box and built-in words, since the pop-up may be in use and the server's texts may be what failed.</remarks>
public sealed class RetryNotice : Component
{
    private const string DiskIsFull = "This computer's disk is full. Please make some room and try again.";

    private static RetryNotice _instance = null!;

    public Node panel = null!;
    public UiLabel message = null!;
    public UiLabel retryCaption = null!;
    public Node closeButton = null!;

    private readonly List<Action> _requests = [];

    // Set once a request has failed that cannot be done without.
    private OverlayState? _overlayBefore;

    public static bool IsShown => _instance != null && _instance.panel.IsActive;

    /// <summary>For a request that the family waits for. The overlay goes down, and comes back with the retry.</summary>
    public static void Insist(Action request)
    {
        _instance._overlayBefore ??= Overlay.State;
        Overlay.Release();
        Offer(request);
    }

    /// <summary>For a request that the family can also go on without.</summary>
    public static void Offer(Action request) => _instance.OrNull()?.Show(request);

    public override void OnCreate() => _instance = _instance.OrNull() ?? this;

    public void Retry()
    {
        Action[] requests = [.. _requests];
        if (_overlayBefore is { IsShown: true } before)
        {
            Overlay.Restore(before);
        }

        Close();
        Array.ForEach(requests, Guard.Run);
    }

    public void Close()
    {
        _requests.Clear();
        _overlayBefore = null;
        panel.SetActive(false);
    }

    private void Show(Action request)
    {
        if (!_requests.Contains(request))
        {
            _requests.Add(request);
        }

        message.Text =
            BackgroundFiles.HasRefused || DataFolder.IsFull
                ? LocalisationHandler.Localise(DiskIsFull)
                : BrindleLocalisation.Instance.ErrorTexts["NoServer"];
        retryCaption.Text = BrindleLocalisation.Instance.ProgPanelTexts["Try again"];
        closeButton.SetActive(_overlayBefore is null);
        panel.SetActive(true);
    }
}
