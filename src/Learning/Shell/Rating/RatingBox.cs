namespace Marrowvale.Learning.Shell;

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
