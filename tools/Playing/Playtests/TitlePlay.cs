using Marrowvale.Content.Main;
using Marrowvale.Game.WorldMap;
using Marrowvale.Services;

namespace Marrowvale.Playing;

/// <summary>Starts the game half without the learning layer, and works its title screen.</summary>
internal static class TitlePlay
{
    extension(TestWorld world)
    {
        /// <summary>Up to the first frame of the title, which is still under the cover.</summary>
        public void StartGame()
        {
            GameContent.Install();
            Stage.Load(GameScene.Index);
            world.Step(2);
        }

        public void StartOnTitle()
        {
            world.StartGame();
            world.Run(2.2f);
        }

        public LocalServices StartServices()
        {
            var services = LocalServices.Start(Path.Combine(world.DataFolder, "services"));
            Launch.ServicesRoot = services.Root;
            return services;
        }

        /// <summary>Types the right answer into the gate that is opening.</summary>
        public void PassGate()
        {
            world.Run(1);
            var gate = KidLock.Instance;
            var question = gate.Node["Panel/QuestionText"].Get<UiLabel>()!.Text;
            foreach (var digit in gate.m_Answers[Array.IndexOf(gate.m_Questions, question)])
            {
                world.TapUi(gate.Node[$"Panel/{digit}"]);
            }

            world.Run(1.5f);
        }

        /// <summary>The game itself never shows it.</summary>
        public void ShowRatingPanel()
        {
            GuiTemplatesManager.Instance.Set("RateAndReview", "RateAndReview", GlobalDestinationManager.Instance.m_Gui);
            world.Run(0.5f);
        }
    }
}
