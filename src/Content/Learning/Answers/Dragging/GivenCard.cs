using Brindle.MathsTemplate;

namespace Marrowvale.Content.Learning;

/// <summary>Covers the hollow of a slot that is no blank, so that blanks still stand out once a hint fills them in.</summary>
internal sealed class GivenCard : Component
{
    public override void OnActivate() => Get<UiImage>()!.Enabled = !GetAbove<BrindleDragDropObject>()!.isQuestion;
}
