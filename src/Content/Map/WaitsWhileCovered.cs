using Marrowvale.Game.Features;

namespace Marrowvale.Content.Map;

/// <summary>Stops the map's lesson, and hides its prompts, while a dialog or the questions cover the map.</summary>
internal sealed class WaitsWhileCovered : Component
{
    public TutorialManagerTumbo Lesson = null!;
    public UiCanvas Prompts = null!;

    public override void OnFrame() =>
        Lesson.Enabled = Prompts.Enabled =
            !BrindleUI.uienabled && GuiElementsManager.Instance.GetVisualState(GuiKeys.MapZoom);
}
