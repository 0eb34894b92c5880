/*
 * Builds the error display on a canvas of its own, with a short message card and a longer details
 * card under one hidden shade. Build creates the BrindleErrorView first, because the buttons on
 * both cards are bound to its methods. One button on the message card asks the view for the
 * details, and either card can close the view. Labels start blank and are found by name, not
 * stored here, so their names matter.
 */
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The box for notices and errors. Details, which are for a grown-up, lie behind a small button.</summary>
internal static class ErrorConsole
{
    private static Words Blank => Words.As<LocaliseText>("");

    public static void Build()
    {
        var canvas = Ui.Canvas("Errors", LearningOrder.Errors);
        var node = canvas.AddLayer("ErrorView").Node;
        // The view sits on the outer node, which stays active while the panel below it is hidden.
        var view = node.Add(() => new BrindleErrorView { errorCanvas = canvas });
        var panel = node.AddShade("Panel").Hidden();
        AddInformation(panel.AddCard("InfoScreen", 1300, 720).PoppingIn(), view);
        AddDetails(panel.AddCard("ErrorDetailScreen", 1760, 980).Hidden(), view);
    }

    private static void AddInformation(UiImage card, BrindleErrorView view)
    {
        card.AddMascot("Owl", Mascot.Owl, 340, forever: "Thinking").At(-440, 70);
        var layout = card.AddLayer("Layout");
        layout.AddLabel("InfoMessageText", Blank, 800, 400, 52).At(180, 80).AsPlainText();
        AddLine(layout.AddScrollList("Scroll View", 840, 420).At(190, 80), "ScrollText");
        layout.AddLabel("ErrorCountText", Blank, 100, 80, 48).Bolded().Tinted(Palette.SoftInk).At(320, -236);
        layout
            .AddRoundButton("MoreInfoButton", Icon.Info, Tone.Cream, 112)
            .At(-530, -240)
            .OnClick(view.ShowErrorDetails);
        layout.AddPillButton("CloseButton", "OK", icon: Icon.Tick).At(0, -240).OnClick(view.CloseErrorView);
    }

    private static void AddDetails(UiImage card, BrindleErrorView view)
    {
        var list = card.AddScrollList("Scroll View", 1640, 720).At(0, 80);
        AddLine(list, "ErrorMessageText").Bolded();
        AddLine(list, "ErrorDetailsText");
        AddLine(list, "ErrorStackTraceText").Tinted(Palette.SoftInk);
        card.AddRoundButton("CopyButton", Icon.Copy, Tone.Blue, 130).At(-360, -380).OnClick(view.CopyToClipboard);
        card.AddPillButton("CloseButton", "OK", icon: Icon.Tick).At(0, -380).OnClick(view.CloseErrorView);
    }

    /// <summary>
    /// A fitted label in the list's content, aligned to the top left, so that long text grows
    /// inside the scroll area.
    /// </summary>
    private static UiLabel AddLine(UiScrollView list, string name) =>
        list.Content.AddLabel(name, Blank, 100, 60, 40).Aligned(Alignment.TopLeft).Fitted().AsPlainText();

    /// <summary>
    /// Error texts may contain angle brackets, as in type names or stack traces. With rich text off
    /// they are shown as they are, not read as tags.
    /// </summary>
    private static UiLabel AsPlainText(this UiLabel label) => label.Set(it => it.RichText = false);
}
