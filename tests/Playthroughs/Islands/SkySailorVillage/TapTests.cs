/*
 * Touches props, seats, nests and a hose in the village and checks that each reacts as it looks.
 * Each test opens its own playtest, acts through the finger, then reads the result from the nodes:
 * sound and shiver for props, containment for seats and nests, height for the hose. Props, seats
 * and nests come from data rows, so covering another one means adding its name for the right
 * floor.
 */
namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

/// <summary>Whatever stands out by its outline answers a tap, and a picture of a seat is one.</summary>
public sealed class TapTests
{
    [Theory]
    [InlineData(
        0,
        "HenHouse GooseCoop DuckCoop CarPlace LiftRoom BeachFire DuneBed FishingRod Dinghy Board FoodCan Keeper WaterDragon Chains Cage TreeSwing Rowboat"
    )]
    [InlineData(1, "ShipBoard Stocks ShipWelder SoapTank RinseTank DragonHouse WindSpot HatcheryBed FittingStand")]
    public void Props_answer_with_a_sound_and_a_move(int floor, string names)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor);
        foreach (var name in names.Split(' '))
        {
            var prop = play.Find(name);
            // Cleared for each prop, otherwise a sound played by an earlier one could satisfy the
            // check.
            play.Sounds.Played.Clear();
            play.Tap(prop);
            Assert.Contains(SoundOf(prop).m_SoundEnum, play.Sounds.Played);
            Assert.True(prop.Get<ShiverOnTouch>()!.Shiver.IsAnyPlaying, name);
            play.Run(1.5f);
        }

        // An array holding exactly one sound takes precedence; with a null, empty or longer array
        // the single m_Sound is expected instead.
        static SoundType SoundOf(Node prop) =>
            prop.Get<AudioOnDown>() is { m_RandomSoundFromArray: [var sound] } touch
                ? sound
                : prop.Get<AudioOnDown>()!.m_Sound;
    }

    [Theory]
    [InlineData(0, "Dinghy/Bench", "Deckhand")]
    [InlineData(1, "HatcheryBed/Edge", "Boy")]
    [InlineData(1, "GreatNest/LeftRim", "EggKeeper")]
    [InlineData(1, "ShipWhale/Aft", "Boy")]
    public void People_can_sit_where_there_seems_to_be_a_seat(int floor, string seat, string person)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor);
        play.Drag(person, onto: $"{seat}/Spot");
        play.LeaveAndComeBack();
        Assert.True(play.Find(person).IsWithin(play.Find(seat)));
        Assert.True(play.CanTouch(person));
    }

    [Theory]
    [InlineData("GreatNest", "DragonCradle")]
    [InlineData("HatcheryBed", "HatcheryBed")]
    public void Whoever_is_let_go_on_a_dragon_in_its_nest_rides_it(string nest, string holder)
    {
        using var play = Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);
        var middle = play.Find(nest).Position.XY;
        play.Drag("ColorDragon", onto: middle + new Vec2(0, 1.8f));
        Assert.True(play.Find("ColorDragon").IsInside(holder));
        // The dragon has to be in the nest already, because the boy is let go close to where it
        // was put and must end up inside it, not just in the nest.
        play.Drag("Boy", onto: middle + new Vec2(0.4f, 1.6f));
        Assert.True(play.Find("Boy").IsInside("ColorDragon"));
    }

    [Fact]
    public void A_hose_sags_however_far_its_gun_is_carried()
    {
        using var play = Shipyard.Arrive();
        play.Carry("SoapGun", play.Find("SoapGun").Position.XY + new Vec2(-5, 2));
        play.Run(1);
        var ends = HeightOf(0) + play.Find("SoapGun").Position.Y;
        var middle = HeightOf(5);
        // Half the sum of the end heights is where a straight hose would have its middle. With
        // ends at 2 and 4 that is 3, so atom 5 must hang below 2.5.
        Assert.True(middle < ends / 2 - 0.5f);

        float HeightOf(int atom) => play.Find("ShipWasher/Soap")[$"Hose/Atom{atom}"].Position.Y;
    }
}
