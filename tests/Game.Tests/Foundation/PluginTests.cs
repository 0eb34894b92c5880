/*
 * Tests small scene components and tools, each on its own: events in clips, timed bursts, a
 * routine runner, a benchmark report, a lamp, scrolling textures, and a trail. Most tests attach a
 * component to the shared Prop node, run simulated time and read what became visible or countable.
 * The benchmark uses ManualTime instead, because its report is compared character by character.
 */
namespace Marrowvale.Game.Tests.Foundation;

public sealed class PluginTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _node = new("Prop");

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_clip_event_reaches_bound_actions_on_another_node()
    {
        var bell = new Node("Bell").Add<PlayAction>();
        bell.m_Event.Bind(() => _node.Add(() => new DeactivateAfterDelay { m_Delay = 0.5f }));
        _node.Add(() => new PlayFunction { m_Target = bell.Node });
        // At 0.5 the clip calls CallFunction with the method name PlayEvent, which is run on the
        // bell. The bound action then adds a delay of 0.5 to the prop, so the prop goes inactive
        // at about 1.0, between the two checks.
        _node.Plays(
            new MotionClip("Ring", 1).Event(0.5, nameof(PlayFunction.CallFunction), nameof(PlayAction.PlayEvent))
        );
        _world.Run(0.9f);
        Assert.True(_node.IsActive);
        _world.Run(0.2f);
        Assert.False(_node.IsActive);
    }

    [Fact]
    public void Timed_bursts_go_round_their_list()
    {
        var emitter = _node.Emits().Living(10);
        _node.Add(() =>
            new TimedParticleEmiter
            {
                m_Particles = emitter,
                m_InitialDelay = 0.2f,
                m_List = [new() { m_Time = 0.5f, m_Count = 3 }, new() { m_Time = 1, m_Count = 10 }],
            }
        );
        // An entry's time is the wait after its burst: 3 particles at 0.2, 10 at 0.7, and 3 again
        // at 1.7. The checks fall at 0.1, 0.5, 1.0 and 1.9. Particles live for 10 seconds, so the
        // count is a running total.
        Assert.Equal(
            [0, 3, 13, 16],
            new[] { 0.1f, 0.4f, 0.5f, 0.9f }.Select(seconds =>
            {
                _world.Run(seconds);
                return emitter.Count;
            })
        );
    }

    [Fact]
    public void A_routiner_stops_only_its_own_routines()
    {
        var host = _node.Add<Photo>();
        var steps = new int[2];
        var routiner = new Routiner(host);
        routiner.StartRoutine(Count(0));
        host.StartRoutine(Count(1));
        routiner.StopAllRoutines();
        _world.Step(3);
        // Starting a routine runs its first step at once, hence 1 and not 0. The other routine was
        // started on the host itself and goes on.
        Assert.Equal(1, steps[0]);
        Assert.True(steps[1] > 2);

        IEnumerator Count(int index)
        {
            for (; ; )
            {
                steps[index]++;
                yield return null;
            }
        }
    }

    [Fact]
    public void The_benchmark_report_indents_aligns_and_skips_the_short()
    {
        var time = new ManualTime();
        // The clock must be in place before Start, which takes the first time stamp.
        CodeWatch.Source = time;
        Benchmark.Start("load.art", 1);
        time.Milliseconds += 1250;
        Benchmark.StartNext("save");
        time.Milliseconds += 5;
        Benchmark.Stop();
        // Time that passes after Stop must not appear in the report.
        time.Milliseconds += 100;
        Assert.Equal("      | 1250ms |1.250s | load.art\n   |    5ms |0.005s | save\n", Benchmark.GetResult(0, false));
        // The limit of 10 ms drops the "save" entry with its 5 ms. With true as the second
        // argument the remaining line is indented by twelve spaces instead of six.
        Assert.Equal("            | 1250ms |1.250s | load.art\n", Benchmark.GetResult(10, true));
    }

    [Fact]
    public void A_lamp_takes_a_second_to_light_and_hides_its_glow_once_out()
    {
        var glow = _node.Add<SpriteView>();
        var lamp = _node.Add(() => new SpriteAlphaFlickering { m_Sprite = glow, m_Max = 0.8f });
        lamp.SetOn(true);
        _world.Run(0.5f);
        // Half of the second has passed, so the glow has half of its maximum: 0.8 / 2 = 0.4. Going
        // out from there takes another half second, and 0.6 is enough.
        Assert.Equal(0.4f, glow.Tint.A, 0.02f);
        lamp.SetOn(false);
        _world.Run(0.6f);
        Assert.False(glow.Enabled);
    }

    [Fact]
    public void Scrolling_moves_the_shared_texture_or_only_the_objects_own()
    {
        var shared = new Material();
        var own = _node.Add(() => new SpriteView { Material = shared });
        _node.Add(() => new MaterialOffsetAnimation { m_XSpeed = 1 });
        new Node().Add(() => new SpriteView { Material = shared }).Node.Add(() => new MoveUV { m_Speed = 0.5f });
        _world.Run(1.5f);
        // 1.5 seconds at speed 1 wrap round to 0.5. Both sprites start with the same material, and
        // the zero X in the shared offset shows that this scroller left it alone.
        Assert.True(own.OwnMaterial.TextureOffset == new Vec2(0.5f, 0));
        Assert.True(shared.TextureOffset == new Vec2(0, 0.75f));
    }

    [Fact]
    public void A_limited_trail_keeps_its_newest_points()
    {
        var tip = new Node("Tip", _node);
        var trail = _node.Add(() =>
            new TrailRenderer_Local
            {
                objToFollow = tip,
                limitTrailLength = true,
                maxPositions = 3,
            }
        );
        for (var x = 0; x < 5; x++)
        {
            tip.LocalPosition = Vec3.Right * x;
            _world.Step(2);
        }
        // Every place is held for two steps but appears once, so a tip at rest adds no point. With
        // doubled points the last three would be 3, 4, 4.
        Assert.Equal([2f, 3f, 4f], trail.myLine.Points.Select(point => point.X));
    }

    private sealed class ManualTime : TimeProvider
    {
        public long Milliseconds { get; set; }
        /// <summary>
        /// A thousand ticks a second make one tick a millisecond, so the property can serve as the
        /// time stamp unchanged.
        /// </summary>
        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => Milliseconds;
    }
}
