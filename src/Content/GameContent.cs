/*
 * Calls the Install method of each area and registers a builder for each island, all in one pass.
 * Island.Register is given the Build method itself and not its result, which is how an island
 * waits until it is needed. A new island must get a line here to be known under its Worlds value.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.BunnyGarden;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Content.Islands.DragonPlayground;
using Marrowvale.Content.Islands.DwarfMountain;
using Marrowvale.Content.Islands.Harbour;
using Marrowvale.Content.Islands.SkySailorVillage;
using Marrowvale.Content.Islands.WitchHouse;
using Marrowvale.Content.Learning;
using Marrowvale.Content.Main;
using Marrowvale.Content.Map;

namespace Marrowvale.Content;

/// <summary>The one place where each area registers its scenes and resources. Nothing is built until it is asked for.</summary>
public static class GameContent
{
    public static void Install()
    {
        ShellScene.Install();
        MainMenu.Install();
        AccountScreens.Install();
        QuestionPanel.Install();
        AnswerPanels.Install();
        GameScene.Install();
        FeatureContent.Install();
        DragonFires.Install();
        MapScene.Install();
        Island.Register(Worlds.DwarfMountain, Islands.DwarfMountain.MountainIsland.Build);
        Island.Register(Worlds.WitchHouse, Islands.WitchHouse.WitchIsland.Build);
        Island.Register(Worlds.SkySailorVillage, Islands.SkySailorVillage.VillageIsland.Build);
        Island.Register(Worlds.DragonPlayground, Islands.DragonPlayground.PlaygroundIsland.Build);
        Island.Register(Worlds.BunnyGarden, Islands.BunnyGarden.GardenIsland.Build);
        Island.Register(Worlds.Oakhollow, Islands.Castle.Oakhollow.Build);
        Heads.Install();
        Diamonds.Install();
        // Toys receives this assembly because the classes marked ToyBox, such as Prizes and
        // Ponies, are compiled into it; toys in another assembly would not be covered by this
        // call.
        Toys.Install(typeof(GameContent).Assembly);
        TrayBuilder.Install();
        Island.Register(Worlds.GiantsHarbour, HarbourIsland.Build);
    }
}
