/*
 * Pictures the title screen and the dialogs and panels that can be brought up from it. Over starts
 * a fresh world on the title, runs the given action and lets the world go on for a moment before
 * the picture. Actions with several steps have methods of their own, and the longer ones build on
 * the shorter, as OpenMoreGames does on OfferMoreGames.
 */
using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;
using Tumbocraft.Services.DevConsole;

namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>The title screen and everything that opens over it.</summary>
internal sealed class MenuTargets : ITargetSource
{
    /// <summary>
    /// The actions count on the title being the current state: "title-update", for one, casts the
    /// current state to IntroState and would throw in any other.
    /// </summary>
    public IEnumerable<Target> List() =>
        [
            Target.Screen("title-start", world => world.StartGame()),
            Over("title", _ => { }),
            Over("title-leaving", world => world.TapUi("Play"), seconds: 0),
            Over("title-cover", _ => Fader.Instance.FadeIn(null, true)),
            Over("title-exit", world => world.Press(Key.Escape)),
            Over("title-gate", world => world.TapUi("GrownUpsIcon")),
            Over("title-parents", _ => GrownUps.Instance.ShowDialog(true)),
            Over("title-update", _ => ((IntroState)StateManager.Current!).ShowCheckUpdates(true)),
            Over("title-rating", world => world.ShowRatingPanel()),
            Over("title-more-icon", OfferMoreGames),
            Over("title-more-games", OpenMoreGames),
            Over(
                "title-more-games-end",
                world =>
                {
                    OpenMoreGames(world);
                    world.ScrollUiTo("Website");
                }
            ),
            Over("title-debug", _ => OpenDebugPanel()),
            Over("reset", OpenReset),
            Over(
                "reset-done",
                world =>
                {
                    OpenReset(world);
                    world.TapUi("Reset");
                    world.PassGate();
                },
                seconds: 0
            ),
        ];

    /// <summary>
    /// The closing run gives panels time to finish opening. A target passes 0 where the moment
    /// right after the action is wanted, as when the title is being left.
    /// </summary>
    private static Target Over(string name, Action<TestWorld> open, float seconds = 2) =>
        Target.Screen(
            name,
            world =>
            {
                world.StartOnTitle();
                open(world);
                world.Run(seconds);
            }
        );

    /// <summary>
    /// Services are started before the icon is initialised, and the run gives the icon time to
    /// appear, which OpenMoreGames relies on when it taps it.
    /// </summary>
    private static void OfferMoreGames(TestWorld world)
    {
        world.StartServices();
        MoreAppsIcon.m_Instance!.Initialize();
        world.Run(2);
    }

    private static void OpenMoreGames(TestWorld world)
    {
        OfferMoreGames(world);
        world.TapUi("MoreAppsIcon");
        world.Run(2);
    }

    private static void OpenReset(TestWorld world)
    {
        world.TapUi("Play");
        // The dialog is asked for only after Play has had 2.5 to lead away from the title.
        world.Run(2.5f);
        MapCleanDialog.Instance.ShowDialog(true);
        world.Run(0.5f);
    }

    private static void OpenDebugPanel()
    {
        // An entry of each kind is registered before the panel opens, so that it has something to
        // show.
        DevConsole.Instance.CreateButton("Collect garbage", "Memory", GC.Collect);
        DevConsole.Instance.CreateOption("Time scale", "Time", () => Clock.Scale, scale => Clock.Scale = scale);
        Stage.Find<DebugPanel>()!.Open();
        App.Instance.ShowFps = Stage.Find<ShowFPS>()!.Enabled = true;
        // The first-frame step is called by hand, right after the display is enabled.
        Stage.Find<ShowFPS>()!.OnFirstFrame();
    }
}
