/*
 * Lays out the list of other games and the templates for one game and for an advertisement.
 * AddList puts the BrindleCrossPromotion component on a layer of the menu and gives it the Game
 * template, but adds no games itself. Advertisement is registered in the catalog by
 * HubPanels.Install and is built from there.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Hub;
using static Marrowvale.Content.Learning.HubArt;

namespace Marrowvale.Content.Learning;

/// <summary>The list of the publisher's other games, and the advertisement for one of them.</summary>
internal static class PromotionPanels
{
    private static readonly Vec2 IconSize = new(290, 290);

    public static void AddList(Node menu)
    {
        var root = menu.AddLayer("CrossPromotion");
        var promotion = root.Node.Add(() => new BrindleCrossPromotion { CrossPromotionTemplate = new("Game", Game) });
        var dialog = root.AddDialog("CrossPromoPanel", Key("Game_GameScreen_InfoPopUpHeader"), 1640, 800);
        dialog.Close.OnClick(promotion.CloseCrossPromoPanel);
        dialog.Card.AddLabel("Note", Key("Game_GameScreen_InfoPopUpBody"), 1500, 80, 40).At(0, -310);

        // Only the dialog is hidden, and the component on the layer above it stays active. The
        // list is added to the dialog's node and not to its card, so its place is counted from the
        // node.
        var list = dialog
            .Node.Hidden()
            .AddScrollList("Scroll View", 1540, 520, horizontal: true, spacing: 84)
            .At(0, -10);
        list.Content.Get<UiStack>()!.Padding = new(64, 130, 64, 20);
    }

    /// <summary>
    /// No button is bound and the labels are empty here, so whoever uses the template has to supply
    /// both.
    /// </summary>
    public static Node Advertisement()
    {
        var shade = Ui.Root.AddShade("CrossPromoAdvertisement");
        var card = shade.AddCard("Panel", 1300, 980).PoppingIn();
        card.AddImage("CrossPromoImage", Picture("mystery"), 1160, 580).At(0, 140);
        card.AddLabel("DownloadText", "", 1160, 130, 48).Bolded().At(0, -226);
        card.AddPillButton("DownloadButton", "", Tone.Green, 520, Icon.Download).At(0, -374);
        card.AddRoundButton("CloseButton", Icon.Close, Tone.Red, 136).Anchored(Alignment.TopRight, -30, -30);
        return shade.Node;
    }

    /// <summary>
    /// The label hangs from the icon's lower edge, outside its square, so the list needs more
    /// height than the icon's 290.
    /// </summary>
    private static Node Game()
    {
        var icon = Ui.Root.AddImage("Game").Sized(IconSize.X, IconSize.Y);
        icon.AddLabel("Name", "", 300, 116, 42).Bolded().Aligned(Alignment.Top).Anchored(Alignment.Bottom, 0, -70);
        icon.AddBadge("Lock", Icon.Lock, Tone.Blue, 90).Anchored(Alignment.BottomRight, -24, 32).Untouchable();
        icon.Node.Add<BrindleCrossPromotionElement>();
        return icon.AsButton().Node;
    }
}
