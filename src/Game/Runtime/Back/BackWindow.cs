namespace Marrowvale.Game.Runtime;

/// <summary>Asks whether to leave the game, when the back key is pressed on the title screen.</summary>
public class BackWindow : AdvancedBehaviour_Old
{
    public static BackWindow Instance = null!;

    /// <summary>It also carries a <see cref="BackButton"/>.</summary>
    public UiButton m_CloseButton = null!;
    public UiButton m_ConfirmButton = null!;
    public Node m_Panel = null!;

    private bool m_IsOpened;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown()
    {
        // The title can end under the open dialog, which would keep the island's buttons hidden.
        if (m_IsOpened)
        {
            CloseDialog();
        }

        InstanceStop(ref Instance);
    }

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_CloseButton.Get<BackButton>()!.SetEvent(CloseDialog);
        m_CloseButton.Clicked.Add(CloseDialog);
        m_ConfirmButton.Clicked.Add(ExitApp);
        Node.UiRect.SetOffsets(Vec2.Zero, Vec2.Zero);
    }

    public void ShowDialog(bool open)
    {
        StateManager.ShowStateElements(!open, "ExitDialog");
        m_Panel.SetActive(open);
        m_IsOpened = open;
    }

    public bool IsOpened() => m_IsOpened;

    public void CloseDialog() => ShowDialog(false);

    public void ExitApp() => GameLoop.RequestQuit();
}
