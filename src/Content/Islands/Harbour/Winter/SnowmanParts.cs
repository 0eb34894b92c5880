/*
 * Turns a table of styles into the recipes for a snowman's parts. All makes a real part for each
 * name that NamesOf forms and then adds the ghosts listed in KitTables; both kinds start from
 * Part, which sets the type and the snapping. One name serves as the key to the art, the name of
 * the recipe and the name of the template that SnowmanStation asks for.
 */
using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The snowman, and everything that it can be built of.</summary>
[ToyBox]
internal static class SnowmanParts
{
    /// <summary>
    /// The first style of a type is its default: SnowmanStation uses it for the ready snowman and
    /// for the picture on the tab. The station looks up each value of SnowmanViewType, so a type
    /// without an entry would throw.
    /// </summary>
    private static readonly Dictionary<SnowmanViewType, string[]> Styles = new()
    {
        [SnowmanViewType.Body] = ["Classic", "Round", "Berry", "Ice", "Bear"],
        [SnowmanViewType.Eyes] = ["Coal", "Wide", "Button"],
        [SnowmanViewType.Nose] = ["Carrot", "Cherry", "Cone"],
        [SnowmanViewType.Mouth] = ["Pebble", "Grin", "Candy"],
        [SnowmanViewType.Hands] = ["Twig", "Mitten"],
        [SnowmanViewType.HeadTop] = ["Topper", "Bobble", "Bucket"],
        [SnowmanViewType.Other] = ["Scarf", "Bow"],
    };

    public static ArtSheet Sheet => HarbourIsland.Sheet("Winter/Snowmen");

    public static Toy Snowman() => new SnowmanFrame(Sheet[nameof(Snowman)]);

    /// <summary>
    /// Each recipe holds a function, so listing them builds no part. A ghost's type is its position
    /// in KitTables.SnowmanGhosts cast to the enum, so that table has to follow the enum's order.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Styles
            .Keys.SelectMany(type => NamesOf(type).Select(name => new ToyRecipe(name, () => Real(name, type))))
            .Concat(
                KitTables.SnowmanGhosts.Select(
                    (name, type) => new ToyRecipe(name, () => Ghost(name, (SnowmanViewType)type))
                )
            );

    /// <summary>
    /// The style comes before the type: Classic and Body give SnowmanClassicBody.
    /// </summary>
    public static string[] NamesOf(SnowmanViewType type) => [.. Styles[type].Select(style => $"Snowman{style}{type}")];

    private static KitPart Part(string name, SnowmanViewType type)
    {
        var part = new KitPart(
            Sheet[name],
            typeof(SnowmanCompositorObjectBehaviourModel),
            CompositorClickPhysicsType.Snowman,
            typeof(SnowmanCompositorSnapper)
        )
        {
            RootPriority = true,
        };
        part.Add(() => new SnowmanObjectType { m_Type = type });
        return part;
    }

    private static KitPart Real(string name, SnowmanViewType type) =>
        Part(name, type).Sounds(PickSounds.Ice, DropSounds.Hay);

    private static KitPart Ghost(string name, SnowmanViewType type)
    {
        var ghost = Part(name, type);
        ghost.Get<SnowmanObjectType>().m_Template = true;
        var dashes = ghost.AsGhost();
        if (type != SnowmanViewType.Body)
        {
            // Dashes would leave nothing of shapes this small.
            dashes.Width = 0.055f;
            dashes.Material = new Material();
        }
        // Body ghosts get this too, with the dashes just as AsGhost made them.
        ghost.Add(() => new SnowmanCompositionTemplatePartMaterial { m_Line = dashes });
        return ghost;
    }
}
