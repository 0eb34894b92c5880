/*
 * Touches plants, animals, toys and furniture in Bunny Garden and checks that they respond without
 * getting lost or leaving their place. Each case opens its own Playtest on the island. Movement is
 * found by comparing Poses, a copy of the local transforms of a node and all below it, taken
 * before and after the touch.
 */
namespace Marrowvale.Playthroughs.Islands.BunnyGarden;

public sealed class AnswerTests
{
    [Theory]
    [InlineData(0, "RainButt", "Pinwheel", "Toadstool", "Den", "Log", "Molehill", "CompostFlies", "SeedPlace%5")]
    [InlineData(0, "SeedStall", "IvyUrn", "PottingTable", "Boulder", "OwlNest", "ParrotPerch", "DuckNest")]
    [InlineData(0, "Pine", "Pine/Hollow", "Pine/Drey", "StrawberryPlant/Stem")]
    [InlineData(1, "EggBoot", "EggBucket", "EggPot", "EggGate", "LeftSteps", "Poster", "EggBoard", "PaintMill")]
    public void What_has_an_outline_answers_a_tap_with_a_move_and_a_sound(int floor, params string[] things)
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor);
        foreach (var name in things)
        {
            var thing = play.Find(name);
            // A thing out of view could not be reached by the finger, so the view is moved before
            // anything is measured.
            play.ScrollTo(thing);
            var heard = play.Sounds.Played.Count();
            // Taken anew for each thing, because sounds and movements from the one before would
            // otherwise count.
            var still = Poses(thing);
            play.Hold(thing, seconds: 0.15f);
            Assert.True(play.Sounds.Played.Count() > heard, $"{name} is silent.");
            Assert.True(!still.SequenceEqual(Poses(thing)), $"{name} does not move.");
        }
    }

    [Theory]
    [InlineData(0, "Grapes")]
    [InlineData(0, "HoneyJar")]
    [InlineData(1, "PlainCar")]
    public void What_stands_on_a_table_amid_the_grass_stays_there_when_it_is_tapped(int floor, string toy)
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor);
        var place = play.Find(toy).Foot;
        play.Hold(toy, seconds: 0.3f);
        // The toy may still be moving after the lift; its place is compared only once it has
        // settled, with 0.1 to spare.
        play.Settle(play.Find(toy));
        Assert.InRange(Vec2.Distance(place, play.Find(toy).Foot), 0, 0.1f);
    }

    [Fact]
    public void A_knock_on_a_trunk_makes_the_crown_rustle_and_leaves_the_tree_in_the_ground()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        var tree = play.Find("GardenTree%2");
        var ground = tree.Position;
        var still = Poses(play.Find("GardenTree%2/Crown"));
        play.Hold("GardenTree%2/Trunk", seconds: 0.15f);
        Assert.True(!still.SequenceEqual(Poses(play.Find("GardenTree%2/Crown"))));
        // Compared exactly: the crown may move within the tree, but the tree itself may not shift
        // at all.
        Assert.Equal(ground, tree.Position);
    }

    [Theory]
    [InlineData("Mole")]
    [InlineData("RosySnail")]
    [InlineData("GardenBunny")]
    public void What_is_let_go_on_an_animal_can_be_taken_again(string animal)
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden, floor: 0);
        play.ScrollTo(animal);
        // The ball starts 4 to the left of and 3 below the centre of the view, clear of the animal
        // it is dropped on.
        play.Drag(play.Put(Nursery.Ball, play.ViewCentre - new Vec2(4, 3)), onto: animal);
        Assert.True(play.CanTouch("Ball"));
    }

    [Fact]
    public void Nobody_is_met_twice()
    {
        using var play = Playtest.OnIsland(Worlds.BunnyGarden);
        var people = Stage
            .FindAll<Character>(includeInactive: true)
            .Select(person => RegistratorNamesAndIds.TruncateId(person.Node.Name))
            .ToList();
        Assert.NotEmpty(people);
        // Distinct drops repeats, so the lists differ as soon as a name occurs twice.
        Assert.Equal(people.Distinct(), people);
    }

    private static List<(Vec3, Vec3, Vec3)> Poses(Node thing) =>
        [.. thing.Subtree().Select(node => (node.LocalPosition, node.LocalAngles, node.LocalScale))];
}
