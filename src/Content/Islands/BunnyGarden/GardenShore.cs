/*
 * Adds the shore to the island and fills it from its drawing, looking up props and spots by name,
 * so those names must match the drawing. AddTo returns the shore, on which GardenIsland hangs the
 * next wing and sets up feeding.
 */
using Marrowvale.Content.Features;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The bunnies' front garden: their burrow, a carrot bed, a fruit tree and the mill on the hill.</summary>
internal static class GardenShore
{
    public static Floor AddTo(Island island)
    {
        // Here nameof reads the last part of the namespace, so renaming that also changes the
        // shore's name.
        var shore = island.AddShore(nameof(BunnyGarden), Soundscape.Garden);
        shore["MillSails"].Spins(-30);
        shore
            .Prop("BurrowDoor")
            .Toggles(
                new MotionClip("Open", 0.7f)
                    .Swings("Leaf")
                    .Show("Dweller", from: 0.02)
                    .Squash("Dweller", 0.8, 0.8, 1.1, 1),
                RovidavSounds.HoleOpen,
                RovidavSounds.HoleClose
            );
        shore.Prop("CarrotBed").Gives(Food.Carrot);
        shore
            .Prop("Beehive")
            .Swarms("HoneyBee", GardensSounds.BeeFly, new(-0.2f, -0.42f), new(0.26f, -0.62f), new(-0.22f, -0.9f))
            .BurstsOnTouch(ParticleType.GARD_LeafShake, GardensSounds.BeeSlurp)
            .Moves(
                new MotionClip("Buzz", 3)
                    .Looping()
                    .Sway("Skep", 4)
                    .MoveX("Bee", 0, 1.4, 0)
                    .MoveY("Bee", 0, -0.5, 0.1, -0.6, 0)
            );
        shore.GardenTree(at: "TreeSpot", Food.Apple);
        shore.Put(Seats.Bench, at: "BenchSpot").Holding(People.Granny, "Right/Spot");
        // The barrow stands at bare coordinates turned into a mark, not at a named spot, so moving
        // a spot in the drawing does not move it.
        shore.FlowerBarrow(at: shore.Mark(26.7f, -4.7f));
        island.InTray(People.Grandpa, People.Boy, People.Queen, People.Toddler);
        return shore;
    }
}
