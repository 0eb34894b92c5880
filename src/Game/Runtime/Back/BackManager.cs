/*
 * Polls the escape key each frame and offers a press first to the open dialogs, then to the
 * current game state.
 */
namespace Marrowvale.Game.Runtime.Back;

/// <summary>Gives each press of the back key to whatever lies on top.</summary>
public class BackManager : AdvancedBehaviour_Old
{
    public static BackManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        if (Keyboard.WasPressed(Key.Escape))
        {
            CloseTopLayer();
        }
    }

    private static void CloseTopLayer()
    {
        // A true result means a dialog used up the press, so the state hears nothing.
        if (!GuiDialogsManager.Instance.CloseDialogs())
        {
            StateManager.Current?.OnBackButton();
        }
    }
}
