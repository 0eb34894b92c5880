using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The ball, and what else lies about the arena.</summary>
[ToyBox]
internal static class PitchToys
{
    private const float BallRadius = 0.45f;

    public static ArtSheet Sheet => PlaygroundIsland.Sheet("Pitch/Toys");

    public static Toy WingedBall()
    {
        var ball = Toy.Of<RovidavBallBehaviourModel>(Sheet["WingedBall"]);
        var flying = new MotionClip(CharacterAnimations.Fly, 0.6f)
            .Looping()
            .Sway("LeftWing", 24)
            .Sway("RightWing", -24)
            .Bob("Float", 0.06);
        var model = ball.Get<RovidavBallBehaviourModel>();
        model.m_Rot = ball["Spin"];
        model.m_Wings = ball["Wings"];
        model.m_IdleName = CharacterAnimations.Idle;
        model.m_FlyName = flying.Name;
        model.m_FlyAnimation = ball.Root.CanPlay(new MotionClip(CharacterAnimations.Idle), flying);

        ball.Touchable();
        foreach (var (wing, side) in ((string, float)[])[("LeftWing", -1), ("RightWing", 1)])
        {
            Bodies.Capsule(
                ball[wing],
                new(0.3f * side, 0.15f),
                new(0.7f * side, 0.3f),
                0.3f,
                PhysicsBodyType.Click,
                ball
            );
        }

        model.m_BallPhysicsBody = Bodies.Circle(
            ball["Sweeper"],
            Vec2.Zero,
            BallRadius,
            PhysicsBodyType.Undefined,
            ball["Sweeper"]
        );

        // The ball flies off from under the finger, not from above it.
        ball.Object.m_PiskOffset = Vec3.Zero;
        return ball.Sounds(PickSounds.Plastic, DropSounds.Ball)
            .Worn(() => new RovidavBallMount(), mark: CharacterTriggerBody.Mark);
    }

    public static Toy CleaningHand()
    {
        var hand = new Toy(Sheet["CleaningHand"]).Sounds(PickSounds.Plastic, DropSounds.Plastic);
        hand.Add(() =>
            new RovidavCleanHand
            {
                m_Sound = CastleSounds.Floor1.SpongeLoop,
                m_SimulationZoneCenter = hand["Foam"],
                m_PhysicsBody = hand.AddBodies(PhysicsBodyType.Undefined, "Sponge")[0],
                m_Particles =
                [
                    hand["Foam"].Bubbles().Within(0.45).Stream(30).Off(),
                    hand["Foam"].Then("Gleam").Sparkles().Within(0.6).Stream(14).Off(),
                ],
            }
        );
        return hand.InHand().LiesDown().FitsTray();
    }

    public static Toy TrainingCone() =>
        new Toy(Sheet["TrainingCone"]).Sounds(PickSounds.Plastic, DropSounds.Plastic).Hat().FitsTray();
}
