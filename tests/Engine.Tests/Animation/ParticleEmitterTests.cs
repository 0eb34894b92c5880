/*
 * Checks how many particles an emitter keeps alive, when it starts and ends, and in which space
 * they move. Emitters are set up by chained calls and may still be changed before the first frame;
 * the test world then supplies the time.
 */
namespace Marrowvale.Engine.Tests.Animation;

public sealed class ParticleEmitterTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _node = new("Effect");

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_stream_keeps_its_rate_and_its_switch_spares_the_living()
    {
        var emitter = _node.Emits().Stream(10).Living(5);
        // Births at 0, 0.1 and so on to 2.9 s make 30. Stopping between two births keeps rounding
        // from changing the count, and a life of 5 s outlasts the next second too.
        _world.Run(2.95f);
        Assert.Equal(30, emitter.Count);

        emitter.Emitting = false;
        _world.Run(1);
        Assert.Equal(30, emitter.Count);
        emitter.Emit(1000);
        Assert.Equal(emitter.MaxParticles, emitter.Count);
    }

    [Fact]
    public void A_burst_takes_what_was_set_after_spawning_ends_and_plays_again_with_those_below_it()
    {
        var emitter = _node.Emits().Burst(5).Living(0.5);
        var nested = new Node("Nested", _node).Emits().Burst(2).Living(0.5).Waiting();
        emitter.StartDelay = 0.2f;
        emitter.StartColour = Rgba.Red;
        _world.Run(0.15f);
        Assert.Equal(0, emitter.Count);
        _world.Run(0.15f);
        Assert.Equal((5, 0, Rgba.Red), (emitter.Count, nested.Count, emitter.Live[4].StartColour));

        _world.Run(1);
        Assert.False(emitter.IsPlaying);
        emitter.Play();
        // Advance passes the 0.2 s delay for both emitters. The pause must then hold the nested
        // one as well, or its particles would die after 0.5 s.
        emitter.Advance(0.3f);
        emitter.Pause();
        _world.Run(1);
        Assert.Equal((5, 2), (emitter.Count, nested.Count));
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 12)]
    public void Particles_grow_with_their_node_and_follow_it_only_when_carried(bool carried, float expectedX)
    {
        var emitter = _node.Emits().Burst(1).Living(5).Towards(0, 1);
        emitter.UsesWorldSpace = !carried;
        _node.LocalScale = Vec3.One * 2;
        // One frame gives birth and 60 more make a second of flight: speed 1 at scale 2 reaches 2.
        // Moving the node by 10 afterwards takes only carried particles along, to 12.
        _world.Step(61);
        _node.Position = Vec3.Right * 10;
        var position = emitter.Live[0].Position;
        Assert.Equal(expectedX, (carried ? _node.ToWorld(position) : position).X, 0.001f);
    }
}
