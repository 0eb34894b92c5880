namespace Marrowvale.Game.Scene;

/// <summary>An image that takes touches only while its key is visible.</summary>
public class GuiImageBasedDock : GuiFilterElementBase
{
    public UiImage? m_PhysicsImage;

    public override void SetVisible(bool visible) => m_PhysicsImage.OrNull()?.TakesTouches = visible;
}
