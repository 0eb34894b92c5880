namespace Marrowvale.Game.Scene;

/// <summary>A collider that is on only while its key is visible.</summary>
public class GuiColliderBasedDock : GuiFilterElementBase
{
    public Collider? m_Collider;

    public override void SetVisible(bool visible) => m_Collider.OrNull()?.Enabled = visible;
}
