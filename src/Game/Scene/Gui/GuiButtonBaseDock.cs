namespace Marrowvale.Game.Scene;

/// <summary>A button that can be pressed only while its key is visible.</summary>
public class GuiButtonBaseDock : GuiFilterElementBase
{
    public UiButton? m_Button;

    public override void SetVisible(bool visible) => m_Button.OrNull()?.Interactable = visible;
}
