namespace Marrowvale.Game.Tests.Creatures;

public class FlightTests
{
    private static readonly Vec3 PerchAt = new(5, 2);

    private static Sandbox Aviary() =>
        new(island =>
        {
            island.Root.Add<ColorDragonLogic>();
            Sandbox.AddProp("Perch%1", island.Root, PerchAt).Add<Perch>();
            Sandbox.AddToy<LeviathanInertionBehaviourModel>("Bird");
            Sandbox.AddToy<LeviathanInertionBehaviourModel>(
                "Board",
                board => board.Get<LeviathanInertionBehaviourModel>()!.m_Snapper = board.Add<SnapperHolder>()
            );
            Sandbox.AddToy<EagleBehaviourModel>(
                "Eagle",
                eagle =>
                {
                    eagle.Add<CharacterBase>().SetParameters(new DataCharacterBase());
                    eagle.Add<EagleBehaviuorDecision>();
                    eagle.Add(() =>
                        new EagleAnimator
                        {
                            m_Animation = eagle.CanPlay(new MotionClip("Idle", 1), new MotionClip("Fly", 1)),
                        }
                    );
                }
            );
        });

    private static void Summon(Node bird) =>
        bird.Get<BehaviourModelBase>()!
            .CreatePlacementModel(
                "AutoFly",
                "",
                new LeviathanInertionCallParameters(Sandbox.Find("Perch%1")!.Get<Perch>()!)
            );

    [Fact]
    public void A_flicked_bird_glides_on_and_then_hovers_within_call()
    {
        using var island = Aviary();
        var bird = island.Put("Bird%1", new Vec3(-5, 1));
        island.Carry(bird, to: new(-4, 2));
        island.FingerMove(Sandbox.OnScreen(new Vec3(-2, 2)), seconds: 0.2f);
        island.FingerUp();
        island.RunUntil(() => Sandbox.StateOf(bird) == "Idle");
        Assert.InRange(bird.Position.X, 0, 4);
        Assert.True(bird.Position.Y > 1);
        Assert.Equal(0, ColorDragonLogic.Instance!.GetDragonIndex(bird.Get<BehaviourModelBase>()!));
    }

    [Theory]
    [InlineData("Board", 2, "IdleGround", null)]
    [InlineData("Eagle", 2, "Idle", "Fly")]
    [InlineData("Eagle", -3.8, "IdleGround", "Idle")]
    public void Only_what_must_fly_stays_in_the_air(string kind, float releasedAt, string state, string? animation)
    {
        using var island = Aviary();
        island.Carry(island.Put($"{kind}%1", Vec3.Zero), to: new(1, releasedAt));
        island.Run(0.3f);
        island.FingerUp();
        island.Run(1.5f);
        Check();
        Sandbox.Save();
        island.ComeBack();
        Check();

        void Check()
        {
            var flier = Sandbox.Find($"{kind}%1")!;
            Assert.Equal((state, animation), (Sandbox.StateOf(flier), flier.Get<CharacterAnimator>()?.MainAnimation));
        }
    }

    [Fact]
    public void A_flight_saved_on_the_way_still_reaches_its_caller()
    {
        using var island = Aviary();
        Summon(island.Put("Bird%1", new Vec3(-7, 0)));
        island.Run(0.3f);
        Sandbox.Save();
        island.ComeBack();
        var bird = Sandbox.Find("Bird%1")!;
        Assert.Equal("AutoFly", Sandbox.StateOf(bird));
        island.RunUntil(() => Sandbox.StateOf(bird) == "Idle");
        Assert.True(Vec2.Distance(bird.Position.XY, PerchAt.XY) < 1);
    }

    [Fact]
    public void A_flier_whose_caller_is_gone_hovers_where_it_is()
    {
        using var island = Aviary();
        var bird = island.Put("Bird%1", Vec3.Zero);
        bird.Get<BehaviourModelBase>()!
            .ApplyState(
                new BehaviourModelBaseMicroSaveData { Model = "AutoFly", ModelParameters = """{"Caller":"Gone%1"}""" }
            );
        island.RunUntil(() => Sandbox.StateOf(bird) == "Idle");
    }

    [Theory]
    [InlineData(40, 0, 11.889)]
    [InlineData(-40, 0, -11.889)]
    [InlineData(40, 30, 40)]
    [InlineData(10, -30, 10)]
    public void A_flier_skips_the_stretch_that_is_out_of_view(float from, float to, float expected)
    {
        using var island = Aviary();
        var centre = CameraControll.Instance.Node.Position.X;
        var position = new Vec3(centre + from, 0);
        LeviathanInertionAutoFlyPlacementModel.FastMoveIfOutside(ref position, new Vec3(centre + to, 0));
        Assert.Equal(expected, position.X - centre, 0.01f);
    }

    private sealed class Perch : ColorDragonCallBase
    {
        public override void FlyerStart(CallBaseParameters parameters)
        {
            base.FlyerStart(parameters);
            parameters.ResolveDistance = new(0.5f, 0.5f);
        }

        public override void ResolveCall(BehaviourModelBase model) => model.CreatePlacementModel("Idle");
    }
}
