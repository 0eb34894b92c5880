/*
 * Furnishes the shipyard's deck. Furnish sets the drawing's own nodes moving, then lets the dock,
 * the stocks and the washer add themselves, and last places the small props and the shipwright.
 * Dock and washer both take their props from the Machines sheet.
 */
namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The deck where the sky sailors build, mend and wash their flying ships.</summary>
internal static class ShipyardWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Shipyard/Shipyard");

    public static ArtSheet Machines => VillageIsland.Sheet("Shipyard/Machines");

    public static void Furnish(Floor wing)
    {
        wing.SetMoving(wing.Art.Descendants());

        ShipDock.AddTo(wing);
        Stocks.AddTo(wing);
        ShipWash.AddTo(wing);
        wing.Prop("YardLantern").LightsUp(startsOn: true);
        wing.Prop("YardCat").Answers(EverydayWords.Hop(), CallOnTouch.Cat);
        wing.Prop("LaunchBell")
            .Answers(new MotionClip("Ring", 1.1f).Turn("Bell", 0, 26, -22, 16, -8, 0), RovidavSounds.BellRing);
        wing.Put(ShipyardToys.Shipwright, at: "ShipwrightSpot");
    }
}
