using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>Gives each press of the back key to whatever lies on top.</summary>
public class BackManager : AdvancedBehaviour_Old
{
    public static BackManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        // Under the learning screens the key would act on a game that nobody sees.
        if (Keyboard.WasPressed(Key.Escape) && !BrindleUI.uienabled)
        {
            CloseTopLayer();
        }
    }

    private static void CloseTopLayer()
    {
        if (MoreApps.Instance.OrNull()?.IsOpened() == true)
        {
            MoreApps.Instance.BackButton();
        }
        else if (GrownUps.Instance.OrNull()?.IsOpened() == true)
        {
            GrownUps.Instance.Close();
        }
        else if (KidLock.Instance.OrNull()?.IsOpened() == true)
        {
            KidLock.Instance.Close();
        }
        else if (StickerBook.Instance.OrNull()?.IsOpened() == true)
        {
            StickerBook.Instance.CloseBook();
        }
        else if (!GuiDialogsManager.Instance.CloseDialogs())
        {
            StateManager.Current?.OnBackButton();
        }
    }
}

/// <summary>Holds what a button that leads back should do, so that code can press it.</summary>
public class BackButton : Component
{
    private ActionDelegate? m_Event;
    private bool m_Invoked;

    public void SetEvent(ActionDelegate callback) => m_Event = callback;

    public void CallEvent()
    {
        m_Event?.Invoke();
        m_Invoked = true;
    }

    public bool IsInvoked() => m_Invoked;
}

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
