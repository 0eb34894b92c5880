/*
 * Follows hens, goose, duck and their young through the yard, together with the seeds they eat.
 * Most sessions open on the real farm, while two build a bare practice floor to show what changes
 * without a coop or a walking area. A mother is moved, and the state, place and size of her chicks
 * are then read, often with a ride or a visit in between. The bare state names, such as MasterIdle
 * and TakeSeed, come from the static import of the chick's model.
 */
using Marrowvale.Content.Islands.SkySailorVillage;
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Game.Islands.BunnyGarden.VikingsChickenChildBehviourModel;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage.Farm;

public sealed class PoultryTests
{
    [Fact]
    public void Chicks_follow_their_own_hen_hide_while_she_is_away_and_come_back_in_the_same_bows()
    {
        using var play = FarmPlay.Start();
        var bows = Bows(play);
        play.Carry("YardHen", to: play.InYard("DuckCoop") + Vec2.Up * 2);
        play.Run(0.3f);
        // The hen is still in the hand here. Only her own chicks react, and the goslings, whose
        // mother has not been moved, stay idle.
        AllIn(play, "Peeper", MasterDrag);
        AllIn(play, "Gosling", MasterIdle);
        play.Drop();
        play.GoUpAndDown();
        play.Run(5);
        Assert.All(play.FindAll("Peeper"), chick => Assert.InRange(chick.DistanceTo(play.Find("YardHen")), 0, 2.1f));

        play.Drag("YardHen", onto: play.Lawn());
        // The lawn lies outside the yard, so the chicks go to the hen's door and hide there, which
        // takes a while.
        play.RunUntil(() => play.FindAll("Peeper").TrueForAll(IsHidden), 15);
        play.LeaveAndComeBack();
        play.Run(0.5f);
        Assert.All(
            play.FindAll("Peeper"),
            chick => Assert.True(IsHidden(chick) && chick.DistanceTo(play.Find("HenDoor")) < 0.1f)
        );

        play.Drag("YardHen", onto: play.InYard("GooseCoop"));
        play.Run(0.5f);
        AllIn(play, "Peeper", MasterIdle);
        // Hiding shrinks a chick to nothing, so coming back has to restore its full size as well
        // as its state.
        Assert.All(play.FindAll("Peeper"), chick => Assert.Equal(Vec3.One, chick.LocalScale));
        Assert.Equal(bows, Bows(play));
    }

