using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Playthings;

/// <summary>The diamond that every island knows, with its pictures and palettes.</summary>
[ToyBox]
internal static class Diamonds
{
    /// <summary>A row for each colour: glint, light, body, shade, deep shade, outline. The first is as drawn.</summary>
    private static readonly string[][] Palettes =
    [
        ["#fdeaff", "#f3a6f7", "#d977e8", "#b657d2", "#9543b8", "#6d2d8f"],
        ["#f1ffd9", "#bdef6e", "#8ad44a", "#62b53e", "#489a3a", "#2f7030"],
        ["#fffbe0", "#ffec85", "#ffd23f", "#f7b32b", "#e5941f", "#a8661a"],
        ["#ffe9e0", "#ff9c85", "#f4624f", "#dc4345", "#bb3040", "#882235"],
        ["#e6f7ff", "#8fd6ff", "#4fb0f2", "#388ddb", "#2f6fc0", "#244d8f"],
        ["#e3fff8", "#8af2dc", "#3fd6c0", "#27b5a9", "#1f9694", "#176b70"],
    ];

    private static ArtSheet Sheet => Art.Sheet("Playthings/Diamonds");

    public static Toy CutDiamond() =>
        Toy.Of<DiamondBehaviourModel>(Sheet["CutDiamond"])
            .Sounds(PickSounds.Diamond, DropSounds.Diamond)
            .Recycles(TrashType.Glass)
            .Pocketable()
            .With(it => it.Add(() => new Diamond { m_Scale = it["Scale"], m_Shape = it["Scale/Shape"] }));

    public static void Install()
    {
        foreach (var colour in Enum.GetValues<DiamondColors>())
        {
            foreach (var shape in Enumerable.Range(1, Size_Count))
            {
                Catalog.AddTemplate(PathOf(shape, colour), () => Picture(shape, colour).Show());
            }
        }
    }

    /// <summary>Lamps travel, so every island needs the palettes.</summary>
    public static void AddPalettes(Node managers) =>
        new Node("DiamondPalettes", managers).Add(() =>
            new MultiDiamondMeshExporter
            {
                m_ColorsPurple = Palette(DiamondColors.Purple),
                m_ColorsGreen = Palette(DiamondColors.Green),
                m_ColorsYellow = Palette(DiamondColors.Yellow),
                m_ColorsRed = Palette(DiamondColors.Red),
                m_ColorsBlue = Palette(DiamondColors.Blue),
                m_ColorsTurq = Palette(DiamondColors.Turq),
            }
        );

    public static Rgba[] Palette(DiamondColors colour) => Array.ConvertAll(Palettes[(int)colour], hex => Rgba.Hex(hex));

    /// <summary>A shape from 1 to 10, about 0.75 high and standing on its origin.</summary>
    public static ArtPart Picture(int shape, DiamondColors colour) => Sheet.InColour(colour)[$"Diamond_{shape}"];

    /// <summary>A sheet whose gems are drawn in the purple palette, with another in its place.</summary>
    public static ArtSheet InColour(this ArtSheet sheet, DiamondColors colour) =>
        colour == DiamondColors.Purple ? sheet : sheet.Recoloured([.. Palettes[0].Zip(Palettes[(int)colour])]);

    /// <summary>Gives a placed <see cref="CutDiamond"/> its first shape, colour and size.</summary>
    public static Placement Cut(
        this Placement diamond,
        int shape,
        DiamondColors colour,
        DiamondSize size = DiamondSize.Normal
    ) =>
        diamond.With<Diamond>(
            new DiamondMicroSaveData
            {
                Shape = shape,
                Color = (int)colour,
                Size = (int)size,
            }
        );
}
