namespace Marrowvale.Game.Scene;

/// <summary>A dialog that the back key closes.</summary>
public abstract class GuiDialogBase : AdvancedBehaviour_Old
{
    public abstract bool IsDialogOpened();

    public abstract void CloseDialog();
}
