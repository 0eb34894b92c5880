/*
 * Gives each find to a hand, neck, mouth, head or other spot, and checks that it stays there over
 * a reload and can be put back on the ground. A single theory does this for all the pairs, with a
 * fresh island for each.
 */
namespace Marrowvale.Playthroughs.Islands.Everywhere;

/// <summary>Small things that lie about on the islands, each tried on somebody or something near it.</summary>
public class FindsTests
{
    private const string LeftHand = "LeftArm3 1/HandTrigger";
    private const string RightHand = "RightArm3 1/HandTrigger";

    [Theory]
    [InlineData(Worlds.DragonPlayground, "Parasol", $"Boy/{LeftHand}")]
    [InlineData(Worlds.DragonPlayground, "FlowerGarland", "Boy/NeckTrigger")]
    [InlineData(Worlds.DragonPlayground, "JuiceJug", $"Boy/{RightHand}")]
    [InlineData(Worlds.DragonPlayground, "WaterJug", $"Prince/{RightHand}")]
    [InlineData(Worlds.DragonPlayground, "Bottle", $"Prince/{LeftHand}")]
    [InlineData(Worlds.DragonPlayground, "HeartCushion", "Granny/BodyTrigger")]
    [InlineData(Worlds.SkySailorVillage, "BushyMoustache", "Redhead/MouthTrigger")]
    [InlineData(Worlds.SkySailorVillage, "Sunflower", $"Milkmaid/{LeftHand}")]
    [InlineData(Worlds.SkySailorVillage, "Jug", $"Milkmaid/{RightHand}")]
    [InlineData(Worlds.SkySailorVillage, "Clover", "Hamper/Spot")]
    [InlineData(Worlds.DwarfMountain, "HandLantern", $"Basalt/{LeftHand}")]
    [InlineData(Worlds.DwarfMountain, "Flask", $"Flint/{LeftHand}")]
    [InlineData(Worlds.Oakhollow, "ArchersCap", "Lookout/HatTrigger")]
    [InlineData(Worlds.Oakhollow, "OldWizard", "Bed/Spot")]
    [InlineData(Worlds.SantasWorkshop, "WhiteBeard", "Elf/MouthTrigger")]
    public void A_find_stays_where_it_was_put_until_it_is_taken_again(string world, string find, string place)
    {
        using var play = Playtest.OnIsland(world);
        var thing = play.Find(find);
        // Boy/NeckTrigger gives Boy, so the find may hang anywhere below its new owner and need
        // not be right under the trigger.
        var home = place.Split('/')[0];
        // Remembered before the drag, because the find is brought back here at the end.
        var spot = thing.Foot;
        // The wizard is held by his seat to go on the bed; the others use the default grip.
        play.Drag(thing, onto: place, by: find == "OldWizard" ? Rig.SeatMark : null);
        Assert.True(thing.IsInside(home), $"{find} is in {thing.Parent!.Path}.");

        play.LeaveAndComeBack();
        // Looked up afresh after the return. Single also fails if the reload lost or doubled the
        // find.
        thing = Assert.Single(play.FindAll(find));
        Assert.True(thing.IsInside(home));

        // Let go half a unit above its old place, so it has to come down and rest on the ground.
        play.Drag(thing, onto: spot + Vec2.Up * 0.5f);
        Assert.Equal(PlacementStates.IdleGround, thing.State);
        Assert.True(play.CanTouch(thing));
    }
}
