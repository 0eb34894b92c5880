using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The drawings of the panels that are worked by dragging.</summary>
internal static class DragArt
{
    /// <summary>Face, shade, outline and highlight, in the order of the cards. The drawings use the first row.</summary>
    private static readonly string[][] Paints =
    [
        ["#f9a74f", "#e67f2e", "#b9621e", "#ffd3a0"],
        ["#5cc7c1", "#33a0a3", "#2a7f8c", "#c2f2ea"],
        ["#a08ddb", "#7965bd", "#5f4aa5", "#dcd2f7"],
        ["#82cc6c", "#58a94f", "#3f8a45", "#d0f0b8"],
        ["#f0766a", "#cf4545", "#a8353a", "#ffc9ba"],
    ];

    public static Sprite Of(string drawing, string part) => Sheet(drawing)[part].Sprite;

    /// <summary>A wagon, a house or the like, in the colour of its place in the row.</summary>
    public static Sprite Carrier(string part, int place) =>
        Sheet("Carriers").Recoloured([.. Paints[0].Zip(Paints[place % Paints.Length])])[part].Sprite;

    /// <summary>The pictures that a question's text can name as the look of a slot.</summary>
    public static void Install()
    {
        const string Name = "All-in-one-(512x512)";
        string[] parts = ["Wagon", "Engine", "House", "Balloon", "Boat", "Basket"];
        Catalog.Add(
            InlineSheet.Folder + Name,
            () => parts.Aggregate(new InlineSheet(Name), (sheet, part) => sheet.Add(part, Carrier(part, 4)))
        );
    }

    /// <summary>The root of a panel, with the layer that holds all that is seen.</summary>
    public static T NewPanel<T>(string name)
        where T : Brindle.MathsTemplate.DraggingTemplate, new()
    {
        var panel = Ui.Screen(name).Add<T>();
        panel.lowerPanel = panel.AddLayer("LowerPanel").Node.Add<UiGroup>().Node;
        return panel;
    }

    /// <summary>A blocker that reaches past the answers' area, since a tile can be carried out of there.</summary>
    public static Node AddWideBlocker(this Component panel) => panel.AddBlocker().Stretched(-400).Hidden().Node;

    private static ArtSheet Sheet(string drawing) => Art.Sheet("Learning/Answers/Dragging/" + drawing);
}
