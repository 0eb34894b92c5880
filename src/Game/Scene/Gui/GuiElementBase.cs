namespace Marrowvale.Game.Scene;

/// <summary>A piece of the GUI that is told whenever any element is hidden or released.</summary>
public class GuiElementBase : AdvancedBehaviour_Old
{
    public virtual void Refresh() { }
}
