using Brindle.MathsTemplate;

namespace Marrowvale.Content.Learning;

/// <summary>Shows a disc behind a crayon while it is the picked one, which its size alone hardly tells.</summary>
internal sealed class PickedCrayonMark : Component
{
    public Node Mark = null!;
    public int Place;

    public override void OnLateFrame() => Mark.SetActive(GetAbove<ColouringTemplate>()?.selectedColorIndex == Place);
}
