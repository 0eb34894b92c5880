using Brindle.OnBoarding;
using Marrowvale.Learning.Accounts;

namespace Marrowvale.Playing;

/// <summary>What a grown-up does on the account screens, through real touches and typing.</summary>
internal static class AccountSteps
{
    extension(LearningPlaytest play)
    {
        /// <summary>From a first start, presses continue until a page of the onboarding is in view.</summary>
        public void OnboardUpTo(string page)
        {
            if (play.OverlayIsUp || DynamicOnBoardingManager.Instance.OrNull()?.CurrentScreenName is null or "")
            {
                play.RunThroughStartUp();
            }
            for (var left = 4; left > 0 && DynamicOnBoardingManager.Instance.CurrentScreenName != page; left--)
            {
                play.Click("Page/Continue");
            }
        }

        /// <summary>Takes the shortest way through the onboarding, up to and including its last press.</summary>
        public void SignUp(string email = LearningPlaytest.Email)
        {
            play.OnboardUpTo(DynamicOnBoardingConstant.SIGNUPEMAIL);
            play.TypeInto("Card/Email", email);
            play.Click("Card/Terms");
            play.Click("Card/Accept");
            play.Click("Page/Continue");
        }

        /// <summary>Signs up, names the player and stops the tutorial, which leaves the home screen.</summary>
        public void MoveIn(string name, string email = LearningPlaytest.Email)
        {
            play.SignUp(email);
            play.TypeInto("AvatarSelection/Card/Name", name);
            play.Click("AvatarSelection/Card/Continue");
            play.RunUntil(() => play.CanTapUi("Tutorial/Close"));
            play.Click("Tutorial/Close");
        }

        /// <summary>From the first screen of any start, signing up if need be, goes on to the game's title.</summary>
        public void ReachTitle()
        {
            if (play.CanTapUi("Page/Continue"))
            {
                play.MoveIn("Mia");
            }
            play.PressPlay();
            play.RunUntil(() => play.CanTapUi("PlayHolder/Play"));
        }

        /// <summary>Grows both trees of the open gate to their heights, and waits for it to close.</summary>
        public void PassGate()
        {
            play.Run(0.5f);
            var gate = Stage.Find<BrindleParentalLock>() ?? throw new WorkbenchException("The gate is not open.");
            play.SlideUi(gate._slider1, SdkGameManager.Instance.SecondTreeLength());
            play.SlideUi(gate._slider2, SdkGameManager.Instance.FirstTreeLength());
            play.RunUntil(() => !BrindleParentalControl.INSTANCE.IsOpen);
        }

        /// <summary>Taps, and lets the answer and whatever pops up settle.</summary>
        public void Click(string what)
        {
            play.TapUi(what);
            play.Run(0.5f);
        }
    }
}
