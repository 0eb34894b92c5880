/*
 * Holds the tables of garments and colours and turns them into the wearable set, the knitted hats
 * and the data of the clothes manager. The order of a row in Names runs through everything: Cut
 * and Templates both walk it, so one index finds a garment's cut and its template.
 * ConstructableClothesGroup makes the slots, and MarkOf gives slot and garment the same mark name,
 * by which they meet. AddManager reads the same tables, along with the shared Uncoloured material
 * that the sprites start with.
 */
using Marrowvale.Game.Kits;
using Kind = Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Content.Wardrobe;

/// <summary>The garments and colours from which the child puts clothes together, and the set that they make.</summary>
[ToyBox]
internal static partial class Garments
{
    // Saves hold a garment's place in its row, so add new ones at the end.
    private static readonly Dictionary<Kind, string[]> Names = new()
    {
        [Kind.Body] = ["StripedJumper", "StarShirt", "ButtonCoat"],
        [Kind.Legs] = ["PatchedTrousers", "StripedTights"],
        [Kind.Shoes] = ["FurBoots", "PomponSlippers"],
        [Kind.Hands] = ["WarmMittens", "Gauntlets"],
        [Kind.Scarf] = ["WoollyScarf", "BowTie"],
        [Kind.Hat] = ["BobbleHat", "FeatherBeret"],
        [Kind.Face] = ["SmilingFace", "WinkingFace"],
        [Kind.Box] = ["SpottedParcel", "StripedParcel", "HeartParcel"],
    };

    /// <summary>Where each kind lies in an unfolded set, measured from between the feet.</summary>
    private static readonly Dictionary<Kind, Vec3> Places = new()
    {
        [Kind.Legs] = new(0, 0, 0),
        [Kind.Shoes] = new(0, 0, -0.005f),
        [Kind.Hands] = new(0, 0, -0.015f),
        [Kind.Scarf] = new(0, 0, -0.02f),
        [Kind.Hat] = new(0, 1.6f, -0.025f),

        // The body is added last: its slots would otherwise take the other garments.
        [Kind.Body] = new(0, 0, -0.01f),
    };

    /// <summary>
    /// A row is one choice of colour, and its place in the table is the index into all the arrays
    /// that AddColours makes.
    /// </summary>
    private static readonly (string Main, string Trim, string Accent, string Dark)[] Colours =
    [
        ("#ea5a4f", "#fffaf0", "#ffd45e", "#a83a3c"),
        ("#f79a3e", "#ffe9a8", "#45b8b5", "#b9621e"),
        ("#ffd45e", "#8f7bd1", "#ea5a4f", "#c9922a"),
        ("#6cbf59", "#f3efb0", "#f79a3e", "#3c8448"),
        ("#45b8b5", "#fffaf0", "#f79ab8", "#2a7f8c"),
        ("#4a9cc4", "#c9efff", "#ffd45e", "#2f6a94"),
        ("#8f7bd1", "#ffd45e", "#f79ab8", "#5f4aa5"),
        ("#f79ab8", "#fffaf0", "#8f7bd1", "#c25a86"),
    ];

    /// <summary>The material of every sprite that may show a garment, until it is given its colours.</summary>
    [ProcessWide]
    public static readonly Material Uncoloured = new() { Name = "Garment" };

    private static ArtSheet Sheet => Art.Sheet("Wardrobe/Garments");

    /// <summary>
    /// Yields hats alone, because the other garments serve as their own kit parts and the boxes
    /// have a recipe of their own.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Names[Kind.Hat].Select(name => new ToyRecipe(name, () => KnittedHat(name)));

