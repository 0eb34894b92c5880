/*
 * Builds the coin shop as a layer under a given parent and returns its BrindleShop. The shop
 * component sits on the outer layer, while everything visible is in a hidden panel inside it. Add
 * makes one card for each coin tier, ties it to a purchase method of the shop, and lets
 * AddProgress put a question count and a progress bar on it.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Learning.Questions;

namespace Marrowvale.Content.Learning;

/// <summary>The coin shop as a panel of its own, for a game that wants to place it.</summary>
internal static class ShopPanel
{
    private const float BarHeight = 48;

    public static BrindleShop Add(Node parent)
    {
        var shop = parent.AddLayer("Shop").Node.Add(() => new BrindleShop { DoNotDestroyOnLoad = false });
        var panel = shop.AddLayer("ShopPanel").Hidden().Node;
        panel.AddBackdrop(Backdrop.Meadow);
        shop.extraCoinText = panel.AddRibbon("Header", "", 1400).At(0, 452).Label;
        panel
            .AddBox("Avatar")
            .At(-790, 150)
            .AddImage("Image", Catalog.Load<Sprite>("Brindle/Avatars/Sproutdesk - Avatar A"));

        var items = panel.AddBox("ItemPanel").At(60, -20);
        // Matched to CoinTier.All by position, so both must keep the same order. A tier without an
        // action here would fail on the index below.
        Action[] actions = [shop.GoldSmall, shop.GoldMedium, shop.GoldLarge];
        foreach (var (index, tier) in CoinTier.All.Index())
        {
            // Tiers 0, 1 and 2 land at x of -420, 0 and 420.
            AddProgress(tier.AddCard(items).At((index - 1) * 420, 0).OnClick(actions[index]), tier);
        }
        panel
            .AddRoundButton("Numbernook", Icon.Maths, Tone.Teal)
            .Pin(Alignment.TopLeft, 36, 30)
            .OnClick(shop.GoToNumbernook);
        panel.AddCloseButton("CloseShop").OnClick(shop.CloseShop);
        return shop;
    }

    private static void AddProgress(UiButton card, CoinTier tier)
    {
        card.AddLabel("QuestionCountText", Words.As<LocaliseText>(""), 350, 60, 40).Bolded().At(0, -220);
        var track = card.AddImage("ProgressContainer", WidgetArt.Track, CoinTier.BarWidth, BarHeight)
            .At(0, -156)
            .Hidden();
        // The bar keeps its full width inside a clip that is pivoted at its left edge, so
        // narrowing the clip cuts the bar from the right without squeezing the picture.
        // BrindleProgressBar gets the clip, not the bar.
        var clip = track.AddBox("Progress", CoinTier.BarWidth, BarHeight).Pivoted(Alignment.Left);
        clip.Node.Add<UiClip>();
        clip.AddImage("Bar", WidgetArt.Bar, CoinTier.BarWidth, BarHeight).Tinted(Palette.Green).Pin(Alignment.Left);
        var number = track.AddImage("ProgressText", WidgetArt.Round(Tone.Yellow), 76, 76);
        number.AddCaption("", 36, margin: 6);
        card.Node.Add(() =>
            new BrindleProgressBar
            {
                ProgressContainer = track.Node,
                ProgressBar = clip,
                ProgressText = number.Rect,
                MaxQuestions = tier.Questions,
                ProgressTextStartX = -CoinTier.BarWidth / 2,
            }
        );
    }
}
