/*
 * Builds the node trees of small dialogs and an update button, and wires them to the components
 * that run them. Each public method opens its own screen, fills it with widgets and returns the
 * screen's root. The widgets come first because the components are handed references to them. The
 * dialogs share Add for the framed card with its title, and ArtPlace for pictures drawn in world
 * units.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Title;

/// <summary>The small questions of the title and the map: leave, start again, update, rate.</summary>
internal static class Dialogs
{
    public static Node Exit()
    {
        var root = Ui.Screen("BackPanel");
        var dialog = Add(root, "Exit_Title", 1240, 760);
        TitleArt.RedDragon(ArtPlace(dialog.Card, -320, 10), 0.72f);
        dialog.Card.AddLabel("Text", "Exit_Text", 560, 260, 52).Localized().At(260, 70);
        var stay = dialog
            .Card.AddPillButton("Stay", "Exit_Stay", Tone.Green, 440, Icon.Play)
            .Localized()
            .At(-260, -240);
        var leave = dialog
            .Card.AddPillButton("Leave", "Exit_Leave", Tone.Red, 440, Icon.Exit)
            .Localized()
            .At(260, -240);
        // Staying is the way back, so this button carries the BackButton and also serves as the
        // window's close button below.
        stay.Node.Add<BackButton>();
        return root.Add<BackWindow>(window =>
        {
            window.m_Panel = dialog.Node.Hidden();
            window.m_CloseButton = stay;
            window.m_ConfirmButton = leave;
            // The card's own close button has no field on the window, so its click is bound here.
            dialog.Close.OnClick(window.CloseDialog);
        }).Node;
    }

    public static Node Reset()
    {
        var root = Ui.Screen("MapCleanPanel");
        var dialog = Add(root, "Reset_Title", 1340, 760);
        // Confirm and Done are layers of one card. Only Done starts hidden by itself; the whole
        // dialog is hidden too, so neither shows until the parent panel does.
        var confirm = dialog.Card.AddLayer("Confirm");
        TitleArt.Pictures["Island"].Build(ArtPlace(confirm, -360, -30));
        confirm.AddLabel("Text", "Reset_Text", 640, 320, 48).Localized().At(260, 70);
        var reset = confirm
            .AddPillButton("Reset", "Reset_Confirm", Tone.Red, 540, Icon.Reload)
            .Localized()
            .At(260, -210);

        var done = dialog.Card.AddLayer("Done").Hidden();
        // The island is built a second time because the sweep moves the parts of this copy.
        TitleArt.Pictures["Island"].Build(ArtPlace(done, 0, 40));
        done.AddHeading("Text", "Reset_Done", 1000).Localized().At(0, -250);
        return root.Add(() =>
            new MapCleanDialog
            {
                m_ParentPanel = dialog.Node.Hidden(),
                m_ConfirmPanel = confirm.Node,
                m_AnimPanel = done.Node,
                m_ResetGameButton = reset,
                m_CloseButton = dialog.Close,
                m_Animation = done.Node.CanPlay(Sweep()),
            }
        ).Node;
    }

    public static Node UpdateIcon()
    {
        var root = Ui.Screen("CheckUpdatesIcon");
        var button = root.AddPillButton("Update", "Update", Tone.Yellow, 360, Icon.Download).Localized();
        // The argument is evaluated while wiring, so the component is added once and its method is
        // bound to the click.
        button.Pin(Alignment.TopRight, 200, 36).OnClick(button.Node.Add<UpdateCheckerButton>().OpenUpdatePage);
        return root;
    }

    public static Node Rating()
    {
        var root = Ui.Screen("RateAndReview");
        var dialog = Add(root, "Rate_Title", 1240, 800);
        var stars = dialog.Card.AddRow("Stars", 20).At(0, 180);
        // The stars are plain images without a click handler; no score is picked here.
        for (var i = 0; i < 5; i++)
        {
            stars.AddImage("Star", WidgetArt.FullStar, 130, 130);
        }

        // The component sits on the root, not on the panel, so hiding the panel leaves its node
        // active.
        var panel = root.Add<RateAndReview>();
        panel.m_Panel = dialog.Node;
        panel.m_DynamicText = dialog.Card.AddLabel("Text", "Rate_Text", 1000, 150, 48).Localized().At(0, 20);
        panel.m_NoButton = dialog
            .Card.AddPillButton("No", "Rate_No", Tone.Cream, 440, Icon.Clock)
            .Localized()
            .At(-260, -160);
        panel.m_YesButton = dialog
            .Card.AddPillButton("Yes", "Rate_Yes", Tone.Green, 440, Icon.Heart)
            .Localized()
            .At(260, -160);
        panel.m_NeverButton = dialog.Card.AddLinkButton("Never", "Rate_Never").Localized().At(0, -295);
        // Rate is only handed to the guard as a callback, while the click itself also hides the
        // panel through the loop below. Yes and Never thus have two handlers each, which needs
        // OnClick to add and not replace.
        panel.m_YesButton.OnClick(() => KidLock.Guard(() => Rate(panel)));
        panel.m_NeverButton.OnClick(() => RateAndReviewManager.Instance.SetNeverShow());
        // The cast gives the collection expression a type, which foreach can't infer.
        foreach (var button in (UiButton[])[panel.m_YesButton, panel.m_NoButton, panel.m_NeverButton, dialog.Close])
        {
            button.OnClick(() => panel.m_Panel.SetActive(false));
        }

        return root;
    }

    private static void Rate(RateAndReview panel)
    {
        // The rating is recorded before the page opens, so it doesn't depend on what the player
        // does there.
        RateAndReviewManager.Instance.SetRated();
        App.OpenURL(panel.m_RateAndroidURL);
    }

    /// <summary>
    /// Pass a text key such as "Exit_Title", not display text, since the title is localized here.
    /// </summary>
    private static Dialog Add(Node root, string titleKey, float width, float height)
    {
        var dialog = root.AddDialog("Panel", titleKey, width, height);
        dialog.Title.Localized();
        return dialog;
    }

    /// <summary>A place on a canvas where art in world units shows at its drawn size.</summary>
    private static Node ArtPlace(Entity parent, float x, float y) =>
        parent.AddBox("Picture").At(x, y).Set(box => box.Node.LocalScale = Vec3.One * Sprite.ArtPixelsPerUnit).Node;

    /// <summary>
    /// Tracks name their target nodes, so renaming "Text" in the Done layer would cut its track
    /// off. By 0.55 the broom has reached -3.2 and the mess has shrunk to 0; the broom then
    /// vanishes by 0.65 as the castle squashes to 0.85, and from 0.65 the shine and the text grow
    /// in. Hold keeps the final values, with the mess gone and the text at full size.
    /// </summary>
    private static MotionClip Sweep() =>
        new MotionClip("Sweep", 2)
            .Ending(ClipEnd.Hold)
            .MoveX("Broom", 0, (0.55, -3.2), -3.2)
            .Turn("Broom", 0, (0.1, -22), (0.2, 16), (0.3, -22), (0.4, 16), (0.5, -22), -10)
            .Scale("Broom", 1, (0.55, 1), (0.65, 0), 0)
            .MoveX("Mess", 0, (0.1, 0), (0.55, -1.8), -1.8)
            .Scale("Mess", 1, (0.2, 1), (0.55, 0), 0)
            .Squash("Castle", 1, (0.55, 1), (0.65, 0.85), (0.78, 1.12), (0.9, 1), 1)
            .Show("Shine", from: 0.65)
            .Scale("Shine", 0.4, (0.65, 0.4), (0.85, 1.1), 1)
            .Scale("Text", 0, (0.65, 0), (0.82, 1.1), 1);
}
