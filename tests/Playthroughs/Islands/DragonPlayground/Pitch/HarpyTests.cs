/*
 * Checks when the harpy flies, lies down, carries things and is drawn in front of her seat. Her
 * state name tells flying from standing, and Plays confirms it from the clips that run on her body
 * and legs. Lift raises her by the face and lets go, so what follows shows whether she stays up.
 * Two tests use the island and two build a small practice floor with only what they need.
 */
namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Pitch;

public class HarpyTests
{
    [Fact]
    public void She_flies_with_a_rider_and_comes_down_without_one_or_as_a_statue()
    {
        using var play = Playtest.OnIsland(Worlds.DragonPlayground, floor: 0);
        // Without a rider she is let go in the air and is back on the ground by the next line.
        Lift(play);
        Assert.Equal("IdleGroundIdle", play.Find("Harpy").State);

        play.Drag("Striker", onto: "Harpy/Spot");
        Lift(play);
        // Taken after she is let go, so it is the height she keeps by herself; the floor change
        // and reload must both preserve it.
        var height = play.Find("Harpy").Position.Y;
        play.GoUpAndBack();
        play.LeaveAndComeBack();
        play.Run(0.5f);
        Assert.Equal("IdleGroundFly", play.Find("Harpy").State);
        Assert.Equal(height, play.Find("Harpy").Position.Y, 0.01f);
        Assert.True(Plays(play, "Fly"));

        // Being stoned outweighs the rider, who is still on her. Once it is undone she takes off
        // again without a new rider.
        play.Find("Harpy").Get<CharacterBase>()!.Decide<StonedDecisionType>(true);
        play.RunUntil(() => play.Find("Harpy").State == "IdleGroundIdle", 2);
        Assert.True(Plays(play, "IdleStatic"));
        play.Find("Harpy").Get<CharacterBase>()!.Decide<StonedDecisionType>(false);
        play.RunUntil(() => play.Find("Harpy").State == "IdleGroundFly", 2);

        play.Drag("Striker", onto: play.Find("Harpy").Position.XY + Vec2.Left * 3);
        play.RunUntil(() => play.Find("Harpy").State == "IdleGroundIdle", 2);
    }

    [Fact]
    public void She_broods_on_a_bed_and_stays_there_under_a_rider()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Seats.Bed, at: floor.Mark(8, -3.5f));
            floor.Put("Harpy", at: floor.Mark(12, -3.5f));
            floor.Put("Striker", at: floor.Mark(4, -3.5f));
        });
        play.Drag("Harpy", onto: "Bed/Spot");
        play.Run(0.5f);
        Assert.True(Plays(play, "Lay"));
        play.Drag("Striker", onto: "Harpy/Spot");
        Assert.True(play.Find("Striker").IsInside("Harpy"));
        // On the bed a rider doesn't start IdleGroundFly; she keeps the state that snapping to the
        // seat gave her.
        Assert.Equal("IdleAfterSnap", play.Find("Harpy").State);
    }

    [Fact]
    public void Bells_round_her_ankle_stay_in_sight()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Trinkets.AnkleBells, at: floor.Mark(4, -3.5f));
            floor.Put("Harpy", at: floor.Mark(8, -3.5f));
        });
        play.Drag("AnkleBells", onto: play.Find("Harpy").Position.XY + Vec2.Up);
        play.LeaveAndComeBack();
        Assert.True(play.Find("AnkleBells").IsInside("Harpy"));
        // Being inside her isn't enough: the bells must also remain within reach of a touch after
        // the reload.
        Assert.True(play.CanTouch("AnkleBells"));
    }

    /// <summary>
    /// Takes her 2.5 units above her position and drags straight up or down to height 2 in the
    /// world, keeping X. Pressing needs the face in view, hence the scroll first.
    /// </summary>
    private static void Lift(Playtest play)
    {
        var face = play.Find("Harpy").Position.XY + Vec2.Up * 2.5f;
        play.ScrollTo(face);
        play.Press(face);
        play.MoveTo(face.WithY(2));
        play.Drop();
    }

    /// <summary>
    /// Body and legs have separate animators, so a clip counts only when both play it.
    /// </summary>
    private static bool Plays(Playtest play, string clip) =>
        play.Find("Harpy").Get<BodyAnimator>()!.m_Animation.IsPlaying(clip)
        && play.Find("Harpy").Get<LegAnimator>()!.m_Animation.IsPlaying(clip);

    [Fact]
    public void All_of_her_is_in_front_of_the_chair_on_which_she_perches()
    {
        using var play = PitchPlay.Start();
        var chair = play.Find("Stands/Chair3");
        play.Drag("Harpy", onto: chair.Position.XY + Vec2.Up);
        Assert.True(play.Find("Harpy").IsWithin(chair));
        Assert.All(
            play.Find("Harpy").GetAllBelow<SpriteView>(),
            part => Assert.True(part.Node.Position.Z < chair.Position.Z)
        );
    }
}
