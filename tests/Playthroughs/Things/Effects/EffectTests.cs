/*
 * Checks how particle effects appear, die down and are removed, how they sit under a parent, and
 * how splashes and switched-off controllers behave. xUnit builds the class anew for each test, so
 * each gets its own world, and the constructor adds the manager before any effect is created.
 */
namespace Marrowvale.Playthroughs.Things.Effects;

public sealed class EffectTests : IDisposable
{
    private readonly TestWorld _world = new();

    public EffectTests() => EffectLibrary.AddManagerTo(new Node("Managers"));

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Every_effect_shows_something_and_has_died_down_before_it_is_removed()
    {
        Assert.Null(ParticleManager.CreateEffect(ParticleType.Null, Vec3.Zero, 2));
        var effects = Enum.GetValues<ParticleType>()[1..]
            .Select(type => ParticleManager.CreateEffect(type, Vec3.Zero, 2)!)
            .ToList();
        var unseen = effects.Select(effect => effect.Get<ParticleEmitter>()!).ToList();
        // RemoveAll returns a count that is never negative, so the first half just runs the
        // removal at each check. An emitter drops out once it has shown a particle, so they need
        // not all show together.
        _world.RunUntil(() => unseen.RemoveAll(emitter => emitter.Count > 0) >= 0 && unseen.Count == 0);

        // Runs on to 5.9 on the clock, however long the wait above took; the effects must be empty
        // then and gone by 6.1.
        _world.Run(5.9f - Clock.Time);
        Assert.All(
            effects.SelectMany(effect => effect.GetAllBelow<ParticleEmitter>()),
            emitter => Assert.Equal(0, emitter.Count)
        );
        Assert.DoesNotContain(effects, effect => effect == null);
        _world.Run(0.2f);
        // The list still holds the same references, so this relies on a removed node comparing
        // equal to null.
        Assert.DoesNotContain(effects, effect => effect != null);
    }

    [Fact]
    public void Under_a_parent_an_effect_keeps_its_size_and_takes_a_local_position()
    {
        var parent = new Node { LocalScale = Vec3.One * 2, Position = Vec3.Up };
        // Right is (1, 0, 0), doubled by the parent's scale and raised by its position: (2, 1, 0).
        var effect = ParticleManager.CreateEffect(ParticleType.MagicDust, Vec3.Right, parent, 0)!;
        Assert.Equal((Vec3.One, new Vec3(2, 1, 0)), (effect.WorldScale, effect.Position));
    }

    [Theory]
    [InlineData(1.2f, 22, 0.225f)]
    [InlineData(4.8f, 80, 0.3f)]
    public void A_splash_grows_with_what_fell_in(float width, int drops, float largest)
    {
        var splash = ParticleManager.CreateEffect(ParticleType.FRS_WaterSplashEffectWidth, Vec3.Zero, 2)!;
        splash.Get<ParticleWidthByObjectBottom>()!.SetWidth(width);
        _world.Step();
        var emitter = splash.Get<ParticleEmitter>()!;
        Assert.Equal(drops, emitter.Count);
        Assert.Equal(largest, emitter.StartSize.Max, 0.0001f);
    }

    [Fact]
    public void A_controller_hides_its_particles_a_while_after_it_is_switched_off_unless_switched_on_again()
    {
        var emitter = new Node().Bubbles();
        var controller = emitter.Node.Add<ParticlesController>();
        controller.Enable(false, false);
        _world.Run(2.5f);
        // Switching on after 2.5 seconds must cancel the pending hide, which would otherwise have
        // come by 3.5.
        controller.Enable(true, false);
        _world.Run(1);
        Assert.True(emitter.Shown);

        controller.Enable(false, false);
        _world.Run(2.5f);
        Assert.Equal((true, false), (emitter.Shown, emitter.Emitting));
        _world.Run(1);
        Assert.False(emitter.Shown);
    }
}
