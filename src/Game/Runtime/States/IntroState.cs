/*
 * Drives the title screen, and the opening state that leads to it. In play mode InitialState hands
 * over to IntroState on its first Update; otherwise it goes straight to an island. IntroState puts
 * up the title in Start and takes it down in Destroy, which SetState runs before the next state
 * starts. In between, requests to hide or show arrive with an owner's name, and the owners still
 * hiding decide whether the title takes taps.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

/// <summary>The player is on the title screen.</summary>
public class IntroState(GameStateAnimationValue startValue) : GameStateBase
{
    private const string FrameKey = "Intro";
    private const string BackPanel = "BackPanel";
    private const string CheckUpdatesIcon = "CheckUpdatesIcon";
    private const string XmasWorld = "RevazarErozavo#2";
    private const int XmasFloor = 2;
    private const float XmasSide = 62;

    private readonly GameStateAnimationValue m_StartValue = startValue;

    // Whatever lies over the title: the gate, a page, a dialog. While anything does, the title's buttons are dead.
    private readonly HashSet<string> m_Covers = [];

    public bool m_UpdateCheckerShowed { get; private set; }

    public override void Start()
    {
        GuiTemplatesManager.Instance.Set(BackPanel, BackPanel, BackPanel);
        Intro.Instance.OrNull()?.Enable(m_StartValue);
        SetGui(true);
        GlobalFader.FadeOutAndDestroy();
        SetGuiElementsVisible(true, StateOwner);
        FrameManager.Instance.Register(FrameKey);
    }

    public override void Destroy()
    {
        ShowCheckUpdates(false);
        // Start sets only the back panel of these four; the others are taken down here too, so
        // that none stays over the next state.
        foreach (var key in (string[])["GrownUpsIcon", "GrownUps", "MoreApps", BackPanel])
        {
            GuiTemplatesManager.Instance.UnSet(key);
        }

        Intro.Instance.OrNull()?.Disable(false);
        SetGui(false);
        SetGuiElementsVisible(false, StateOwner);
        FrameManager.Instance.Unregister(FrameKey);
    }

    /// <summary>
    /// The base method is not called, so the title's elements stay in place while the key opens or
    /// closes the dialog.
    /// </summary>
    public override void OnBackButton() => BackWindow.Instance.ShowDialog(!BackWindow.Instance.IsOpened());

    public override void SetGuiElementsVisible(bool visible, string owner)
    {
        base.SetGuiElementsVisible(visible, owner);
        Show(visible, owner, GuiKeys.MoreAppsIcon);
        Cover(!visible, owner);
    }

    public void ShowCheckUpdates(bool value)
    {
        if (value)
        {
            GuiTemplatesManager.Instance.Set(CheckUpdatesIcon, CheckUpdatesIcon, CheckUpdatesIcon);
        }
        else
        {
            GuiTemplatesManager.Instance.UnSet(CheckUpdatesIcon);
        }

        m_UpdateCheckerShowed = value;
    }

    /// <summary>The seasonal shortcut, straight into Santa's workshop.</summary>
    public void XmasJump()
    {
        // Covering under its own name keeps the title dead during the fade, even if another owner
        // uncovers it meanwhile. Nothing removes this cover, because the fade ends in a new state.
        Cover(true, nameof(XmasJump));
        Fader.Instance.FadeIn(() => SetState(new GamePlayState(XmasWorld, XmasFloor, XmasSide, false)), true);
    }

    private void Cover(bool covered, string owner)
    {
        // A set counts each owner once, however often it hides, and removing an absent owner does
        // nothing. With two owners covering, one release leaves a count of 1 and the taps stay
        // off; the second makes it 0 and turns them on.
        _ = covered ? m_Covers.Add(owner) : m_Covers.Remove(owner);
        Intro.Instance.OrNull()?.TakeTaps(m_Covers.Count == 0);
    }
}

/// <summary>How the title screen comes in.</summary>
public enum GameStateAnimationValue
{
    StartInAnimation = 0,
    BackInAnimation = 1,
    StaticOn = 2,
}

/// <summary>The first frame of the game: it prepares the title and the map, then hands over.</summary>
public class InitialState : GameStateBase
{
    private int m_Frames = 1;

    public override void Start()
    {
        if (App.Instance.PlayMode)
        {
            GuiTemplatesManager.Instance.Load();
        }

        Show(
            false,
            StateOwner,
            GuiKeys.MoreAppsIcon,
            GuiKeys.MapHome,
            GuiKeys.MapReload,
            GuiKeys.XMassGifts,
            GuiKeys.MapZoom
        );
    }

    public override void Update()
    {
        if (m_Frames-- != 1)
        {
            return;
        }

        if (App.Instance.PlayMode)
        {
            SetState(new IntroState(GameStateAnimationValue.StartInAnimation));
            return;
        }

        // IntroState.Start would otherwise end this fader, but this path skips the title.
        GlobalFader.FadeOutAndDestroy();
        SetState(new GamePlayState(App.Instance.DefaultWorld));
    }

    public override void Destroy()
    {
        InputProcess.Instance.EnableInputs(false);
        Intro.Instance.OrNull()?.Disable(true);
        SetGui(false);
    }
}
