/*
 * Builds the shell's dialogs on one layer and connects them to the components that open and close
 * them. Build stores three on the setup controller; the general popup and the retry notice are
 * reached through components on their own holder nodes. All start hidden, and most come from
 * AddQuestion, which removes the usual close button so that the player must answer. Texts are
 * mostly localisation keys, which the owners can replace before showing a dialog.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The shell's dialogs. Later ones cover earlier ones.</summary>
internal static class MessageBoxes
{
    private const string Ok = BrindleDynamicJsonKeys.Generic_Generic_KEY_OK;
    private const string AWord = BrindleDynamicJsonKeys.Generic_Generic_KEY_WARN_UPDATE_HEADER;

    /// <summary>
    /// The order of these calls is the order of the layers, so the retry notice lies over all the
    /// others. The controller must exist by now, because buttons are bound to its methods.
    /// </summary>
    public static void Build(Node layer, BrindleSetupController controller)
    {
        controller.brindleMessageScreen = AddMessageScreen(layer);
        controller.SameNameMessegeScreen = AddSameNameQuestion(layer, controller);
        controller.popUpOnboarding = AddEntryError(layer, controller);
        AddPopUp(layer);
        AddRetryNotice(layer);
    }

    /// <summary>
    /// Makes the label a LocaliseText. The casts further down depend on this type.
    /// </summary>
    private static Words Key(string key) => Words.As<LocaliseText>(key);

    /// <summary>A hidden dialog that is left through its own buttons.</summary>
    private static Dialog AddQuestion(this Node parent, string name, string title, float width, float height)
    {
        var dialog = parent.AddDialog(name, Key(title), width, height);
        dialog.Close.Hidden();
        dialog.Node.SetActive(false);
        return dialog;
    }

    /// <summary>
    /// Returns the dialog's own node, so the controller shows the box by activating it. Ok only
    /// hides it again and reports nothing back.
    /// </summary>
    private static Node AddMessageScreen(Node layer)
    {
        var dialog = layer.AddQuestion("MessageScreen", AWord, 1200, 560);
        dialog.Card.AddLabel("Text", Key(""), 1040, 200, 50).At(0, 30);
        dialog.Card.AddPillButton("Ok", Key(Ok)).At(0, -170).OnClick(() => dialog.Node.SetActive(false));
        return dialog.Node;
    }

    /// <summary>
    /// Neither button hides the dialog itself; both hand the answer to the controller.
    /// </summary>
    private static Node AddSameNameQuestion(Node layer, BrindleSetupController controller)
    {
        var dialog = layer.AddQuestion("SameNameScreen", "Account_Player_SameNameHeader", 1240, 720);
        dialog.Card.AddMascot("Twin", Mascot.Bluebird, 300, forever: "Idle_Looking_Left_Right").At(-400, 50);
        dialog.Card.AddLabel("Text", Key("Account_Player_SameNameBody"), 760, 300, 52).At(150, 50);
        dialog
            .Card.AddPillButton("No", Key("Generic_Generic_KEY_NO"), Tone.Cream, icon: Icon.Cross)
            .At(-270, -240)
            .OnClick(controller.SameNameNo);
        dialog
            .Card.AddPillButton("Yes", Key("Generic_Generic_KEY_YES"), icon: Icon.Tick)
            .At(270, -240)
            .OnClick(controller.SameNameYes);
        return dialog.Node;
    }

    /// <summary>
    /// The component goes on a holder that stays active, and only the dialog inside it is switched
    /// on and off. A component on the hidden dialog would itself be inactive until shown.
    /// </summary>
    private static BrindleErrorPopUpOnboarding AddEntryError(Node layer, BrindleSetupController controller)
    {
        var holder = layer.AddLayer("OnboardingError").Node;
        var dialog = holder.AddQuestion("Panel", AWord, 1240, 720);
        dialog.Card.AddMascot("Owl", Mascot.Owl, 320, forever: "Explaining").At(-390, 50);
        dialog.Card.AddPillButton("Ok", Key(Ok), icon: Icon.Tick).At(0, -240).OnClick(controller.HideErrorPopUp);

        // The text may quote what was typed, so it is not read for tags.
        var text = dialog.Card.AddLabel("Text", Key(""), 740, 340, 52).At(170, 50).Set(label => label.RichText = false);
        return holder.Add(() => new BrindleErrorPopUpOnboarding { parent = dialog.Node, errortext = text });
    }

    private static void AddPopUp(Node layer)
    {
        var holder = layer.AddLayer("PopUp").Node;
        var dialog = holder.AddQuestion("Panel", "", 1400, 720);
        var popUp = holder.Add<BrindlePopUp>();
        popUp.parentGO = dialog.Node;
        // The cast holds because AddQuestion makes the title through Key. A title made in another
        // way would throw here.
        popUp.headerKeyText = (LocaliseText)dialog.Title;
        dialog.Card.AddMascot("Owl", Mascot.Owl, 320, forever: "Idle").At(-490, 50);
        // The content is asked for as LocaliseHyperText, unlike the other labels, and the cast
        // must name the same type.
        popUp.contentKeyText = (LocaliseHyperText)
            dialog.Card.AddLabel("Content", Words.As<LocaliseHyperText>(""), 940, 380, 52).At(150, 50);
        // Hidden at first, and stored as a node so that the popup can show it when there is
        // something to play.
        popUp.voiceOverGO = dialog
            .Card.AddRoundButton("VoiceOver", Icon.Speaker, Tone.Teal, 136)
            .Anchored(Alignment.TopRight, -30, -30)
            .OnClick(popUp.PlayVoiceOver)
            .Hidden()
            .Node;

        // The three buttons are given no positions, as the row is a stack that arranges them. The
        // popup keeps the row too, as its bottomLayout.
        var row = popUp.bottomLayout = dialog.Card.AddRow("Buttons").Sized(1280, 130).At(0, -240);
        (popUp.buttonOne, popUp.buttonOneText) = AddChoice(row, "ButtonOne", Tone.Green);
        (popUp.buttonTwo, popUp.buttonTwoText) = AddChoice(row, "ButtonTwo", Tone.Cream);
        (popUp.buttonThree, popUp.buttonThreeText) = AddChoice(row, "ButtonThree", Tone.Cream);
    }

    /// <summary>
    /// Returns the button and its caption apart, so the popup can swap the text without searching
    /// for it. No handler is attached here.
    /// </summary>
    private static (UiButton, LocaliseText) AddChoice(UiStack row, string name, Tone tone)
    {
        var button = row.AddPillButton(name, Key(""), tone);
        return (button, (LocaliseText)button.Label);
    }

    /// <summary>
    /// Built by hand and not through AddQuestion, since its texts are plain strings and it has a
    /// round close button that is handed to the notice.
    /// </summary>
    private static void AddRetryNotice(Node layer)
    {
        var holder = layer.AddLayer("RetryNotice").Node;
        var notice = holder.Add<RetryNotice>();
        var shade = holder.AddShade("Panel").Hidden();
        var card = shade.AddCard("Card", 1160, 700).PoppingIn();
        // The empty path aims the squash at the cloud itself, whereas a name would aim it at a
        // child.
        card.AddImage("Cloud", ShellResources.Pictures["Cloud"].Sprite)
            .At(16, 180)
            .Node.Plays(new MotionClip("Doze", 3).Looping().Squash("", 1, 1.05, 1));
        notice.panel = shade.Node;
        notice.message = card.AddLabel("Message", "", 1040, 150, 56).Bolded().At(0, -40);
        // The chain ends in Label, so the notice keeps the caption and not the button.
        notice.retryCaption = card.AddPillButton("Retry", "", width: 520, icon: Icon.Reload)
            .At(0, -220)
            .OnClick(notice.Retry)
            .Label;
        notice.closeButton = card.AddRoundButton("GoOn", Icon.Close, Tone.Red, 136)
            .Anchored(Alignment.TopRight, -30, -30)
            .OnClick(notice.Close)
            .Node;
    }
}
