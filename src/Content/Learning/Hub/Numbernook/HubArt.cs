using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The pictures, words and small parts that the hub's panels share.</summary>
internal static class HubArt
{
    public static Sprite Picture(string name) => Art.Sheet("Learning/Hub/Numbernook/Topics")[name].Sprite;

    /// <summary>A server text of the section for grown-ups.</summary>
    public static Words Text(string name) => Key("Parents_" + name);

    public static Words Key(string key) => Words.As<LocaliseText>(key);

    /// <summary>An image that code switches on by its component, and that takes no touches.</summary>
    public static UiImage Unlit(this UiImage image) => image.Untouchable().Set(it => it.Enabled = false);

    /// <summary>A label from the left edge of its parent to near the right one.</summary>
    public static UiLabel AddLine(
        this Entity parent,
        string name,
        Words words,
        float left,
        float right,
        float size = 46
    ) => parent.AddLabel(name, words, 0, 0, size).Aligned(Alignment.Left).Stretched(left, 14, right, 6);

    /// <summary>A column as wide as its list and as tall as what it shows.</summary>
    public static UiStack AddFold(this Entity? parent, string name, Margins padding = default) =>
        parent
            .AddColumn(name, spacing: 0)
            .Fitted()
            .Set(column =>
            {
                column.FillsAcross = true;
                column.Padding = padding;
            });

    /// <summary>The player's avatar on the left end of a cream plate.</summary>
    public static (UiImage Plate, UiImage Avatar) AddPlayerPlate(this Entity parent, float width)
    {
        var plate = parent.AddImage("Player", WidgetArt.Pill(Tone.Cream), width, 124).Pin(Alignment.TopLeft, 270, 44);
        return (plate, plate.AddImage("Avatar", WidgetArt.Dot, 160, 160).Anchored(Alignment.Left, 24, 4).Untouchable());
    }
}
