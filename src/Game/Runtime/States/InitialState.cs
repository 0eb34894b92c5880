/*
 * Runs the opening state for a single Update: Start hides the map's buttons, and the first Update
 * picks the next state. SetState calls this Destroy before the successor's Start, so whatever
 * Destroy turns off, the successor can turn on again.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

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
        // The first call compares 1 and passes, leaving 0; later calls return here, so the
        // hand-over happens once.
        if (m_Frames-- != 1)
        {
            return;
        }

        if (App.Instance.PlayMode)
        {
            SetState(new IntroState(GameStateAnimationValue.StartInAnimation));
            return;
        }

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
