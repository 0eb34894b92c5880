/*
 * Wires one tile of a game list: the first frame binds the button to OpenGameLink, which plays the
 * click sound, reports the tap and hands the address to the gate. gameUrl and gameName are read at
 * the tap, so they may be filled in after that first frame.
 */
using Marrowvale.Learning.Hub;

namespace Marrowvale.Learning.Shell;

/// <summary>The tile of a recommended game; behind the grown-ups gate it leads to the store.</summary>
public sealed class GameIcon : Component
{
    public UiButton getButton = null!;
    public UiImage iconImage = null!;
    public string gameUrl = "";
    public string gameName = "";
    public UiLabel nameText = null!;
    public UiLabel DescriptionText = null!;

    public override void OnFirstFrame() => getButton.Clicked.Add(OpenGameLink);

    public void SetGameIconDescriptionText(string? text)
    {
        // Null or empty text leaves the description's node as it is.
        if (!string.IsNullOrEmpty(text))
        {
            DescriptionText.Node.SetActive(true);
            DescriptionText.Text = text;
        }
    }

    public void OpenGameLink()
    {
        BrindleHomeGameScreen.Instance.OrNull()?.PlaybtnClickSound();
        Controller.previousScreen = BrindleScreenNames.RecommendationContentScreen;
        AnalyticsHandler.instance.LogBrindleEvent(
            EventName.GameRecomScreen_x_tapped,
            new() { [BrindleEventParameters.recommendation_game] = gameName }
        );
        OutsideLinks.OpenBehindGate(gameUrl);
    }
}
