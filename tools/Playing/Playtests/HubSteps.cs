using Marrowvale.Learning.Hub;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playing;

/// <summary>What a grown-up does on the parents' screen and in the hub.</summary>
internal static class HubSteps
{
    public static BrindleNumbernook Nook => BrindleNumbernook.Instance;

    extension(LearningPlaytest play)
    {
        public void OpenParentsScreen()
        {
            play.Click("TopPanel/Parents");
            play.PassGate();
            play.Run(0.5f);
        }

        public void OpenHub()
        {
            play.OpenParentsScreen();
            play.Click("ChangeTopics");
        }

        /// <summary>Opens the hub's list screen, which the services leave empty, on <see cref="SampleTopics"/>.</summary>
        public void OpenLists()
        {
            play.OpenHub();
            Nook.Queries = new SampleTopics();
            Nook.StartRoutine(Nook.StartShowTopics());
            play.Step(2);
            play.AwaitFigures();
        }

        public void AwaitFigures() => play.AwaitFetch(Nook.StartRoutine(Nook.FetchStats()));

        /// <summary>The fetch works on a thread of its own, which needs real time.</summary>
        public void AwaitFetch(Routine fetch)
        {
            play.RunInRealTimeUntil(() => fetch.IsDone);
            play.Step();
        }

        /// <summary>Connects the list of other games, which the game itself leaves unconnected, and opens it.</summary>
        public void OpenOtherGames()
        {
            var promotion = BrindleCrossPromotion.Instance;
            var client = CrossPromotionInterface.GetInstance;
            client.CrossPromotionGamesRecievedEvent += promotion.CrossPromotionGamesRecieved;
            promotion.StartRoutine(client.GetCrossPromotionGames(""));
            promotion.OpenCrossPromoPanel();
            play.Run(1);
        }

        /// <summary>Hands over what a publisher with an advertisement would send, and counts one session.</summary>
        public void SupplyAdvertisement()
        {
            BrindleCrossPromotion.Instance.CrossPromotionSettingsReceived(
                new() { ["imageLink"] = play.Services.Root + "/media/more-games-banner.png", ["text"] = "All aboard!" }
            );
            BrindleCrossPromotion.DownloadedCrosspromotionAssetbundle(new(new Bundle("crosspromotion")));
        }
    }
}
