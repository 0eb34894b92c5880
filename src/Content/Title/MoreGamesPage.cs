/*
 * Builds the page "MoreApps" and the icon "MoreAppsIcon", and hands their widgets to the
 * components MoreApps, MoreAppsButton and MoreAppsIcon through fields. Build takes a scrolling
 * column from Pages, then adds a banner, a list, one hidden entry and a footer to it, each placed
 * by hand since the column has no stack of its own. AddIcon works apart from the page and puts its
 * button under the node that the caller gives.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The page of the studio's other games and its icon, both empty until the server has filled them.</summary>
internal static class MoreGamesPage
{
    private const float Width = Pages.ColumnWidth - 20;
    private const float BannerHeight = 430;
    private const float EntryHeight = 250;

    public static void Build(Node gui)
    {
        var column = Pages.Add("MoreApps", "MoreApps_Title", Backdrop.Sea);
        column.Node.Root.Add<MoreApps>(page =>
        {
            page.m_ScrollContent = column;
            AddBanner(page, column);

            // The list has no height until the page has measured its entries from the top.
            var list = Hang(column.AddColumn("List", 20).Sized(Width, 0), BannerHeight + 20)
                .Set(stack => stack.Alignment = Alignment.Top);
            page.m_BannerParent = list.Node;
            // The entry is a child of the column and not of the list, so the list's stack does not
            // lay it out.
            page.m_BannerReference = AddEntry(column);

            page.m_Footer = Hang(column.AddBox("Footer", Width, MoreApps.FooterHeight), BannerHeight);
            AddFooter(page, page.m_Footer);
            // Pages has moved the column straight under the scroll view, so its parent is that
            // view. The preloader lies beside the column there and does not scroll with it.
            var waiting = column.Node.Parent.AddImage("Preloader").Tinted(Palette.Cream).Stretched();
            waiting.AddSpinner();
            page.m_Preloader = waiting.Node;
        });
        AddIcon(gui);
    }

    /// <summary>
    /// Places a widget from the top of the column. The offset includes half the widget's height, so
    /// the banner, 430 high and 0 below the top, gets -215. The height is read at once, so the
    /// widget must have its size before it comes here; the list comes with height 0 and gets just
    /// -450.
    /// </summary>
    private static T Hang<T>(T widget, float belowTop)
        where T : Component =>
        widget.Pivoted(Alignment.Top).Anchored(Alignment.Top, 0, -belowTop - widget.Node.UiRect.Height / 2);

    private static void AddBanner(MoreApps page, UiRect column)
    {
        var banner = Hang(column.AddBox("Banner", Width, BannerHeight), 0);
        var frame = banner.AddPanel("Frame", Rgba.White, 820, 400).At(-300, 0);
        // The mask cuts the picture, which is stretched over the frame, to the frame's shape.
        frame.Node.Add<UiMask>();
        page.m_MainBannerImage = frame.AddImage("Picture").Stretched();
        page.m_MainBannerButton = frame.AsButton().Quiet();
        page.m_MainBannerVideoButton = banner.AddRoundButton("Video", Icon.Video, Tone.Red, 120).At(10, -140);
        page.m_MainBannerIcon = banner.AddImage("Icon").Sized(160, 160).At(220, 116);
        // The page keeps the image here, not the button that is made on it.
        page.m_MainBannerIcon.AsButton().Quiet();
        page.m_MainBannerName = banner.AddLabel("Name", "", 390, 160, 56).Bolded().Aligned(Alignment.Left).At(515, 116);
        page.m_MainBannerDescription = banner
            .AddLabel("Description", "", 570, 220, 40)
            .Localized()
            .Aligned(Alignment.TopLeft)
            .At(425, -100);
    }

    private static Node AddEntry(UiRect column)
    {
        var row = column.AddWell("Entry", Width, EntryHeight).Hidden();
        return row
            .Node.Add<MoreAppsButton>(entry =>
            {
                entry.m_Icon = row.AddImage("Icon").Sized(190, 190).Anchored(Alignment.Left, 130, 0);
                entry.m_Icon.AsButton().Quiet();
                entry.m_AppName = row.AddHeading("Name", "", 680, 52).Aligned(Alignment.Left).At(-110, 64);
                // Localized must come before Get, which looks for the LocalizedText on the label;
                // the entry keeps that component and not the label.
                entry.m_Description = row.AddLabel("Description", "", 680, 130, 38)
                    .Localized()
                    .Aligned(Alignment.TopLeft)
                    .At(-110, -40)
                    .Get<LocalizedText>()!;
                entry.m_WatchVideo = row.AddRoundButton("Video", Icon.Video, Tone.Red, 120)
                    .Anchored(Alignment.Right, -410, 0);
                entry.m_Open = row.AddPillButton("Open", "MoreApps_Open", Tone.Green, 300, Icon.Lock)
                    .Localized()
                    .Quiet()
                    .Anchored(Alignment.Right, -180, 0);
            })
            .Node;
    }

    private static void AddFooter(MoreApps page, UiRect footer)
    {
        footer.AddImage("Logo", TitleArt.Logo.Sprite, 440, 230).At(0, 100);
        page.m_RateButton = footer
            .AddPillButton("Rate", "MoreApps_Rate", Tone.Yellow, 620, Icon.Star)
            .Localized()
            .Quiet()
            .At(-340, -110);
        page.m_WebsiteButton = footer
            .AddPillButton("Website", "Parents_Website", Tone.Blue, 620, Icon.Globe)
            .Localized()
            .Quiet()
            .At(340, -110);
    }

    private static void AddIcon(Node gui)
    {
        // The clear image gives the button its full area of 150 by 150, while the art inside it is
        // drawn at three quarters of its size.
        var button = gui.AddImage("MoreAppsIcon").Sized(150, 150).Tinted(Rgba.Clear).AsButton().Quiet();
        var art = button.AddBox("Art").Set(box => box.Node.LocalScale = Vec3.One * 0.75f);
        var icon = button.Node.Add(() =>
            new MoreAppsIcon
            {
                m_Sprite2 = art.AddImage("Shadow").Tinted(Palette.Ink.WithAlpha(0.2f)).Untouchable().At(0, -4),
                m_Sprite = art.AddImage("Picture").Untouchable(),
            }
        );
        button.OnClick(icon.OpenStore).Docked(GuiKeys.MoreAppsIcon, Alignment.TopLeft);
    }
}
