/*
 * Plays through the nesting birds, their boxes and what hangs in the trees. Birds are let go, put
 * into a box or tied to one by id, and the tests follow them by state and by where their node
 * hangs. Boxes are moved between ground and tree to see when a bird may stay inside. Positions are
 * noted before anything moves, because the later checks measure how far a bird, box or fruit has
 * strayed from them.
 */
using Marrowvale.Game.Islands.BunnyGarden;
using Marrowvale.Playthroughs.Islands.BunnyGarden.Woods;

namespace Marrowvale.Playthroughs.Islands.BunnyGarden.Orchard;

public class NestingTests
{
    [Fact]
    public void Each_bird_eats_one_worm_from_under_a_stone_and_flies_back()
    {
        using var play = WoodsPlay.Start("GrubTin");
        // Noted before the bird leaves, as the place it has to fly back to.
        var home = play.Find("Robin").Position.XY;
        play.Run(10.5f);
        play.Drag(play.Nearest("GardenStone", to: "GrubTin"), play.Before("GrubTin", -4));
        Assert.Equal(2, play.Count("StoneWorm"));

        // Waits first for the Robin to eat and then for both worms to be gone, so the second worm
        // must have found an eater too.
        play.Await("Robin", NesterBirdBehaviourModel.WormEat, within: 8);
        play.RunUntil(() => play.Count("StoneWorm") == 0, 8, "the worms are eaten");
        Assert.Null(play.Find("Bluetit").Get<Snapper>()!.GetSnapperHolder());
        play.SaveUpstairs("Robin");
        // The Robin may still be on its way back here; after the reload it has five seconds to
        // come within 1.5 units of home.
        play.LeaveAndComeBack();
        play.Run(5);
        Assert.InRange(play.Find("Robin").DistanceTo(home), 0, 1.5f);
    }

    [Fact]
    public void A_bird_lands_lays_in_a_box_and_leaves_when_the_box_is_hung_up()
    {
        using var play = WoodsPlay.Start("NestingBox2");
        play.Release("Robin", play.Before("GrubTin", -1));
        play.Await("Robin", PlacementStates.IdleGround, within: 2);

        play.Drag("Robin", onto: "NestingBox2/Seat/Reach");
        play.LeaveAndComeBack();
        Assert.True(play.Find("Robin").IsInside("NestingBox2"));
        // The reload must bring back the laying bird, not just a bird that sits in the box.
        Assert.Equal(FlierSteps.LayClip, play.Find("Robin").Get<BeeAnimator>()!.GetLastAnimation());

        var tree = play.Nearest("GardenTree", to: "Hive");
        // Takes hold of the box well above its origin, at 1.55 units, and not at the seat where
        // the bird is.
        play.Press(play.Find("NestingBox2").Position.XY + Vec2.Up * 1.55f);
        play.MoveTo(tree["Crown"].Position.XY + Vec2.Left);
        play.Drop();
        Assert.True(play.Find("NestingBox2").IsWithin(tree));
        // Hanging the box in the tree turns the bird out, though the box itself is now held by the
        // tree.
        Assert.False(play.Find("Robin").IsInside("NestingBox2"));
    }

    [Fact]
    public void A_box_can_be_hung_back_where_it_hung()
    {
        using var play = WoodsPlay.Start("NestingBox1");
        var box = play.Find("NestingBox1");
        // Both the point to drop the box on and the height to compare with, so it is read while
        // the box still hangs.
        var place = play.Find("NestingBox1").Middle;
        play.Drag(box, onto: play.Before("GrubTin", -1));
        Assert.False(box.IsInside("GardenTree"));
        play.Drag(box, onto: place);
        Assert.True(box.IsInside("GardenTree"));
        Assert.Equal(place.Y, box.Middle.Y, 0.3f);
    }

    [Fact]
    public void A_bird_and_its_box_find_each_other_by_their_ids()
    {
        using var play = WoodsPlay.Start("NestingBox1");
        var bird = play.Find("Bluetit");
        var box = play.Find("NestingBox1").Get<NesterMaster>()!;
        // The link must hold from both ends, and the Robin, which belongs to no box, gets null for
        // its master.
        Assert.Same(bird.Get<NesterSlave>(), box.GetSlave());
        Assert.Null(play.Find("Robin").Get<NesterSlave>()!.GetMaster());

        // No table leads to these two states.
        var states = bird.Get<BehaviourModelBase>()!;
        states.Add(AnimalStates.Home, typeof(NesterBirdHomePlacementModel));
        states.Add(AnimalStates.HomeIdle, typeof(NesterBirdHomeIdlePlacementModel));
        play.Release(bird, play.Over("Hive", 2, 1));
        // Works only after the two Adds above, which tell the model what to build for Home and for
        // the HomeIdle that follows it.
        states.CreatePlacementModel(AnimalStates.Home);
        play.Await("Bluetit", AnimalStates.HomeIdle);
        Assert.Same(box.GetHomeInsideTransform(), bird.Parent);

        // A save puts the bird out of its box again, so that it can be touched.
        play.SaveNow();
        Assert.True(play.CanTouch(bird));
        Assert.False(bird.IsWithin(box.Node));
    }

    [Theory]
    [InlineData("TwigNest")]
    [InlineData("Pear")]
    public void What_hangs_in_a_tree_stays_there_however_often_it_is_tapped(string name)
    {
        using var play = WoodsPlay.Start("Scarecrow");
        var thing = play.Find(name);
        var place = thing.Position.XY;
        // One tap might pass by luck; after six, the thing may be no more than 0.05 units from
        // where it hung.
        for (var i = 0; i < 6; i++)
        {
            play.Tap(thing);
            play.Run(1);
        }
        Assert.InRange(thing.DistanceTo(place), 0, 0.05f);
    }
}
