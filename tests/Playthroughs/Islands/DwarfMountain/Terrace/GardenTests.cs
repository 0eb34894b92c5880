/*
 * Plays through the terrace garden: mower and rake, watering cans, plant houses, pump and magic
 * pot. A tool stays in the hand from Carry or Grab until Drop or Lift, so the MoveTo calls between
 * them act on that same tool. FlowerIn and Level tell how far a plant or tank has come, and waits
 * often run until such a condition holds instead of for a fixed time.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace.TerracePlay;

namespace Marrowvale.Playthroughs.Islands.DwarfMountain.Terrace;

public class GardenTests
{
    /// <summary>
    /// The order matters: the watering test goes through the houses in it and expects one more
    /// flower after each.
    /// </summary>
    private static readonly string[] Houses = ["RedHouse", "GoldHouse", "BlueHouse"];

    [Fact]
    public void Mower_and_rake_throw_grass_only_on_free_lawn()
    {
        using var play = Start();
        play.Carry("LadybirdMower", to: play.Before("Lawn", -1.8f, 0.8f), by: "Blade");
        play.Run(0.5f);
        Assert.True(play.Emits("LadybirdMower/Cuttings") && play.Sounds.IsAudible(MountainSounds.Floor2.LawnMover));

        // The mower, still held, is moved onto the rake: it must stop throwing grass and change to
        // the slow sound.
        play.MoveTo("LawnRake/Blade", by: "Blade");
        play.Run(0.6f);
        Assert.False(play.Emits("LadybirdMower/Cuttings") || play.Sounds.IsAudible(MountainSounds.Floor2.LawnMover));
        Assert.True(play.Sounds.IsAudible(MountainSounds.Floor2.LawnMoverSlow));

        play.MoveTo(play.Before("Lawn", -2.6f, 0.8f), by: "Blade");
        // Saving while the mower is at work must not leave its grass or sound running after it is
        // let go.
        play.SaveNow();
        play.Lift();
        play.Run(1);
        Assert.False(
            play.Emits("LadybirdMower/Cuttings") || play.Sounds.IsAudible(MountainSounds.Floor2.LawnMoverSlow)
        );

        play.Grab("LawnRake");
        play.Run(0.5f);
        play.MoveTo(play.Before("Lawn", 2, 0.8f), by: "Blade");
        // The rake throws grass only while it moves, so particles still alive are looked for right
        // after the move; 0.3 s at rest must end the flow.
        Assert.NotEmpty(play.Find("LawnRake/Cuttings").Get<ParticleEmitter>()!.Live.ToArray());
        play.Run(0.3f);
        Assert.False(play.Emits("LawnRake/Cuttings"));
    }

    [Fact]
    public void Plant_houses_grow_different_flowers_and_need_water_again_once_picked()
    {
        using var play = Start();
        play.Grab("DewCan");
        foreach (var (before, house) in Houses.Index())
        {
            play.MoveTo(play.Before(house, 0, 4.4f), by: "Spout");
            play.RunUntil(() => FlowerIn(play, house) != null);
            // Index counts from 0, so after GoldHouse, at 1, there must be 2 flowers. Earlier
            // flowers have to stay while the can moves on.
            Assert.Equal(before + 1, Houses.Count(it => FlowerIn(play, it) != null));
        }
        play.Run(0.3f);
        play.MoveTo(play.Before("Lawn", 1));
        play.Drop();
        play.LeaveAndComeBack();

        // The can is still full after three houses, so watering does not use it up.
        Assert.Equal(100, play.Find("DewCan").Level());
        // The names are cut down by TruncateId first, since ids would make even flowers of one
        // kind look different.
        Assert.Equal(
            3,
            Houses.Select(house => RegistratorNamesAndIds.TruncateId(FlowerIn(play, house)!.Name)).Distinct().Count()
        );
        Assert.False(play.Find("RedHouse/Sprout").IsActive);

        play.Drag(FlowerIn(play, "RedHouse")!.Node, onto: play.Before("Lawn", -2));
        // Picking the flower brings back the sprout, the sign that the house can be watered again.
        Assert.True(play.Find("RedHouse/Sprout").IsActive);

        // A watering that stops short counts for nothing.
        play.Carry("TinCan", to: play.Before("RedHouse", -0.2f, 4.4f));
        play.RunUntil(() => play.Find("RedHouse").Level() > 30);
        play.Drop();
        Assert.Equal(0, play.Find("RedHouse").Level());
        Assert.False(play.Emits("TinCan/Spray"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("floor")]
    [InlineData("leave")]
    public void The_twin_can_waters_two_houses_from_one_tank_and_the_pump_refills_it(string how)
    {
        using var play = Start();
        play.Drag("TinCan", onto: play.Before("Pump"));
        play.Carry("TwinCan", to: play.Before("RedHouse", 1.1f, 4.2f), by: "Tilt");
        // One can held beside RedHouse has to raise flowers in both houses.
        play.RunUntil(() => FlowerIn(play, "RedHouse") != null && FlowerIn(play, "GoldHouse") != null);
        play.MoveTo("Pump/Reach");
        play.Drop();
        var level = play.Find("TwinCan").Level();
        Assert.InRange(level, 20, 50);
        // Both halves must show the same level, as they draw on one tank.
        Assert.Equal(level, play.Find("TwinCan/Twin").Level());

        play.Tap("Pump");
        play.Run(1);
        // The second tap falls while the pump is running and must not start it again, which is why
        // its sound may occur just once.
        play.Tap("Pump");
        play.Interrupt(how);
        play.Run(3);
        Assert.Single(play.Sounds.Played, MountainSounds.Floor2.WaterPump);
        // Undisturbed, the can must be filled to exactly 100. After an interruption a gain of 5 is
        // enough: from 30, any level from 35 up passes.
        Assert.InRange(play.Find("TwinCan").Level(), how == "" ? 100 : level + 5, 100);
        Assert.False(play.Find("Pump/Stream").IsActive || play.Sounds.IsAudible(CastleSounds.WaterLoop));
    }

    [Fact]
    public void Only_magic_water_wakes_a_pot_which_bursts_when_its_flower_is_picked()
    {
        using var play = Start();
        var can = play.Find("StarCan");
        var pot = play.Find("MagicFlowerPot");
        // Without this component the can pours plain water, which must leave the pot at 0. It is
        // added again below while the can is still held over the pot.
        can.Get<WaterCan_Magical>()!.DestroyNow();
        play.Carry(can, to: pot["Near"], by: "Shower");
        play.Run(1);
        Assert.Equal(0, pot.Level());

        can.Add<WaterCan_Magical>();
        play.RunUntil(() => FlowerIn(play, "MagicFlowerPot") != null);
        play.Run(1);
        play.MoveTo(play.Before("Grill"));
        play.Drop();
        play.LeaveAndComeBack();

        var flower = FlowerIn(play, "MagicFlowerPot")!.Node;
        play.Drag(flower, onto: play.Before("Lawn"));
        // The pot goes once its flower is picked, but the flower stays and can be touched. The
        // stack then supplies a new pot, so the count returns to 1.
        Assert.Equal(0, play.Count("MagicFlowerPot"));
        Assert.True(play.CanTouch(flower));
        play.Drag("PotStack", onto: play.Before("PotStack"));
        Assert.Equal(1, play.Count("MagicFlowerPot"));
    }

    [Fact]
    public void The_star_can_sprays_in_a_hand_but_not_on_the_ground_or_in_the_tray()
    {
        using var play = Start();
        play.Drag("StarCan", onto: HandOf(play, "Bramble"));
        Assert.True(play.Find("StarCan").IsInside("Bramble") && play.Emits("StarCan/Spout"));
        play.Run(0.5f);

        // The can is released by its mount and not by a finger, so the spray has to stop without
        // any drag.
        play.Find("StarCan").Get<Mount>()!.GetTrigger()!.UnMountForcedAll();
        play.Run(1);
        Assert.False(play.Emits("StarCan/Spout"));

        play.PutInTray("StarCan");
        Assert.False(play.Emits("StarCan/Spout"));
        play.Drag("StarCan", onto: play.Before("Lawn", 2, 3));
        Assert.False(play.Emits("StarCan/Spout"));
    }

    /// <summary>
    /// Searches everything below the bed anew on each call and gives null while nothing has grown,
    /// so it can serve as a condition for RunUntil.
    /// </summary>
    private static GardenFlower? FlowerIn(Playtest play, string bed) => play.Find(bed).GetBelow<GardenFlower>();
}
