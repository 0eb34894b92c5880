using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle;

public sealed class RampartTests
{
    private static Playtest OnTheWall()
    {
        var play = Playtest.OnIsland(Worlds.Oakhollow, floor: 2);
        play.LookAt(play.Find("Cannon").Position.X);
        return play;
    }

    private static string LookOf(Node flag) =>
        Assert.Single(["Folded", "Pressed", "Waving"], (string look) => flag[look].IsActive);

    [Fact]
    public void The_cannon_fires_a_ball_and_stays_usable_whatever_interrupts_it()
    {
        using var play = OnTheWall();
        var cannon = play.Find("Cannon").Get<CannonAnimator>()!;
        play.Tap("Cannon");
        Assert.True(cannon.IsReadyToFire());
        play.JumpToFloor(1);
        play.Tap("Cannon");
        Assert.True(cannon.IsReadyToFire());
        play.Run(1.1f);
        Assert.False(cannon.IsReadyToFire());

        play.Carry("CannonBall", to: "Cannon/Reach");
        play.Run(1);
        play.Drop();
        Assert.True(cannon.IsBusy());
        play.RunUntil(() => !cannon.IsBusy());
        Assert.Single(play.Sounds.Played, CastleSounds.Floor3.CannonFire);
        Assert.Equal(0, play.Count("CannonBall"));
        Assert.False(cannon.IsReadyToFire());

        foreach (var interrupt in new[] { play.SaveNow, () => play.JumpToFloor(1), play.LeaveAndComeBack })
        {
            play.Drag("BallPile", onto: "Cannon/Reach");
            Assert.True(cannon.IsBusy());
            interrupt();
            play.Run(1.2f);
            Assert.Equal(0, play.Count("CannonBall"));
        }
        Assert.Single(play.Sounds.Played, CastleSounds.Floor3.CannonFire);
        play.Drag("BallPile", onto: "Cannon/Reach");
        Assert.True(play.Find("Cannon").Get<CannonAnimator>()!.IsBusy());
    }

    [Fact]
    public void The_catapult_throws_its_load_which_a_save_clears_and_a_floor_change_keeps()
    {
        using var play = OnTheWall();
        var catapult = play.Find("Catapult").Get<CatapultAnimator>()!;
        play.Drag("BoulderBasket", onto: "Catapult/Reach");
        play.JumpToFloor(1);
        Assert.True(play.Find("Boulder").IsInside("Catapult"));

        play.Tap("Catapult");
        play.Tap("Catapult");
        Assert.False(play.CanTouch("Boulder"));
        play.RunUntil(() => !catapult.IsBusy());
        Assert.Equal(0, play.Count("Boulder"));
        Assert.Single(play.Sounds.Played, CastleSounds.Floor3.CatapultFireOnly);

        foreach (var inMidThrow in new[] { true, false })
        {
            play.Grab("BoulderBasket");
            var load = play.HeldBy()!;
            play.MoveTo("Catapult/Reach");
            play.Drop();
            Assert.True(load.IsInside("Catapult"));
            if (inMidThrow)
            {
                play.Tap("Catapult");
            }
            play.SaveNow();
            Assert.True(load == null && !catapult.IsBusy());
        }
        play.StartAgain(killed: true);
        Assert.Equal(0, play.Count("Boulder"));
    }

    [Fact]
    public void A_flag_flies_when_planted_or_held_and_the_lookout_shoots_a_spear()
    {
        using var play = OnTheWall();
        var flag = play.Find("VioletFlag");
        Assert.Equal(("Folded", "Waving"), (LookOf(flag), LookOf(play.Find("RedFlag"))));
        play.Carry(flag, to: "FlagSockets/Spot3");
        Assert.Equal("Pressed", LookOf(flag));
        play.Drop();
        play.Drag("RedFlag", onto: "Lookout/LeftArm3 1/HandTrigger", by: "MHandTrans");
        play.LeaveAndComeBack();
        Assert.True(play.Find("RedFlag").IsInside("Lookout") && play.Find("VioletFlag").IsInside("FlagSockets"));
        Assert.Equal(("Waving", "Waving"), (LookOf(play.Find("VioletFlag")), LookOf(play.Find("RedFlag"))));

        play.Drag("RedFlag", onto: "Cannon");
        Assert.Equal("Folded", LookOf(play.Find("RedFlag")));
        play.Drag("HuntersBow", onto: "Lookout/LeftArm3 1/HandTrigger");
        play.Drag("SpearBarrel", onto: "Lookout/RightArm3 1/HandTrigger");
        var spear = play.Find("HuntersSpear");
        play.RunUntil(() => spear.State == CharacterTriggerAnimationCenter.SpearFlyState);
        play.SaveNow();
        play.StartAgain(killed: true);
        Assert.Equal(0, play.Count("HuntersSpear"));
    }
}
