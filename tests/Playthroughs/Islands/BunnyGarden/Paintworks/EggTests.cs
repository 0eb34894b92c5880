/*
 * Plays through the eggs that move between homes: bush, hill nest, bucket and poster. An egg is
 * sent off by the manager when its time runs out, by the gate, by a drag, or by the helper Send,
 * which steers it to one chosen home. Tests then save, fill the home or call the egg off while it
 * walks. The checks ask which home holds the egg, whether it can be touched and whether homes are
 * marked as taken or empty.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Paintworks;

public sealed class EggTests
{
    private static readonly string[] Eggs = ["SuperEgg1", "SuperEgg2", "SuperEgg3", "SuperEgg4", "SuperEgg5"];

    /// <summary>
    /// Null means the egg is in no home. Inactive parents are searched too, since a home may be
    /// hidden while an egg is in it.
    /// </summary>
    private static SuperEggsHome? HomeOf(Node egg) => egg.GetAbove<SuperEggsHome>(includeInactive: true);

    /// <summary>
    /// Both ways of resting in a home count: having walked in, and having been snapped into place.
    /// </summary>
    private static bool IsResting(Node egg) => egg.State is AnimalStates.HomeIdle or PlacementStates.IdleAfterSnap;

    /// <summary>Sends an egg to one home, by letting the others seem taken for a moment.</summary>
    private static Node Send(Playtest play, string name, string to)
    {
        var egg = play.The<SuperEggBehaviourModel>(name);
        // The list is made before any home is registered, because the same homes must be freed
        // again below, when IsHomeEmpty would no longer find them.
        var others = egg.GetHomes().Where(home => home.IsHomeEmpty() && home.Node != play.Find(to)).ToList();
        others.ForEach(home => home.RegisterEgg(egg));
        // An egg without a home sets out with Home; one that has a home must first leave it, hence
        // HomeOutHome. The choice of home falls here, while just the wanted one seems empty.
        egg.CreatePlacementModel(HomeOf(egg.Node) == null ? AnimalStates.Home : SuperEggBehaviourModel.HomeOutHome);
        others.ForEach(home => home.UnregisterEgg(egg));
        return egg.Node;
    }

    [Fact]
    public void Eggs_move_house_and_none_is_lost_or_doubled_up_by_saves_on_the_way()
    {
        using var play = Painter.Start("EggBush");
        // The pause before the save grows from 0.2 to 3.0 seconds over the eight moves, so the
        // saves catch the egg at different stages of its walk.
        for (var move = 0; move < 8; move++)
        {
            var before = Eggs.ToDictionary(name => name, name => HomeOf(play.Find(name))?.Name);
            // Running the manager's time out makes it send an egg now.
            play.The<SuperEggManager>("Poster").m_Time = 0;
            play.Run(0.2f + move * 0.4f);
            // The egg on the move is the one that is leaving, is heading home, or has already
            // changed homes. Single fails if the manager sent none or two.
            var mover = Eggs.Single(name =>
                play.Find(name).State.StartsWith("HomeOut")
                || play.Find(name).State == AnimalStates.Home
                || HomeOf(play.Find(name))?.Name != before[name]
            );
            play.PopDownstairs(saving: true);
            // The save has to finish the move: the egg rests at once, in a home other than the one
            // it had.
            Assert.True(IsResting(play.Find(mover)));
            Assert.NotEqual(before[mover], HomeOf(play.Find(mover))!.Name);
        }
        play.LeaveAndComeBack();
        // Counts different homes and leaves out an egg that has none; the five eggs come to 4.
        Assert.Equal(4, Eggs.Select(play.Find).Select(HomeOf).OfType<SuperEggsHome>().Distinct().Count());
    }

    [Fact]
    public void The_bush_opens_for_an_egg_and_closes_behind_it_and_the_egg_peeks_out()
    {
        using var play = Painter.Start("EggBush");
        var bush = play.The<HiddenCharacterBush>("EggBush");
        Assert.False(play.CanTouch("SuperEgg3"));
        play.Tap("EggBush/Thicket");
        play.Run(0.6f);
        play.Drag("SuperEgg3", onto: play.Beside("EggBush", -1.5f));
        play.Tap("EggBush/LeftLeaves");
        Assert.False(bush.IsOn());

        var egg = Send(play, "SuperEgg3", to: "EggBush");
        // The bush opens by itself for the egg and must be shut again by the time the egg has
        // snapped into place.
        play.RunUntil(bush.IsOn, 5);
        play.RunUntil(() => egg.State == PlacementStates.IdleAfterSnap, 5);
        Assert.False(bush.IsOn());
        play.RunUntil(() => egg.Get<BeeAnimator>()!.GetLastAnimation() == SuperEggsAnimalSH.PeekClip, 31);
        play.RunUntil(() => play.The<BeeAnimator>("SuperEgg1").GetLastAnimation() == "ShowOnHide", 31);
    }

    [Fact]
    public void An_egg_gives_up_a_nest_that_the_child_fills_and_takes_it_once_it_is_free()
    {
        using var play = Painter.Start("EggHill");
        // Empties the nest, so that it is free when the other egg sets out for it.
        play.Drag("SuperEgg2", onto: play.Beside("EggHill", -4));
        var late = Send(play, "SuperEgg5", to: "EggHill");
        play.Drag("SuperEgg2", onto: "EggHill/Nest/Reach");
        // The nest was filled while the second egg was walking, so that egg stops where it is, on
        // the ground or in the pool.
        play.RunUntil(() => late.State is PlacementStates.IdleGround or PlacementStates.IdlePool, 2);

        play.Drag("SuperEgg2", onto: play.Beside("EggHill", -4));
        Send(play, "SuperEgg5", to: "EggHill");
        play.RunUntil(() => late.IsInside("Nest"), 15);
        Assert.True(play.CanTouch(late));
    }

    [Fact]
    public void The_gate_sends_an_egg_to_the_poster_where_it_takes_the_place_of_another()
    {
        using var play = Painter.Start("EggGate");
        play.Drag("SuperEgg5", onto: "EggGate/Reach");
        play.RunUntil(() => play.Find("SuperEgg5").IsInside("Sailing"), 8);

        // Carry and Lift are used here in place of Drag, to look at the egg 0.2 seconds after it
        // is let go, while it is still walking to the poster.
        play.Carry("SuperEgg4", to: "EggGate/Reach");
        play.Lift();
        play.Run(0.2f);
        Assert.Equal(SuperEggBehaviourModel.PosterHomeNearest, play.Find("SuperEgg4").State);
        play.PopDownstairs(saving: true);
        play.LeaveAndComeBack();
        Assert.True(play.Find("SuperEgg4").IsInside("Sailing"));
        Assert.True(play.CanTouch("SuperEgg4"));
        // The egg that had the place is sent down to the floor and not lost.
        Assert.True(play.Find("SuperEgg5").IsInside("Floor1"));
        Assert.False(play.Find("SuperEgg5").IsInside("Poster"));
    }

    [Fact]
    public void The_poster_takes_an_egg_that_is_let_go_on_it_while_its_middle_is_out_of_view()
    {
        using var play = Painter.Start("EggGate");
        // Looks 9 units to the left of the poster, which puts its middle out of view while the egg
        // can still be dropped on it.
        play.LookAt(play.Find("Poster").Position.X - 9);
        play.Drag("SuperEgg4", onto: (42, 13.5f));
        play.RunUntil(() => play.Find("SuperEgg4").IsInside("Poster"), 2);
    }

    [Fact]
    public void An_egg_that_is_called_off_the_poster_steps_can_be_picked_up_again()
    {
        using var play = Painter.Start("EggGate");
        var egg = play.The<SuperEggBehaviourModel>("SuperEgg5");
        play.Carry(egg.Node, to: "EggGate/Reach");
        play.Lift();
        // Stops at the point where the egg has reached its home but the walking model is still in
        // charge and the egg cannot be touched.
        play.RunUntil(() => egg.GetCurModel() is SuperEggPosterHomePlacementModel walk && walk.IsHomeReached(), 8);
        Assert.False(play.CanTouch(egg.Node));

        // The manager calls it anew, and another egg is put on the poster first.
        egg.CreatePlacementModel(SuperEggBehaviourModel.PosterHome);
        egg.GoHomeOrStop();
        // Calling the walk off must leave no entry in any of the egg's bodies, or it could not be
        // picked up again.
        Assert.All(egg.GetAllBelow<PhysicsBody>(), body => Assert.Empty(body.GetHash()));
    }

    [Fact]
    public void An_egg_put_into_a_bucket_lives_there_and_can_be_taken_out()
    {
        using var play = Painter.Start("EggBucket");
        play.Drag("SuperEgg5", onto: "EggBucket/Door/Reach");
        play.LeaveAndComeBack();
        // The home is compared by its full name, whereas Find also takes the part before the sign.
        Assert.Equal("EggBucket%101", HomeOf(play.Find("SuperEgg5"))?.Name);
        Assert.False(play.The<SuperEggsHome>("EggBucket").IsHomeEmpty());

        play.Drag("SuperEgg5", onto: play.Beside("EggBucket", 2));
        Assert.True(play.The<SuperEggsHome>("EggBucket").IsHomeEmpty());
    }

    [Fact]
    public void An_egg_on_an_island_without_homes_stays_where_it_is()
    {
        using var play = Playtest.OnPractice();
        var egg = play.Put("SuperEgg1", new Vec2(8, -3.5f));
        // With no home to go to, no model is made and the result is null. The egg can still be put
        // in the tray and is there after the reload.
        Assert.Null(egg.Get<BehaviourModelBase>()!.CreatePlacementModel(AnimalStates.Home));
        play.PutInTray(egg);
        play.LeaveAndComeBack();
        Assert.True(play.The<SuperEgg>("SuperEgg1").IsInGui());
    }
}
