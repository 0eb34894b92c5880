/*
 * Builds four dwarf figures, each by giving Figure.Dwarf a name, a voice preset altered through a
 * with expression, and an outfit. Basalt and Pebble also pass a third number, 1.05 and 0.86, which
 * the others leave at its default.
 */
namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The dwarfs who work in the mine, and the one who hides there.</summary>
[ToyBox]
internal static class MineFolk
{
    public static Figure Garnet() =>
        Figure.Dwarf(new("Garnet", Voice.Woman with { Pitch = 290, Pace = 1.2 }) { Outfit = Outfit.Dungarees });

    public static Figure Basalt() =>
        Figure.Dwarf(new("Basalt", Voice.Dwarf with { Growl = 0.35 }, 1.05f) { Outfit = Outfit.MinersJerkin });

    public static Figure Flint() =>
        Figure.Dwarf(new("Flint", Voice.Grandpa with { Pitch = 190 }) { Outfit = Outfit.GrandpasVest });

    public static Figure Pebble() =>
        Figure.Dwarf(new("Pebble", Voice.Boy with { Pitch = 420 }, 0.86f) { Outfit = Outfit.PlayClothes });
}
