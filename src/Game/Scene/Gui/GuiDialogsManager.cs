namespace Marrowvale.Game.Scene;

/// <summary>Closes every open dialog at once.</summary>
public class GuiDialogsManager : AdvancedBehaviour_Old
{
    public static GuiDialogsManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>Whether any was open.</summary>
    public bool CloseDialogs()
    {
        var closedAny = false;
        foreach (var dialog in Stage.FindAll<GuiDialogBase>().Where(dialog => dialog.IsDialogOpened()))
        {
            dialog.CloseDialog();
            closedAny = true;
        }

        return closedAny;
    }
}

/// <summary>A dialog that the back key closes.</summary>
public abstract class GuiDialogBase : AdvancedBehaviour_Old
{
    public abstract bool IsDialogOpened();

    public abstract void CloseDialog();
}
