namespace Marrowvale.Learning.Shell;

/// <summary>The two steps of the store's review flow: prepare it, then launch it once.</summary>
public sealed class BrindleAndroidReviewManager : Component
{
    private ReviewStep? _playReviewInfo;

    public void RequestReviewInfoObject(Action success, Action error)
    {
        Stage.Keep(Node);
        StartRoutine(Prepare(success, error));
    }

    /// <summary>Success means only that the flow ended: the store decides whether it shows anything.</summary>
    public void LaunchTheInAppReviewFlow(Action success, Action error) => StartRoutine(Show(success, error));

    private IEnumerator Prepare(Action success, Action error)
    {
        var step = StoreReview.Prepare();
        yield return step;
        _playReviewInfo = step.Failed ? null : step;
        (step.Failed ? error : success)();
    }

    private IEnumerator Show(Action success, Action error)
    {
        var step = StoreReview.Show(_playReviewInfo);
        yield return step;
        _playReviewInfo = null;
        (step.Failed ? error : success)();
    }
}

/// <summary>Stands in for the platform's rating prompt. It never interrupts a child: it shows only when asked to.</summary>
public sealed record RatingBox
{
    public required int MinimumSessions { get; init; }

    public required int CoolDownSeconds { get; init; }

    public required string Title { get; init; }

    public required string Message { get; init; }

    public required string RateButton { get; init; }

    public required string LaterButton { get; init; }

    public required bool UsesSystemReview { get; init; }

    public required string StoreAddress { get; init; }

    public void Show() =>
        BrindlePopUp.instance.ShowPopUp(
            Title,
            Message,
            RateButton,
            () => OutsideLinks.OpenBehindGate(StoreAddress),
            LaterButton,
            null
        );
}
