/*
 * Plays the toys of the farmyard as a child's finger would and checks what is then seen, heard and
 * kept. A test opens its own session with FarmPlay.Start, and only the two node names at the top
 * are shared. Steps build on where the ones before left things, so their order matters.
 * GoUpAndDown, which saves on the other floor, and LeaveAndComeBack are set between them to
 * interrupt what is going on, after which the outcome is checked again.
 */
using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Playthroughs.Things.Care;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage.Farm;

public sealed class FarmyardTests
{
    private const string Rider = "Milkmaid";
    private const string Udder = "DairyCow/Udder";

    [Fact]
    public void The_udder_fills_only_what_stands_under_it()
    {
        using var play = FarmPlay.Start();
        play.Drag("MilkPail", onto: play.Lawn());
        play.Tap(Udder);
        play.Run(1.2f);
        // The pail stands on the lawn, so the tap gives its sound but adds nothing.
        Assert.Equal(0, Milk());
        Assert.Contains(VikingSounds.CowMilk, play.Sounds.Played);

        // A child puts the pail on what is to fill it.
        play.Drag("MilkPail", onto: Udder);
        play.Tap(play.Find(Udder).Middle);
        play.Run(1.5f);
        // The pail was empty until this tap, so the whole amount comes from one milking.
        Assert.InRange(Milk(), 2000, 2150);

        play.Tap(Udder);
        play.GoUpAndDown();
        // Read only after the ride, so the yield of the interrupted milking is left open and just
        // its survival over a visit is checked.
        var milked = Milk();
        play.LeaveAndComeBack();
        Assert.Equal(milked, Milk());
        Assert.Equal(Rgba.White, play.Find("MilkPail").Get<LiquidContainer>()!.GetColor());

        // Looks the pail up at each call, so the value comes from the pail now in the scene, also
        // after a return.
        int Milk() => play.Find("MilkPail").Get<LiquidContainer>()!.m_LiquidValue;
    }

    [Theory]
    [InlineData(-0.5f, 0.6f)]
    [InlineData(0, 1.8f)]
    [InlineData(0.8f, 1.8f)]
    public void The_cow_answers_on_her_legs_and_all_along_her_back(float aside, float up)
    {
        using var play = FarmPlay.Start();
        var cow = play.Find("DairyCow");
        // Several bodies can lie under one point. A hit counts when its root is the cow, so
        // touching a part below her will do.
        var touched = InputProcess.TouchableAt(cow.Position.XY + new Vec2(aside, up));
        Assert.Contains(touched, body => body.GetRoot() == cow);
    }

    [Fact]
    public void Whoever_rests_in_the_mud_hole_is_muddy_until_the_lagoon_washes_them()
    {
        using var play = FarmPlay.Start();
        play.Drag(Rider, onto: play.Find("MudHole").Position.XY + Vec2.Up);
        play.Run(2);
        Assert.InRange(play.PatchesOn(Rider, PutosSpriteType.BrownDirt), 10, 20);

        play.Drag(Rider, onto: play.Find("Lagoon").Position.XY + new Vec2(-9, 1));
        // Washing takes time, so this waits for the last patch to go instead of counting at a
        // fixed moment.
        play.RunUntil(() => play.PatchesOn(Rider, PutosSpriteType.BrownDirt) == 0);
    }

    [Fact]
    public void The_lagoon_covers_the_legs_of_a_large_animal()
    {
        using var play = FarmPlay.Start();
        // The waves' crests are at -2.6.
        foreach (var animal in (string[])["SaddleBoar", "DairyCow"])
        {
            play.Drag(animal, onto: play.Find("Lagoon").Position.XY + new Vec2(-9, 1));
            play.Run(1);
            // With crests at -2.6, this range puts the animal's position 0.5 to 1.1 below them.
            Assert.InRange(play.Find(animal).Position.Y, -3.7f, -3.1f);
        }
    }

    [Theory]
    [InlineData("SaddleRam", "Smile")]
    [InlineData("SaddleBoar", "Talk")]
    public void An_animal_trots_while_it_has_a_rider_and_laughs_with_the_face_it_has(string animal, string laugh)
    {
        using var play = FarmPlay.Start();
        play.Tap(animal);
        // The laugh plays on the mouth's own player, while the trot checked below plays on the
        // animal itself.
        Assert.True(play.Find($"{animal}/Mouth").Get<ClipPlayer>()!.IsPlaying(laugh));

        // Let go right on it, as a child aims.
        play.Drag(Rider, onto: play.Find(animal).Middle + Vec2.Down * 0.4f);
        play.Run(0.6f);
        Assert.True(Trots());
        play.GoUpAndDown();
        Assert.True(Trots());
        play.LeaveAndComeBack();
        play.Run(0.6f);
        Assert.True(Trots() && play.Find(Rider).IsInside(animal));

        play.Drag(Rider, onto: play.Lawn());
        // No time is run here: the trot has to be over as soon as the rider has been dragged off.
        Assert.False(Trots());

        bool Trots() => play.Find(animal).Get<ClipPlayer>()!.IsPlaying(AnimalCentralDecisionType.Ride);
    }

