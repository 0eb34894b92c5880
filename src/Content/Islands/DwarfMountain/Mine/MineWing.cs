/*
 * Furnishes the mine's three rooms: the floor it is given becomes the gallery, and the cavern and
 * the laboratory are added to that floor as wings. Each room goes through Enlivened before its own
 * Furnish method receives it.
 */
namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>Inside the mountain: the gallery where diamonds are dug, the troll's cavern, and the laboratory.</summary>
internal static class MineWing
{
    public static ArtSheet Drawing => Sheet("Gallery");

    public static ArtSheet Sheet(string name) => MountainIsland.Sheet($"Mine/{name}");

    public static void Furnish(Floor wing)
    {
        Gallery.Furnish(Enlivened(wing));
        Cavern.Furnish(Enlivened(wing.AddWing(Sheet("Cavern"))));
        Laboratory.Furnish(Enlivened(wing.AddWing(Sheet("Laboratory"))));
    }

    private static Floor Enlivened(Floor room)
    {
        room.SetMoving(room.Art.Descendants());

        foreach (var part in room.Art.Children)
        {
            // Only direct children are looked at, and the name is tested first, so a "Glint..."
            // part that also contains a "Lit" glints but gets no switch.
            if (part.Name.StartsWith("Glint", StringComparison.Ordinal))
            {
                room.NodeOf(part).Glints();
            }
            else if (part.Find("Lit") is not null)
            {
                room.Prop(part.Name).LightsUp(startsOn: true);
            }
        }

        return room;
    }
}
