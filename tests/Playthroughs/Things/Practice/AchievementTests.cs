/*
 * Checks when a celebration starts, what it follows and how it ends, using the die on the practice
 * floor. A celebration has no scene object until its delay is over, so null means not started.
 */
namespace Marrowvale.Playthroughs.Things.Practice;

public class AchievementTests
{
    [Fact]
    public void A_celebration_waits_follows_its_thing_and_stays_behind_when_its_time_is_up()
    {
        using var play = Playtest.OnPractice();
        var die = play.Find("Die");
        var follower = new Node().Add(() => new TrackPositionOfTransform { m_Transform = die }).Node;
        var marker = die.Add(() => new AchievementMarker { m_Root = die["Pips"] });
        var party = marker.StartAchievement(AchievementType.SimpleAchievement, delay: 0.5f)!;
        // Just short of the delay; the drag below takes up the rest.
        play.Run(0.4f);
        Assert.Null(party.GetSceneObject());

        play.Drag(die, onto: (17, -3));
        Assert.Equal((die["Pips"].Position, die.Position), (party.GetSceneObject()!.Position, follower.Position));
        Assert.Single(play.Sounds.Played, CastleSounds.MagicDust);

        // By now its time is up, so it stays at 17 while the die goes on to 20.
        play.Run(2);
        play.Carry(die, to: (20, 2));
        Assert.Equal(17, party.GetSceneObject()!.Position.X, 0.05f);
    }

    [Fact]
    public void Calling_one_off_stops_its_particles_or_keeps_it_from_starting()
    {
        using var play = Playtest.OnPractice();
        var marker = play.Find("Die").Add<AchievementMarker>();
        var running = marker.StartAchievement(AchievementType.MagicConvertionIntro, delay: 0)!;
        var waiting = marker.StartAchievement(AchievementType.SimpleAchievement, delay: 0.5f)!;
        running.Kill();
        waiting.Kill();
        // Long enough for the delay of 0.5 to pass, so the second one was really called off and is
        // not merely waiting.
        play.Run(1);
        Assert.All(running.GetSceneObject()!.GetAllBelow<ParticleEmitter>(), emitter => Assert.False(emitter.Emitting));
        Assert.Null(waiting.GetSceneObject());
        Assert.DoesNotContain(CastleSounds.MagicDust, play.Sounds.Played);
    }
}
