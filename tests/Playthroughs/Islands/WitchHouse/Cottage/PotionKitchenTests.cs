/*
 * Plays through the kitchen upstairs: three ingredients are brewed into a potion that turns the
 * apprentice into a frog, the tap's potion turns the frog back, and a maker refills its three
 * donut plates. Things that exist more than once are picked with In, by the place they are in.
 * Both tests break into a running process with a save and a change of floor and expect it to
 * finish all the same.
 */
using Marrowvale.Content.Magic;
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Playthroughs.Islands.WitchHouse.Cottage.Housemaid;

namespace Marrowvale.Playthroughs.Islands.WitchHouse.Cottage;

public class PotionKitchenTests
{
    [Fact]
    public void What_grows_in_the_kitchen_brews_a_frog_and_grows_again_and_the_tap_undoes_it()
    {
        using var play = Arrive();
        play.Run(3);
        foreach (
            var (bed, ingredient) in ((string, string)[])
                [("BerryVine", "GreenMagicBerry"), ("CharmRail", "FrogCharm"), ("OrbFlowers", "ButterflyWingsOrb")]
        )
        {
            play.Drag(play.In(bed, ingredient), onto: "BrewingGlass/Glass/Spot1");
        }
        play.Interrupt();
        play.Run(4);
        play.LeaveAndComeBack();
        // In takes the first match and throws if there is none, so this line needs a new charm on
        // the rail in place of the one that was brewed.
        Assert.True(play.CanTouch(play.In("CharmRail", "FrogCharm")));

        Drink(play.In("BrewingGlass", "PotionFlask"), "Apprentice", until: "Magic_Frog");
        Assert.Equal((int)Coat.Green, play.Find("Magic_Frog").Get<MagicAnimalCharacter>()!.GetData()!.Color);

        play.Tap(play.Near("UndoTap", 0.3f, 1.9f));
        play.Run(3);
        Drink(play.In("UndoTap", "PotionFlask"), "Magic_Frog", until: "Apprentice");
        Assert.Equal(0, play.Count("Magic_Frog"));

        void Drink(string flask, string who, string until)
        {
            // Kept from before the pouring, so the level can be watched while the flask is held at
            // the mouth. Moving away before it reaches 0 would leave the drink unfinished.
            var liquid = play.Find(flask).Get<LiquidContainer>()!;
            // Over the top, since it would pour into any flask on its way.
            play.Carry(flask, to: play.Near(flask, 0, 2.5f));
            play.MoveTo(play.Near(who, 1.5f, 4));
            play.MoveTo(play.Find(who).GetBelow<MouthDrinker>()!.Node.Position.XY + new Vec2(0.5f, -0.1f));
            play.RunUntil(() => liquid.m_LiquidValue == 0);
            play.MoveTo(play.FloorBy(who, -2.5f));
            play.Drop();
            // Comes between the last drop and the change of shape, so the spell has to survive it.
            play.Interrupt();
            play.RunUntil(() => play.Count(until) == 1);
            play.Run(1);
        }
    }

    [Fact]
    public void Donuts_come_only_when_every_plate_is_empty_and_at_once_if_the_child_leaves_in_mid_spell()
    {
        using var play = Arrive();
        // Looked up on each call because the test leaves the island twice and must not read a
        // maker found earlier.
        DonotCreator Maker() => play.Find("DonutMaker").Get<DonotCreator>()!;
        int[] Served() => [.. Maker().m_Creators.Select(plate => plate.Node.Children.Count)];
        play.RunUntil(() => play.Count("PinkDonut") == 1);
        play.Drag("PinkDonut", onto: play.FloorBy("DonutMaker", 1));
        play.LeaveAndComeBack();
        play.Run(3);
        // One empty plate is not refilled while the other two are full, even after a return and
        // three seconds.
        Assert.Equal([0, 1, 1], Served());

        play.Drag("CocoaDonut", onto: play.FloorBy("DonutMaker", 2));
        // It has just looked at its plates, and does so again in two seconds.
        play.RunUntil(() => AdvancedTime.Instance.GetFixedFrame() % 100 < 5);
        // Empties the last plate just after a look, which leaves nearly the whole wait ahead.
        // Frame 203, for example, gives 203 % 100 = 3 and passes the test above, while 250 gives
        // 50 and does not.
        play.Drag("MintDonut", onto: play.FloorBy("DonutMaker", -1));
        play.RunUntil(() => Maker().m_Time > 0);
        play.Interrupt();
        // No time is run after the interruption, so the donuts must be there at once.
        Assert.Equal([1, 1, 1], Served());
        play.LeaveAndComeBack();
        Assert.Equal([1, 1, 1], Served());
        // One is the donut set on the floor at the start, the other the fresh one on its plate.
        Assert.Equal(2, play.Count("PinkDonut"));
    }
}
