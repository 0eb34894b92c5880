/*
 * Plays through the castle to check that props answer a touch, that toys lying in something can be
 * picked up and that no two people share a name. Each test case opens its own play on the island
 * and disposes of it at the end. The props or toys of one case share that play, so what one of
 * them leaves behind can reach the next.
 */
namespace Marrowvale.Playthroughs.Islands.Castle;

public sealed class AnswerTests
{
    [Theory]
    [InlineData(
        0,
        "BrewingGlass/Glass",
        "Lift",
        "Vault/Lock",
        "Bunk",
        "BatWall/Hole",
        "Stain/Splat",
        "Barn",
        "Hen/House",
        "Hen/Chute",
        "Trough"
    )]
    [InlineData(1, "LongTable", "Dresser/Rack", "Hearth", "PotFire", "Stove", "Bin", "OvenFire", "RowShelf")]
    [InlineData(
        2,
        "RoyalBed",
        "Wardrobe",
        "Bath/Head",
        "Treasury/SunLock",
        "Stall/Cord",
        "Secret/Recess",
        "HarpsichordChair",
        "FlagSockets"
    )]
    public void What_stands_about_answers_a_touch_with_a_move_and_a_sound(int floor, params string[] props)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor);
        foreach (var name in props)
        {
            var prop = play.Find(name);
            play.ScrollTo(prop);
            // Cleared after the scroll, so that the count below holds just what the touch on this
            // prop sets off.
            play.Sounds.Played.Clear();
            var still = Poses(prop);
            play.Hold(prop, seconds: 0.15f);
            Assert.True(play.Sounds.Played.Count > 0, $"{name} is silent.");
            Assert.True(!still.SequenceEqual(Poses(prop)), $"{name} does not move.");
        }
    }

    [Theory]
    [InlineData(0, "Kibiras", "Egg")]
    [InlineData(1, "Stove/LeftPlate", "FryingPan", "Egg")]
    [InlineData(1, "BakeryOven", "Pie")]
    [InlineData(2, "Bed/Blanket", "Apple")]
    public void What_lies_in_something_is_taken_by_its_middle(int floor, string holder, params string[] toys)
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow, floor);
        var place = play.Find(holder);
        Node thing = null!;
        foreach (var name in toys)
        {
            thing = play.Put(name, place.Position);
            // Each toy goes into the holder of the one before it: the pan onto the plate, then the
            // egg into the pan. The press must pick up the last, not what it lies in.
            place.GetBelow<SnapperHolder>()!.FastSnap(thing.Get<Snapper>()!);
            play.Step();
            place = thing;
        }
        play.Press(thing.Middle);
        Assert.Same(thing, play.HeldBy());
    }

    [Fact]
    public void Nobody_is_met_twice()
    {
        using var play = Playtest.OnIsland(Worlds.Oakhollow);
        var people = Stage
            .FindAll<Character>(includeInactive: true)
            .Select(person => RegistratorNamesAndIds.TruncateId(person.Node.Name))
            .ToList();
        Assert.True(people.Count > 15);
        // Distinct keeps the order, so the two match just when no shortened name repeats. The
        // count above stops an empty list from passing.
        Assert.Equal(people.Distinct(), people);
    }

    /// <summary>
    /// Local values, read into a list at once, so that a later reading differs when a part has
    /// moved within its parent.
    /// </summary>
    private static List<(Vec3, Vec3, Vec3)> Poses(Node prop) =>
        [.. prop.Subtree().Select(node => (node.LocalPosition, node.LocalAngles, node.LocalScale))];
}