    [Fact]
    public void Goslings_and_ducklings_walk_into_their_own_coops_and_out_again()
    {
        using var play = FarmPlay.Start();
        play.PutInTray("YardGoose");
        play.RunUntil(() => play.FindAll("Gosling").TrueForAll(chick => chick.State == AnimalStates.HomeIdle), 10);
        Assert.All(play.FindAll("Gosling"), chick => Assert.True(chick.IsInside("GooseCoop")));

        play.Drag("YardDuck", onto: play.InYard("DuckCoop") + new Vec2(3.2f, 1));
        // The visit ends right after the drop, with no time run for the walk, and the ducklings
        // must still be found at home.
        play.LeaveAndComeBack();
        AllIn(play, "Dabbler", AnimalStates.HomeIdle);
        Assert.All(play.FindAll("Dabbler"), chick => Assert.True(chick.IsInside("DuckCoop")));

        play.Carry("YardDuck", to: play.InYard("DuckCoop") + Vec2.Up);
        // Waits for the moment when one duckling is on its way out, so that the save falls into
        // the middle of it.
        play.RunUntil(() => play.FindAll("Dabbler").Exists(chick => chick.State == AnimalStates.HomeOut), 2);
        play.SaveNow();
        play.Lift();
        play.GoUpAndDown();
        play.Run(1);
        AllIn(play, "Dabbler", MasterIdle);
        Assert.DoesNotContain(play.FindAll("Dabbler"), chick => chick.IsInside("DuckCoop"));
        // The goose is still in the tray, so calling out the ducklings must not bring the goslings
        // with them.
        AllIn(play, "Gosling", AnimalStates.HomeIdle);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_chick_slips_from_the_finger_at_the_edge_of_the_yard_and_over_the_tray(bool toTray)
    {
        using var play = FarmPlay.Start();
        play.Run(2);
        if (toTray)
        {
            play.OpenTray();
        }

        // Takes a gosling that a finger can really reach, as one may be covered by something else.
        var held = play.FindAll("Gosling").Find(chick => play.CanTouch(chick))!;
        play.Press(held);
        Assert.Equal(held, play.HeldBy());
        play.FingerMove(play.FingerPosition().WithY(toTray ? 20 : 1050), seconds: 0.6f);
        // The finger is still down here: the chick has to slip away by itself, before FingerUp.
        Assert.Null(play.HeldBy());
        play.FingerUp();
        play.Run(2);

        Assert.Equal(MasterIdle, held.State);
        // Neither the tray nor the finger may keep a claim on the chick after it has slipped.
        Assert.Equal((false, false), (held.Get<ObjectToGUIBase>()!.IsInGui(), held.Get<DynamicObject>()!.IsPressed()));
        Assert.Equal(Vec3.One, held.LocalScale);
        play.LeaveAndComeBack();
        Assert.Equal(2, play.Count("Gosling"));
    }

    [Fact]
    public void A_bag_bursts_into_five_seeds_which_the_chicks_peck_up()
    {
        using var play = FarmPlay.Start();
        play.Carry("GrainSack", to: play.InYard("GooseCoop") + Vec2.Up * 2);
        play.Lift();
        play.RunUntil(() => play.Count("Seed") > 0, 2);
        play.Run(1.2f);
        Assert.Equal((0, 5), (play.Count("GrainBag"), play.Count("Seed")));
        // Counts chicks of all kinds on the stage: with five seeds, five of them must be after
        // one.
        Assert.Equal(
            5,
            Stage.FindAll<VikingsChickenChildBehviourModel>().Count(chick => chick.GetCurModelType() == TakeSeed)
        );

        play.RunUntil(() => play.Count("Seed") == 0, 8);
        play.Run(2);
        AllIn(play, "Peeper", MasterIdle);
    }

    [Fact]
    public void A_bag_saved_in_its_fall_bursts_once_and_seeds_outside_the_yard_wither()
    {
        using var play = FarmPlay.Start();
        play.Carry("GrainSack", to: play.Lawn() + Vec2.Up * 3);
        play.Lift();
        play.SaveNow();
        play.LeaveAndComeBack();
        // A bag that burst both before the save and after it would leave ten seeds, not five.
        Assert.Equal((0, 5), (play.Count("GrainBag"), play.Count("Seed")));
        Assert.All(play.FindAll("Seed"), seed => Assert.InRange(seed.Position.X - play.Lawn().X, -1.5f, 1.5f));

        // The seeds are whole after 28 seconds and gone after 34 more, so they wither somewhere
        // between 28 and 62 seconds.
        Pass(play, seconds: 28);
        Assert.Equal(5, play.Count("Seed"));
        Pass(play, seconds: 34);
        Assert.Equal(0, play.Count("Seed"));
    }

    [Fact]
    public void With_a_food_hub_each_chick_takes_a_seed_of_its_own_and_a_save_ends_the_run()
    {
        // Sets up feeding and a walking area by hand with two goslings and no coop, so their
        // resting state is IdleGround and not one of the yard's states.
        using var play = Playtest.OnPractice(floor =>
        {
            floor.FeedsAnimals();
            floor.Island.AddWalkingArea(floor);
            floor.Put(Poultry.Gosling, at: floor.Mark(3, -3.5f));
            floor.Put(Poultry.Gosling, at: floor.Mark(4, -3.5f));
        });

        // Without a coop they have no home to go to.
        play.Run(0.5f);
        AllIn(play, "Gosling", PlacementStates.IdleGround);
        play.Put(FarmToys.Seed, new Vec2(8, -3.5f));
        play.Run(0.6f);
        // Both goslings are near, yet just one may go for the single seed.
        Assert.Single(play.FindAll("Gosling"), chick => chick.State == TakeSeed);
        play.RunUntil(
            () =>
                play.Count("Seed") == 0
                && play.FindAll("Gosling").TrueForAll(chick => chick.State == PlacementStates.IdleGround),
            10
        );

        play.Put(FarmToys.Seed, new Vec2(15, -3.5f));
        play.Run(0.6f);
        // The visit ends 0.6 seconds after the seed was laid. On return the seed is gone and
        // neither gosling is still running for it.
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Count("Seed"));
        AllIn(play, "Gosling", PlacementStates.IdleGround);
    }

    [Fact]
    public void Where_there_is_no_walking_area_hen_and_chick_are_ordinary_animals()
    {
        using var play = Playtest.OnPractice();
        var hen = play.Put(Poultry.YardHen, new Vec2(4, -3.5f));
        var chick = play.Put(Poultry.Peeper, new Vec2(8, -3.5f));
        play.Drag(hen, onto: new Vec2(6, -3));
        play.Drag(chick, onto: new Vec2(12, -3));
        play.Run(1);

        // The practice floor is given no walking area here, which is the condition the rest of the
        // test stands on.
        Assert.True(GroundPath.Instance == null);
        Assert.Equal(PlacementStates.IdleGround, chick.State);
        // The chick stays within 1 of where it was let go, at 12, and does not run back to the hen
        // at 6.
        Assert.InRange(chick.Position.X, 11, 13);
    }

    /// <summary>
    /// A hidden chick stays in the scene at scale zero, so FindAll still returns it.
    /// </summary>
    private static bool IsHidden(Node chick) => chick.LocalScale == Vec3.Zero;

    /// <summary>
    /// Sorted by name, so that two readings can be compared item by item whatever order FindAll
    /// gives.
    /// </summary>
    private static Rgba[] Bows(Playtest play) =>
        [
            .. play.FindAll("Peeper")
                .OrderBy(chick => chick.Name, StringComparer.Ordinal)
                .Select(chick => chick.Get<ColorSpriteOnStart>()!.m_SpriteToColor.Tint),
        ];

    /// <summary>
    /// The different states found must come to exactly this one. It also fails when no such chick
    /// exists, since the list is then empty.
    /// </summary>
    private static void AllIn(Playtest play, string chicks, string state) =>
        Assert.Equal([state], play.FindAll(chicks).Select(chick => chick.State).Distinct());

    /// <summary>
    /// Lets long times pass in quarter-second steps: 28 seconds are 112 steps.
    /// </summary>
    private static void Pass(Playtest play, int seconds)
    {
        for (var step = 0; step < seconds * 4; step++)
        {
            play.StepBy(0.25f);
        }
    }
}
