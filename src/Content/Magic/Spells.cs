/*
 * Ties the numbers in potions and ingredients to names, colours and drawings. A Beast leads by its
 * name to a template and a logo, and a Coat by its number to a row of Colours. AddManagers hands
 * the same tables to the game's managers as arrays, where the position stands for the number, and
 * registers a template for each sprout drawing.
 */
namespace Marrowvale.Content.Magic;

/// <summary>The kinds of magic animal. Their numbers are saved in potions, so add new ones at the end.</summary>
internal enum Beast
{
    /// <summary>
    /// Member names are used too: Ant gives the template "Magic_Ant" and the logo "Logos/Ant", so
    /// renaming one means renaming its drawings.
    /// </summary>
    Ant,
    Lion,
    Frog,
    Sheep,
}

/// <summary>The colours of magic animals, whose numbers are saved as well.</summary>
internal enum Coat
{
    /// <summary>
    /// The number picks the row in Spells.Colours, so a new coat needs a row at the same position,
    /// or ColourOf fails with an index out of range.
    /// </summary>
    Red,
    Orange,
    Green,
    Blue,
    Violet,
    Pink,
}

/// <summary>The tables that a potion's numbers stand for.</summary>
internal static class Spells
{
    /// <summary>The colours of each <see cref="Coat"/>.</summary>
    private static readonly (string Body, string Shade, string Light, string Sprout, string SproutLight)[] Colours =
    [
        ("#f26d5f", "#c4484a", "#ffd9b8", "#6fc8f0", "#e0f6ff"),
        ("#ffbb52", "#e8803a", "#fff0c8", "#f0705f", "#ffe0b8"),
        ("#7fd068", "#4fa85a", "#f0f7b8", "#ffa84a", "#ffe9a8"),
        ("#68bdf0", "#4a8cd0", "#e0f6ff", "#ffd45e", "#fff6d0"),
        ("#ac96f0", "#7f68cc", "#ece4ff", "#5fd8c8", "#dcfff4"),
        ("#ffb3d2", "#e87fae", "#fff0f6", "#ac96f0", "#fff3b8"),
    ];

    public static string TemplateOf(Beast beast) => $"Magic_{beast}";

    public static Rgba ColourOf(Coat coat) => Rgba.Hex(Colours[(int)coat].Body);

    public static Sprite LogoOf(Beast beast) => Potions.Sheet[$"Logos/{beast}"].Sprite;

    /// <summary>The drawings of one type of sprout, by their numbers.</summary>
    public static IReadOnlyList<ArtPart> SproutsOf(SproutType type) =>
        Art.Sheet("Magic/Sprouts")[type.ToString()].Children;

    public static void AddManagers(Node managers)
    {
        var node = new Node(nameof(MagicAnimalManager), managers);
        // GetValues sorts by number, so with numbers that run from 0 without gaps the array index
        // equals the beast's number.
        var beasts = Enum.GetValues<Beast>();
        node.Add(() => new MagicAnimalLocalManager { m_Logos = Array.ConvertAll(beasts, LogoOf) });
        node.Add(() =>
            new MagicAnimalManager
            {
                m_CharacterTypes = Array.ConvertAll(beasts, TemplateOf),
                m_Colors = Array.ConvertAll(Colours, row => Rgba.Hex(row.Body)),
                m_ShadowColors = Array.ConvertAll(Colours, row => Rgba.Hex(row.Shade)),
                m_LightingColors = Array.ConvertAll(Colours, row => Rgba.Hex(row.Light)),
                m_SproutColors = Array.ConvertAll(Colours, row => Rgba.Hex(row.Sprout)),
                m_SproutShadowColors = Array.ConvertAll(Colours, row => Rgba.Hex(row.SproutLight)),
            }
        );
        foreach (var type in Enum.GetValues<SproutType>())
        {
            // The order of drawings in the sheet becomes the sprout's number, the same one that
            // orbs carry. Insert a drawing in the middle and later numbers shift.
            Template[] sprouts = [.. SproutsOf(type).Select(art => new Template(art.Name, () => Sprout(art)))];
            node.Add(() => new MagicAnimalManagerEntity { m_Type = type, m_Sprouts = sprouts });
        }
    }

    /// <summary>
    /// Uses its own TintedLayers, so the renderer lists hold this sprout's layers alone.
    /// </summary>
    private static Node Sprout(ArtPart art)
    {
        var layers = new TintedLayers();
        var sprout = layers.Build(art);
        sprout.Add(() =>
            new MagicAnimalSproutRoot { m_NormalRenderer = layers["body"], m_LightingRenderer = layers["light"] }
        );
        return sprout;
    }
}
