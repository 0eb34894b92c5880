/*
 * Plays with hand-held toys on a practice floor: a gun must work while someone holds it, be it the
 * player's finger or a girl who keeps it across leaving and coming back, and the magic hand must
 * lose its trail once the drag ends.
 */
namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Puzzles;

public class MagicToyTests
{
    [Theory]
    [InlineData("ButterflyBlaster")]
    [InlineData("StarBlaster")]
    public void A_gun_works_while_anybody_holds_it(string gun)
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(gun, at: floor.Mark(6, -3.5f));
            floor.Put(People.Girl, at: floor.Mark(10, -3.5f));
        });
        Assert.False(Works());
        play.Grab(gun);
        Assert.True(Works());
        play.SaveNow();
        play.Lift();
        play.RunUntil(() => !Works(), 1);

        play.Drag(gun, onto: play.Find("Girl").GetBelow<CharacterTriggerHand>()!.Node.Position.XY);
        play.LeaveAndComeBack();
        play.LeaveFloorAndReturn();
        play.Run(1.5f);
        Assert.True(play.Find(gun).IsInside("Girl") && Works());

        // A gun with a RandomZigZagReturnHub below it is judged by that hub; only without one does
        // the null fall through to the emitter at its muzzle.
        bool Works() =>
            play.Find(gun).GetBelow<RandomZigZagReturnHub>()?.IsEnabled()
            ?? play.Find($"{gun}/Muzzle").Get<ParticleEmitter>()!.Emitting;
    }

    [Fact]
    public void The_magic_hand_leaves_a_trail_that_ends_with_the_drag()
    {
        using var play = Playtest.OnPractice(floor => floor.Put("MagicHand", at: floor.Mark(6, -3.5f)));
        play.Carry("MagicHand", new Vec2(10, 1));
        var trail = play.Find("MagicTrail(Clone)").Get<ParticleEmitter>()!;
        Assert.InRange(Vec2.Distance(trail.Node.Position.XY, play.Find("MagicHand/Finger").Position.XY), 0, 0.2f);
        play.SaveNow();
        play.Run(0.2f);
        Assert.False(trail.Emitting);
        play.Lift();
        // The local is not reassigned, so this can turn true only because the engine's equality
        // counts a removed emitter as null.
        play.RunUntil(() => trail == null, 20);
    }
}
