/*
 * Drags a ball on and off a peg and checks its animation and trail. The ball has a looping clip,
 * so stillness on the peg has to come from the holder.
 */
namespace Marrowvale.Playthroughs.Castle.Yard;

public class FittingTests
{
    [Fact]
    public void A_holder_stills_what_it_holds_and_gives_it_its_long_trail_back()
    {
        // The holder takes only what is named in m_SnapNames, here the ball.
        using var play = Playtest.OnPractice(floor =>
            floor
                .Prop(Content.Art.Sheet("Playthings/Furnishings")["Pegs"], at: floor.Mark(8, 0, stands: false))
                .AddHolder<ScrollingSH_WithAnim>(data: new() { m_SnapNames = ["Ball"] })
        );
        var ball = play.Put(Nursery.Ball, at: (5, -3.5f));
        var animator = ball.Follows(new StateGraph().State("Still").While("Play", new MotionClip("Whirl").Looping()));
        ball.Sparkles();
        var trail = ball.Add<TrailView>();
        ball.Add<ModifyTrailOnDown>();

        PutOnPeg();
        // Off the peg the clip runs and the trail lasts 0.1; back on it, Still and 0.5.
        play.Drag(ball, onto: (5, -3.5f));
        play.Run(0.5f);
        Assert.Equal(("Whirl", 0.1f), (animator.Current(0).Name, trail.Lifetime));
        PutOnPeg();
        Assert.Equal(("Still", 0.5f), (animator.Current(0).Name, trail.Lifetime));

        void PutOnPeg()
        {
            play.Drag(ball, onto: "Pegs/Spot1");
            play.Run(0.5f);
        }
    }
}