    [Fact]
    public void The_car_flies_with_a_rider_falls_without_and_hangs_on_its_rope_either_way()
    {
        using var play = FarmPlay.Start();
        play.Drag(Rider, onto: "FlyingCar/Spot");
        play.LeaveAndComeBack();
        Assert.True(play.Find(Rider).IsInside("FlyingCar"));
        AssertParked();

        // The yard line is at -3.6, so the car is let go at about -0.6. With its rider it has to
        // be above -2 still after the change of floor.
        play.Carry("FlyingCar", to: play.InYard("DuckCoop") + Vec2.Up * 3);
        play.Lift();
        play.GoUpAndDown();
        Assert.True(play.Find("FlyingCar").Position.Y > -2 && play.Find("FlyingCar/HoleBlock").IsActive);
        // Away from its place the car is off the rope, whose end then belongs at its rest.
        Assert.True(play.Find("RopeEnd").DistanceTo(play.Find("RopeRest")) < 0.01f);

        play.Drag("FlyingCar", onto: "CarPlace/Reach");
        AssertParked();
        Assert.False(play.Find("FlyingCar").Get<FlipObjectDragger>()!.GetFlip());
        play.Drag(Rider, onto: play.Lawn());
        AssertParked();

        // The same spot as before, but the rider was left on the lawn, so this time the car comes
        // down.
        play.Drag("FlyingCar", onto: play.InYard("DuckCoop") + Vec2.Up * 3);
        Assert.Equal(PlacementStates.IdleGround, play.Find("FlyingCar").State);

        // Runs 0.7 seconds before looking, which gives the rope end time to come within 0.05 of
        // the hook. It holds with a rider and without.
        void AssertParked()
        {
            play.Run(0.7f);
            Assert.True(play.Find("FlyingCar").IsInside("CarPlace") && play.Find("FlyingCar/Hook").IsActive);
            Assert.True(play.Find("RopeEnd").DistanceTo(play.Find("FlyingCar/Hook")) < 0.05f);
        }
    }

    [Fact]
    public void Brownies_trail_their_porridge_stay_where_they_are_caught_and_go_into_the_tray()
    {
        using var play = FarmPlay.Start();
        play.Drag("PorridgeBowl", onto: play.Lawn() + Vec2.Right * 2);
        var gap = Gap();
        play.Run(1);
        // Compares with the gap at the start, so the distance the bowl was dragged does not
        // matter: a gap of 4 would have to be between 1.8 and 1.96 after a second.
        Assert.InRange(Gap() / gap, 0.45f, 0.49f);
        play.LeaveAndComeBack();
        Assert.True(Gap() < 0.01f);
        Assert.Equal(1, play.Count("HungryBrownie"));

        var flitting = play.Find("FlittingBrownie");
        var round = play.Find("RoofBrownie/Round");
        play.Press(flitting);
        play.Run(2);
        // While the finger is down the brownie keeps to the point where it was caught, clear of
        // the moving point of its round.
        Assert.True(flitting.DistanceTo(play.Find("RoofBrownie/Caught")) < 0.001f && flitting.DistanceTo(round) > 0.2f);
        play.FingerUp();
        play.Run(2.2f);
        // Its way back is timed from both sides: not yet there after 2.2 seconds, but there after
        // 2.6.
        Assert.True(flitting.DistanceTo(round) > 0.001f);
        play.Run(0.4f);
        Assert.True(flitting.DistanceTo(round) < 0.001f);

        play.PutInTray("PocketBrownie");
        play.Drag("PocketBrownie", onto: play.Lawn());
        Assert.Equal(PlacementStates.IdleGround, play.Find("PocketBrownie").State);

        play.Find("PorridgeBowl").Destroy();
        // The brownie is not removed by the test. It has to go by itself within two steps of
        // losing its bowl.
        play.Step(2);
        Assert.Equal(0, play.Count("HungryBrownie"));

        float Gap() => play.Find("HungryBrownie").DistanceTo(play.Find("PorridgeBowl/Beside"));
    }

    [Fact]
    public void The_fuse_starts_afresh_at_every_rest_and_no_lit_ball_is_saved()
    {
        using var play = FarmPlay.Start();
        // Worked out once, before the crate is moved, because InYard reads the crate's position.
        // Both drags therefore end at the same place, at a height of -4.2.
        var ground = play.InYard("FizzBallCrate") + Vec2.Left * 1.6f + Vec2.Down * 0.6f;
        play.Drag("FizzBallCrate", onto: ground);
        play.Run(3);
        play.Grab("FizzBall");
        play.Run(2.5f);
        // Held in the hand, the ball neither sparks nor ticks, though it had already lain for 3
        // seconds.
        Assert.False(play.Find("FizzBall/Spark").IsActive || play.Sounds.IsAudible(RovidavSounds.TimeBomb));
        play.Drop();
        play.Run(4.3f);
        // The fuse runs between 4.3 and 5.3 seconds. Had the first 3 seconds of rest been counted
        // in, the ball would be gone by now.
        Assert.Equal(1, play.Count("FizzBall"));
        play.Run(1);
        Assert.Equal(0, play.Count("FizzBall"));
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor3.CannonFire));

        play.Drag("FizzBallCrate", onto: ground);
        play.LeaveAndComeBack();
        Assert.Equal(0, play.Count("FizzBall"));
    }
}
