/*
 * Furnishes the housewrights' deck: the lofts are built first, then the deck's own drawing is set
 * moving, and DragonHouse and WindMachine each add their building with its station.
 */
namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The deck where the sky sailors build the dragons' house and their wind machine.</summary>
internal static class HousewrightWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Housewright/Housewright");

    public static void Furnish(Floor wing)
    {
        VillageIsland.Sheet("Housewright/Lofts")["Lofts"].Build(wing["LoftsSpot"], each: Liveliness.SetMoving);
        wing.SetMoving(wing.Art.Children);

        DragonHouse.AddTo(wing);
        WindMachine.AddTo(wing);
        wing.Prop("MastLantern").LightsUp(startsOn: true);
        wing.Prop("DeckGull").Answers(EverydayWords.Flap(), CallOnTouch.Gull);
        // The barrel's drawing comes from the joinery sheet and not from the deck's, so it is
        // placed at a spot and given its own name.
        wing.Prop(JoineryToys.Sheet["HerringBarrel"], at: "HerringBarrelSpot", name: "DragonsHerrings")
            .Gives(Food.Herring);
        wing.Put(JoineryToys.Housewright, at: "HousewrightSpot");
    }
}
