/*
 * Builds the dialog that asks whether to leave a question run, and hands its parts to
 * BrindleMathsClosePopup. Build makes the screen, hangs a hidden panel with a card on it, and
 * returns the screen's node. Header and progress texts start empty and are kept as references on
 * the popup, as are the two gauges. The no button closes the panel through its fade, while the yes
 * button is only stored, with no handler attached here.
 */
using Brindle.IntroOutro;
using Brindle.Tween.Utility;
using Marrowvale.Content.Widgets;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Marrowvale.Content.Learning;

/// <summary>Asks before a run is given up. Staying is the large green choice.</summary>
internal static class QuitPopUp
{
    public static Node Build()
    {
        var popUp = Ui.Screen("QuitPopUp").Add<BrindleMathsClosePopup>();
        popUp.PopUpPanel = popUp.AddShade("Panel").Hidden().Node;
        // The Alpha effect makes Enters add a UiGroup to the panel, which gives the fade something
        // to act on.
        var fade = popUp.PopUpPanel.Enters<TweenPanel>(PanelTweenBase.ShowEffect.Alpha, 0.15f, Ease.Linear);
        fade.closeTime = 0.15f;

        var card = popUp.PopUpPanel.AddCard("Card", 1160, 860).PoppingIn();
        popUp.questionHeaderText = card.AddLabel("Header", "", 1040, 190, 64).Bolded().At(0, 290);
        (popUp.HeartObject, popUp.heartFiller) = AddGauge(card, "Heart");
        (popUp.CoinObject, popUp.coinFiller) = AddGauge(card, "Coin");
        popUp.questionProgressText = card.AddLabel("Progress", "", 1040, 80, 52).At(0, -140);
        popUp.yesButton = AddChoice(card, "Yes", "Generic_Generic_KEY_YES", Tone.Cream, Icon.Exit).At(-290, -290);
        popUp.noButton = AddChoice(card, "No", "Generic_Generic_KEY_NO", Tone.Green, Icon.Play)
            .Sized(520, 124)
            .At(230, -290)
            .OnClick(fade.CloseDisable);
        return popUp.Node;
    }

    private static UiButton AddChoice(UiImage card, string name, string key, Tone tone, Icon icon) =>
        card.AddPillButton(name, Words.As<LocaliseText>(key), tone, 400, icon);

    /// <summary>
    /// The full picture is a child of the empty one and fills upwards over it, so hiding the
    /// returned node hides both. The name picks the drawings: "Heart" gives "HeartEmpty" and
    /// "HeartFull".
    /// </summary>
    private static (Node, UiImage) AddGauge(UiImage card, string name)
    {
        var empty = card.AddImage(name, RunArt.Prop(name + "Empty")).At(0, 45);
        var full = empty.AddImage("Filler", RunArt.Prop(name + "Full")).Set(it => it.FillDirection = FillDirection.Up);
        return (empty.Node, full);
    }
}
