/*
 * Builds the testers' tools on canvases of their own. Install registers the debug panel and the
 * message popup as templates under the names that DevConsole looks up, so it must run before they
 * are asked for; AddFrameRate puts its counter up at once. Panel ties the window, the PIN pad and
 * the row templates together in one DebugPanel, and WithEvents makes both dialogs able to take
 * input.
 */
using Marrowvale.Content.Widgets;
using Marrowvale.Game.Features;
using Tumbocraft.Services.DevConsole;

namespace Marrowvale.Content.Main;

/// <summary>The testers' screens: the PIN pad, the debug panel, messages and the frame rate.</summary>
internal static class DeveloperScreens
{
    public static void Install()
    {
        Catalog.AddTemplate(DevConsole.PanelResource, Panel);
        Catalog.AddTemplate(DevConsole.PopupResource, Popup);
    }

    public static void AddFrameRate()
    {
        var corner = Ui.Canvas("FrameRate", CanvasOrder.Developer).AddBox("Place").Anchored(Alignment.Top, 0, -40).Node;
        var text = new Node("Text", corner) { LocalScale = Vec3.One * 100 }.Add(() =>
            new WorldText
            {
                Colour = Palette.Cream,
                Outline = new(Palette.Ink, 0.1f),
                CharacterSize = 0.4f,
            }
        );
        corner.Add(() => new ShowFPS { m_TextMesh = text });
    }

    private static Node Panel()
    {
        var root = Ui.Canvas("DebugPanel", CanvasOrder.Developer).Node;
        var window = WithEvents(root.AddDialog("Window", "Debug", 1500, 980));
        // DebugPanel sits on the root and not on the window, so it stays active while the window
        // is hidden.
        return root.Add<DebugPanel>(panel =>
        {
            panel.Window = window.Node.Hidden();
            panel.Pad = AddPad(root);
            panel.List = window.Card.AddScrollList("List", 1380, 780).At(0, -40).Content.Node;
            // The rows are templates: Category, Option and the button are built when a row is
            // needed, with empty texts to be filled in then.
            panel.CategoryRow = new(Category);
            panel.OptionRow = new(Option);
            panel.ButtonRow = new(() => Ui.Root.AddPillButton("Button", "", Tone.Blue, 1200).Node);
            window.Close.OnClick(panel.Close);
        }).Node;
    }

    private static Node Category()
    {
        var column = Ui.Root.AddColumn("Category", 12).Fitted();
        column.AddHeading("Heading", "", 1200, 52).Aligned(Alignment.Left);
        return column.Node;
    }

    /// <summary>
    /// The title lies left of the middle and the value field right of it: they span -600 to 40 and
    /// 80 to 600 of a row 1200 wide.
    /// </summary>
    private static Node Option()
    {
        var row = Ui.Root.AddBox("Option", 1200, 120);
        row.AddLabel("Title", "", 640, 100).Aligned(Alignment.Left).At(-280, 0);
        row.AddField("Value", "", 520).At(340, 0);
        return row.Node;
    }

    private static PinPad AddPad(Node root)
    {
        var dialog = WithEvents(root.AddDialog("PinPad", "PIN", 1060, 820));
        // Here the component is on the hidden dialog itself, unlike DebugPanel.
        var pad = dialog.Node.Hidden().Add<PinPad>();
        pad.Message = dialog.Card.AddLabel("Message", "", 900, 70).At(0, 240);
        pad.Dots = dialog.Card.AddWell("Typed", 420, 120).At(0, 120).AddCaption("", 72);
        // Ten keys in rows of five: 5 × 160 = 800 fits the width of 920, and 2 × 160 = 320 the
        // height of 360.
        var keys = dialog.Card.AddGrid("Keys", 5, new(160, 160)).Sized(920, 360).At(0, -160);
        // The string sets the order of the keys, with 0 last as on a telephone. The loop variable
        // is new in each round, so every handler keeps its own digit, passed on as a character.
        foreach (var digit in "1234567890")
        {
            keys.AddTileButton(digit.ToString(), digit.ToString()).OnClick(() => pad.Press(digit));
        }

        dialog.Close.OnClick(pad.Close);
        return pad;
    }

    private static Node Popup()
    {
        // One above the debug panel, so that a message covers it.
        var root = Ui.Canvas("PopupMessage", CanvasOrder.Developer + 1).Node;
        // The popup is a plain card and not a Dialog, so it gets its event system here and not
        // through WithEvents.
        root.Add<UiEventSystem>();
        var card = root.AddShade().AddCard("Card", 1200, 640);
        return root.Add(() =>
            new PopupMessage
            {
                _title = card.AddHeading("Title", "", 1060).At(0, 210),
                _description = card.AddLabel("Description", "", 1060, 240).At(0, 20),
                _okButton = card.AddPillButton("OK", "OK").At(0, -200),
            }
        ).Node;
    }

    /// <summary>Gives a dialog an event system, since the game's own is off on an island.</summary>
    private static Dialog WithEvents(Dialog dialog)
    {
        dialog.Node.Add<UiEventSystem>();
        return dialog;
    }
}
