namespace Marrowvale.Content.Widgets;

/// <summary>A bar that fills from the left.</summary>
public sealed class ProgressBar : Component
{
    public UiImage Fill { get; set; } = null!;

    public float Value
    {
        get => Fill.FillAmount;
        set => Fill.FillAmount = value;
    }
}
