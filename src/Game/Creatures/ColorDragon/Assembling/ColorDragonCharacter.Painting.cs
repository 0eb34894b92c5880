/*
 * Paints the dragon's parts from a table that maps a part's type to a palette index. Colorify
 * takes each part's main colour from DragonColor at its own index, and SecondColour picks the
 * second one by the role that the sprite or strip names. Both read the table through
 * GetColorIndex, so parts of one type share one index, even a drawn one.
 */
namespace Marrowvale.Game.Creatures;

public partial class ColorDragonCharacter
{
    /// <summary>Paints every part at or below a node. Types that the table lacks are drawn at random and added to it.</summary>
    public static void Colorify(Node obj, IDictionary<int, int> colours)
    {
        foreach (var part in obj.GetAllBelow<DragonObjectType>())
        {
            var index = GetColorIndex(colours, part.GetObjectTypeInt());
            var main = DragonHouseManager.Instance.GetColor(CompositorObjectColorContainerType.DragonColor, index);
            part.RunChildsObjectScope<DragonSpriteConverter>(piece =>
                piece.SetColors(main, SecondColour(piece.GetSecColorType(), index, colours))
            );
            part.RunChildsObjectScope<ColorDragonAdvancedLineOnTransforms>(strip =>
                strip.SetColors(main, SecondColour(strip.GetSecColorType(), index, colours))
            );
        }
    }

    /// <summary>
    /// The assignment stores the drawn index and also returns it, so the table must be writable.
    /// </summary>
    public static int GetColorIndex(IDictionary<int, int> colours, int type) =>
        colours.TryGetValue(type, out var index) ? index : colours[type] = GetInitialColor(type);

    public static int GetInitialColor(int type) =>
        Rng.Range(0, 1_000_000) % DragonHouseManager.Instance.GetDragonsColorsCount();

    private static Rgba SecondColour(DragonViewType role, int ownIndex, IDictionary<int, int> colours)
    {
        const CompositorObjectColorContainerType Third = CompositorObjectColorContainerType.DragonColorAlternate2;
        // Body3 with the body at index 4 reads entry 4 of the third palette; Undefined reads the
        // alternate palette at the part's own index.
        var (table, index) = role switch
        {
            DragonViewType.Undefined => (CompositorObjectColorContainerType.DragonColorAlternate, ownIndex),
            DragonViewType.Undefined2 => (Third, ownIndex),
            DragonViewType.Body3 => (Third, IndexOf(DragonViewType.Body)),
            DragonViewType.Neck3 => (Third, IndexOf(DragonViewType.Neck)),
            _ => (CompositorObjectColorContainerType.DragonColor, IndexOf(role)),
        };
        return DragonHouseManager.Instance.GetColor(table, index);

        int IndexOf(DragonViewType type) => GetColorIndex(colours, (int)type);
    }
}
