/*
 * Finds the palette index of the dragon's body in its colour record, and hands the main and
 * alternate colour at that index to the hair and wool effects.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Creatures;

/// <summary>Gives what a brush or shears take off a colour dragon the colours of its body.</summary>
public class ColorDragonBrushEffect : HorseBrushEffect
{
    public void PostCharacterCreate(ColorCompositionMicroSaaveData colours)
    {
        var colour = Rgba.White;
        var alternate = Rgba.White;
        // White stays when the record has no body entry; with several, the last one counts.
        foreach (
            var (_, index) in colours.Type.Zip(colours.Index).Where(entry => entry.First == (int)DragonViewType.Body)
        )
        {
            var tables = DragonHouseManager.Instance;
            colour = tables.GetColor(CompositorObjectColorContainerType.DragonColor, index);
            alternate = tables.GetColor(CompositorObjectColorContainerType.DragonColorAlternate, index);
        }

        RunChildsObjectScope<HorseHairController>(hair => hair.SetColors(colour, alternate));
        RunChildsObjectScope<WoolEffect>(wool => wool.SetGradientColors(colour, alternate));
    }
}