    public static Toy ConstructableClothesGroup()
    {
        // Unfolds returns a node 0.9 below the toy's origin, with its own origin between the feet.
        // The hat slot at 1.6 therefore lies 0.7 above the toy's origin.
        var toy = Toy.Of<StandardDynamicBehaviourModel>(Sheet["Set"]);
        var suit = Outfits.Unfolds<ClothesGroup>(toy);
        // Makes six slots, none for faces or boxes. The body has to come last, so this relies on
        // the dictionary yielding its entries as written, which holds while none is removed.
        foreach (var (kind, place) in Places)
        {
            var slot = new Node($"{kind}Slot", suit) { LocalPosition = place };
            // The loop variables and the slot are new on each turn, so every delegate keeps its
            // own slot and kind.
            slot.Add(() =>
                new CompositorSnapperHolder { m_SnapTransforms = [slot], m_SnapTransformName = MarkOf(kind) }
            );
        }

        return toy;
    }

    public static void AddManager(Node managers) =>
        managers.Add<ConstructableClothesManager>(manager =>
        {
            Outfits.Dress(manager);
            // Must be the very instance that TakesColours puts on the sprites, not a copy of it.
            manager.m_SourceMaterial = [Uncoloured];
            manager.m_ResultMaterial = [new Material(Look.ThreeColours)];
            AddColours(manager);
            // Five kinds are cut for the rig. Hats, faces and boxes have no cut here.
            manager.m_Clothes = new DataConstructableClothesManager
            {
                m_Body = Cut(Kind.Body, pattern => pattern.AsTop()),
                m_Legs = Cut(Kind.Legs, pattern => pattern.AsTrousers()),
                m_Shoes = Cut(Kind.Shoes, pattern => pattern.AsShoes()),
                m_Hands = Cut(Kind.Hands, pattern => pattern.AsGloves()),
                m_Scarfs = Cut(Kind.Scarf, pattern => pattern.AsScarf()),
            };
            // These lists must stay in step with the cuts above: entry 1 of m_Body and of
            // m_BodiesGo are both StarShirt.
            manager.m_BodiesGo = Templates(Kind.Body);
            manager.m_LegsGo = Templates(Kind.Legs);
            manager.m_ShoesGo = Templates(Kind.Shoes);
            manager.m_HandsGo = Templates(Kind.Hands);
            manager.m_ScarfsGo = Templates(Kind.Scarf);
            manager.m_ClothesParts = [.. KindsWithGhosts.Select(GhostName).Select(Toys.Template)];
        });

    /// <summary>
    /// Splits the rows into four arrays of equal length, so index 2 gives "#ffd45e" as main and
    /// "#8f7bd1" as trim. Fields in a chained assignment share one array, and a change made through
    /// one shows in the others.
    /// </summary>
    private static void AddColours(ConstructableClothesManager manager)
    {
        Rgba[] main = [.. Colours.Select(row => Rgba.Hex(row.Main))];
        Rgba[] trim = [.. Colours.Select(row => Rgba.Hex(row.Trim))];
        Rgba[] accent = [.. Colours.Select(row => Rgba.Hex(row.Accent))];
        Rgba[] dark = [.. Colours.Select(row => Rgba.Hex(row.Dark))];
        manager.m_MainColor = manager.m_GreenColor = main;
        manager.m_Alt1Color = manager.m_LamaColor = manager.m_SnowmanColor = trim;
        manager.m_Alt2Color = manager.m_SecondHatStarsBubbles = manager.m_BoxBant2 = accent;
        manager.m_LegsHandsHats2 = manager.m_Shoes2 = dark;
    }

    private static Toy KnittedHat(string name)
    {
        var toy = new Toy(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes).Hat().FitsTray();
        // The hat slot looks for this mark by name, so both take it from MarkOf.
        _ = new Node(MarkOf(Kind.Hat), toy);
        toy.Snaps();
        // Names the hat's own template, the same one that its double in the kit points to.
        TakesColours<ClothesColoring>(toy, toy, Kind.Hat).m_TemplateObject = Toys.Template(name);
        toy.Add<ClothesGroupSingleObjectColor>();
        return toy;
    }

    private static string MarkOf(Kind kind) => $"{kind}Trans";

    private static List<T> Cut<T>(Kind kind, Func<Pattern, T> cut) =>
        [.. Names[kind].Select(name => cut(new Pattern(Sheet[name])))];

    private static List<Template> Templates(Kind kind) => [.. Names[kind].Select(Toys.Template)];
}
