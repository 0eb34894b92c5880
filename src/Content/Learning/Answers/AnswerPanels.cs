/*
 * Maps question identifiers to the methods that build their answer panels, and registers them with
 * the catalogue. Install has to run before a template is looked up by its path.
 */
using Brindle.MathsTemplate;

namespace Marrowvale.Content.Learning;

/// <summary>Which panel answers the questions of each identifier.</summary>
internal static class AnswerPanels
{
    /// <summary>
    /// The values are methods, not finished panels, so filling this table builds nothing. A
    /// repeated key would silently replace the earlier entry, because the indexer form does not
    /// throw on duplicates.
    /// </summary>
    private static readonly Dictionary<string, Func<Node>> ByIdentifier = new()
    {
        ["2-4RowTemplate"] = ButtonPanels.Row,
        ["2-4ColumnTemplate"] = ButtonPanels.Column,
        ["4_Button_Grid"] = ButtonPanels.Grid,
        ["5-10ButtonGrid"] = ButtonPanels.Balloons,
        ["ButtonTap"] = ButtonPanels.BoardAndButtons,
        ["SBS"] = ButtonPanels.Signs,
        ["TapCard"] = ButtonPanels.DealtCards,
        ["Color_1C"] = ColouringPanels.Counting,
        ["Color_3C"] = ColouringPanels.Choosing,
        ["SliderTemplate"] = SliderPanel.Build,
        ["Keypad1"] = KeypadPanels.OneDigit,
        ["Keypad2"] = KeypadPanels.InColumns,
        ["Keypad3"] = KeypadPanels.Decimals,
        ["DragDrop1"] = DragDropPanels.Train,
        ["DragDrop2"] = DragDropPanels.Houses,
        ["DragDrop3"] = DragDropPanels.Balloons,
        ["DragDrop4"] = DragDropPanels.Boats,
        ["DragDrop5"] = DragDropPanels.Baskets,
        ["DragDrop6"] = DragDropPanels.Blackboard,
        ["Clock"] = ClockPanel.Build,
        ["MatchLine"] = MatchLinePanel.Build,
    };

    /// <summary>The window is always wide, so one layout serves both orientations.</summary>
    public static void Install()
    {
        DragArt.Install();
        // Each identifier is registered twice with the same builder. Clock, for example, goes
        // under the landscape path and the portrait path, so the 21 entries make 42 templates.
        foreach (var (identifier, build) in ByIdentifier)
        {
            Catalog.AddTemplate(TemplatePaths.Landscape + identifier, build);
            Catalog.AddTemplate(TemplatePaths.Portrait + identifier, build);
        }
    }
}
