/*
 * Loads the game scene and checks that the intro state is current while the fader still covers it,
 * and that one second later the Preloader scene is unloaded.
 */
using Marrowvale.Content;
using Marrowvale.Content.Main;
using Marrowvale.Game.Runtime.Loading;
using Marrowvale.Game.Runtime.States;

namespace Marrowvale.Playthroughs.Menus;

public class StartUpTests
{
    [Fact]
    public void The_cover_lifts_from_the_title_and_is_gone_for_good()
    {
        using var world = new TestWorld();
        GameContent.Install();
        Stage.Load(GameScene.Index);
        world.Step(2);
        Assert.IsType<IntroState>(StateManager.Current);
        Assert.True(GlobalFader.Instance.IsOn());

        world.Run(1);
        Assert.False(Stage.IsLoaded("Preloader"));
    }
}
