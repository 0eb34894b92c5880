/*
 * Makes a steaming cup and a star with a bell on a ribbon, each drawn from the sheet under its
 * method's name. The same sheet supplies the log basket, the toy box and the bag that
 * WinterFittings puts in the hall.
 */
using Marrowvale.Game.Islands.Harbour;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The toys of the cocoa stall.</summary>
[ToyBox]
internal static class WinterGoods
{
    public static ArtSheet Sheet => HarbourIsland.Sheet("Winter/Fittings");

    public static Toy XmasCup()
    {
        var cup = new Toy(Sheet[nameof(XmasCup)]).Sounds(PickSounds.Clay, DropSounds.Clay).Pocketable();
        // The steam is handed to the vessel switched off, so a new cup does not steam.
        cup.AddVessel<XmasCupLC>(capacity: 1).m_ParticlesSteam = cup["Steam"]
            .Steam()
            .Stream(3)
            .Sized((0.15, 0.3))
            .Off();
        return cup;
    }

    public static Toy JingleStar()
    {
        var star = new Toy(Sheet[nameof(JingleStar)]).Sounds(ForestSounds.Brom_XMas_Start, DropSounds.Toy).Snaps();
        var ribbon = star["Ribbon"].Trails(length: 1.3f, Rgba.Hex("#ea5a4f"));
        // The bell is turned along the last two links of the ribbon, so the ribbon has to be made
        // first and have at least two.
        var links = ribbon.GetAllBelow<VerletAtom>();
        var bell = star["Bell"]
            .Add(() =>
                new TwoTransformsRotator
                {
                    m_From = links[^2].Node,
                    m_To = links[^1].Node,
                    m_UseToPosition = true,
                    m_YFlip = true,
                    m_AngleSpeed = 720,
                }
            );
        // Comes last because it refers to both the ribbon and the bell.
        star.Add(() =>
            new XMasToy
            {
                m_ScaleTransform = ribbon.Node,
                m_System = ribbon,
                m_Rotator = bell,
            }
        );
        return star.OnPalm();
    }
}
