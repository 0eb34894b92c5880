using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Questions;

/// <summary>How far a tier of the shop panel has come, with the number riding on the end of the bar.</summary>
public sealed class BrindleProgressBar : Component
{
    public Node ProgressContainer = null!;
    public UiRect ProgressText = null!;

    /// <summary>Clips its first child, which is the bar at its full length.</summary>
    public UiRect ProgressBar = null!;
    public int MaxQuestions;
    public float ProgressTextStartX;

    private UiImage FullBar => ProgressBar.Node.Children[0].Get<UiImage>()!;

    public void SetProgressBar(int progress)
    {
        ProgressText.GetBelow<UiLabel>(includeInactive: true)!.Text = progress.AsText();
        var length = Maths.DivideOrZero(progress, MaxQuestions) * FullBar.Rect.Width;
        ProgressBar.Size = new(length, FullBar.Rect.Height);
        ProgressBar.Get<UiClip>()!.Enabled = true;
        FullBar.Enabled = true;
        ProgressText.AnchoredPosition = new(ProgressTextStartX + length, ProgressText.AnchoredPosition.Y);
        ProgressContainer.SetActive(true);
    }

    public void HideProgressBar() => FullBar.Enabled = false;
}
