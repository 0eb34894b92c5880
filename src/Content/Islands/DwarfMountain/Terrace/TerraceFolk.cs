/*
 * Describes four figures by name, voice and outfit, and builds a new one at each call. Each voice
 * is a copy of a preset with a few values changed, so the preset itself stays as it was.
 */
namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The gardener, the sculptor, and the two whom his altar makes of stone.</summary>
[ToyBox]
internal static class TerraceFolk
{
    public static Figure Bramble() =>
        Figure.Dwarf(new("Bramble", Voice.Woman with { Pitch = 320 }) { Outfit = Outfit.SunDress });

    public static Figure Mason() =>
        Figure.Dwarf(new("Mason", Voice.Dwarf with { Pitch = 160 }) { Outfit = Outfit.SmithsApron });

    public static Figure Marbella() =>
        Figure.Of(
            new("Marbella", Voice.Girl with { Pitch = 300, Pace = 0.85 }, 0.9f) { Outfit = Outfit.TealKnitDress }
        );

    /// <summary>
    /// Only growl and pace are changed, so the pitch remains that of Voice.Dwarf.
    /// </summary>
    public static Figure Mossback() =>
        Figure.Dwarf(new("Mossback", Voice.Dwarf with { Growl = 0.5, Pace = 0.8 }) { Outfit = Outfit.Dungarees });
}
