/*
 * Switches a confirm-then-animate dialog on the map: ShowDialog sets the panels, the open flag and
 * the surrounding state elements together. The reset button reaches ResetGame only by way of
 * KidLock.Guard. ResetGame wipes the progress and swaps the question for an animation, but leaves
 * the dialog open until it is closed separately.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Asks on the map whether to start afresh, and returns every island to its first state if a grown-up agrees.</summary>
public class MapCleanDialog : GuiDialogBase
{
    public static MapCleanDialog Instance = null!;

    public Node m_ParentPanel = null!;
    public Node m_ConfirmPanel = null!;
    public Node m_AnimPanel = null!;
    public ClipPlayer m_Animation = null!;
    public UiButton m_ResetGameButton = null!;
    public UiButton m_CloseButton = null!;

    private bool m_IsOpened;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_ResetGameButton.Clicked.Add(() => KidLock.Guard(ResetGame));
        m_CloseButton.Clicked.Add(() =>
        {
            Log.Debug("--- Close reset dialog");
            CloseDialog();
        });
    }

    public override bool IsDialogOpened() => m_IsOpened;

    public override void CloseDialog() => ShowDialog(false);

    public void Close() => ShowDialog(false);

    public void ShowDialog(bool value)
    {
        // Opposite to the dialog: opening passes false, closing passes true.
        StateManager.ShowStateElements(!value, "CleanUpDialog");
        m_ParentPanel.SetActive(value);
        m_ConfirmPanel.SetActive(value);
        // Hidden on opening as well as closing, so a dialog reopened after a reset starts at the
        // question again.
        m_AnimPanel.SetActive(false);
        m_IsOpened = value;
    }

    public void ResetGame()
    {
        MapStateBase.DropIsland();
        SaveLoadRoutineBase.ResetSaves();
        HintsManager.Instance.OrNull()?.ClearDatabase();
        MapStateBase.RefreshReloadButton();
        m_ConfirmPanel.SetActive(false);
        m_AnimPanel.SetActive(true);
        m_Animation.Play();
    }
}
