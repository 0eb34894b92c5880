/*
 * Sends a dragon after a flying toy and follows the chase to its end, whether by a catch, a save
 * or the loss of the toy. Chase starts it and hands back dragon and shot, while the callbacks
 * write "slow" and "caught" into the caller's list, so that their order can be checked.
 */
using Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Pitch;

public class ShotChaseTests
{
    [Theory]
    [InlineData("CatapultEating", "Pretzel")]
    [InlineData("CatapultCatching", "WinnersCup")]
    public void A_dragon_snatches_a_shot_and_goes_back_to_its_call(string state, string toy)
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        var calls = new List<string>();
        var (dragon, shot) = Chase(play, state, toy, calls);
        // While the chase lasts, the dragon refuses any attempt to put it into PostDrag, and null
        // is the refusal.
        Assert.Null(dragon.CreatePlacementModel("PostDrag"));
        play.RunUntil(() => dragon.Node.State == "AutoFly", 4);
        play.Run(0.5f);
        Assert.Equal(["slow", "caught"], calls);
        // An eaten pretzel is destroyed and compares equal to null; a caught cup ends up within
        // the dragon.
        Assert.True(state == "CatapultEating" ? shot == null : shot.IsWithin(dragon.Node));
    }

    [Fact]
    public void A_save_or_a_vanished_shot_ends_the_chase()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 1);
        var calls = new List<string>();
        var (dragon, _) = Chase(play, "CatapultEating", "Pretzel", calls);
        // Saving breaks the chase off at once: no step is run before the check.
        play.SaveNow();
        Assert.Equal(("AutoFly", ""), (dragon.Node.State, dragon.GetLockSession()));

        SceneObjectHelper.SafeDestroyObject(Chase(play, "CatapultEating", "Pretzel", calls).Shot);
        play.Step(3);
        Assert.Equal("AutoFly", dragon.Node.State);
        // Both chases share this list, so the check covers the save and the vanished shot
        // together.
        Assert.DoesNotContain("caught", calls);
    }

    private static (BehaviourModelBase Dragon, Node Shot) Chase(
        Playtest play,
        string state,
        string toy,
        List<string> calls
    )
    {
        var dragon = play.Pickle.Get<BehaviourModelBase>()!;
        // Five units of distance keep the dragon from having the toy at the start.
        var shot = play.Put(toy, dragon.Node.Position.XY + Vec2.Right * 5);
        var chase = new ColorDragonCatchPlacementModelParams(
            shot.Get<DynamicObject>()!,
            () => calls.Add("caught"),
            () => calls.Add("slow"),
            play.Find("DragonHorn").Get<ColorDragonCallBase>()!
        );
        dragon.CreatePlacementModel(state, parameters: chase);
        return (dragon, shot);
    }
}
