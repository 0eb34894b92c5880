/*
 * Shows the help page with its fold-out answers and opens web pages outside the game.
 * OnHelpClicked and ShowAllGameButton go through the parental gate, while HelpOpen and PrivacyOpen
 * act directly. Most steps report through ReportFrom, which also sets the previous screen, so the
 * screen named in each call affects what follows it.
 */
using Marrowvale.Learning.Accounts;
using static Marrowvale.Learning.Hub.HubServices;

namespace Marrowvale.Learning.Hub;

// The help page, and the links that lead out of the game.
public sealed partial class BrindleNumbernook
{
    /// <summary>
    /// The arrow's angle for an open answer, a quarter turn from the closed position at 0.
    /// </summary>
    private const float OpenArrowDegrees = 270;

    private static readonly Rgba OpenArrowColour = new(0.95f, 0.74f, 0.05f, 1);

    public Node _helpPanel = null!;
    public UiLabel _dataText = null!;
    public UiLabel _bugText = null!;
    public UiLabel _helpText = null!;
    public UiLabel _moreBrindleText = null!;

    /// <summary>
    /// The page opens only through the action handed to the gate; cancelling does nothing.
    /// </summary>
    public void OnHelpClicked() =>
        BrindleParentalControl.INSTANCE.ShowParentalControl(() => _helpPanel.SetActive(true), () => { }, true);

    public void HelpOpen()
    {
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreen_faqClk);
        _helpPanel.SetActive(true);
    }

    public void HelpClose()
    {
        _helpPanel.SetActive(false);
        ReportFrom(BrindleScreenNames.FaqScreen, EventName.Parents_FAQ_backBtnClk);
    }

    /// <summary>Opens or closes the answer that the item's name stands for.</summary>
    public void PressedFAQListItem(Node item)
    {
        (string Word, UiLabel Answer)[] questions =
        [
            ("Data", _dataText),
            ("Bug", _bugText),
            ("Help", _helpText),
            ("MoreBrindle", _moreBrindleText),
        ];
        // The first word contained in the node's name wins, and case counts: a name with both Data
        // and Help opens the Data answer. If none fits, Find returns a default tuple whose answer
        // is null.
        var (word, answer) = Array.Find(questions, question => item.Name.Contains(question.Word));
        var degrees = 0f;
        var colour = new Rgba(0, 0, 0, 0);
        var parameters = new EventParameters();
        if (answer != null)
        {
            // Read before the switch, so it holds the new state. Other answers stay as they are,
            // and several can be open together.
            var opens = !answer.Node.IsActiveSelf;
            answer.Node.SetActive(opens);
            (degrees, colour) = opens ? (OpenArrowDegrees, OpenArrowColour) : (0, Rgba.White);
            parameters["faq_btn_name"] = word;
        }

        var arrow = ImageOf(item, "Arrow");
        arrow.Node.LocalAngles = new(0, 0, degrees);
        // For an item that matches no word the colour is still fully transparent, so its arrow
        // disappears, and the report goes out without a button name.
        arrow.Colour = colour;
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreen_faqQuestionClk, parameters);
    }

    public void PrivacyOpen()
    {
        ReportFrom(BrindleScreenNames.HomeScreenParent, EventName.ParentScreen_privacyPolicyClk);
        OutsideLinks.OpenPage(PageAddress("privacy_page", "privacy"));
    }

    public void ShowAllGameButton()
    {
        // Reported on the tap, before the gate, so it counts attempts and not pages opened.
        ReportFrom(BrindleScreenNames.RecommendationContentScreen, EventName.GameRecomScreen_seeall_btn_Clicked);
        BrindleParentalControl.INSTANCE.ShowParentalControl(
            () => OutsideLinks.OpenPage(PageAddress("games_page", "games")),
            () => EngineLog.Info("The gate before the store page has closed."),
            true
        );
    }

    /// <summary>
    /// The address is put together on each call, so it carries the language in force at that
    /// moment.
    /// </summary>
    private static string PageAddress(string setting, string localPage) =>
        LocalConfig.Get(setting, $"{Launch.ServicesRoot}/pages/{localPage}?l={Family.ConvertedLang()}");
}
