namespace Marrowvale.Content.Islands.Castle;

/// <summary>The castle: three floors of two wings each, with the lift at the left end and the sea at the right.</summary>
internal static class Oakhollow
{
    public static void Build(Island island)
    {
        island.Sounds(Soundscape.Castle);
        island.InTray(People.Boy, People.Deckhand, People.Granny, People.Oarsman, People.Dwarf);

        var dungeon = DungeonWing.AddTo(island);
        CastleYard.Furnish(dungeon.AddWing(CastleYard.Drawing));

        var hall = GreatHall.AddTo(island);
        KitchenWing.Furnish(hall.AddWing(KitchenWing.Drawing));

        var chambers = island.AddFloor(Sheet("Chambers/Rooms"));
        RoyalChambers.Furnish(chambers);
        BattlementsWing.Furnish(chambers.AddWing(BattlementsWing.Drawing));
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Islands/Castle/{name}");
}
