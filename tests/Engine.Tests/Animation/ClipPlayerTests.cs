/*
 * Checks how a clip player poses a small tree of nodes, Chest > Body > Lid, over simulated time. A
 * test gives clips to the root with Plays or CanPlay, moves the clock with the world's Run or
 * Step, then reads the lid or the marks in the event log. MoveY values are offsets from the rest
 * pose, so Lift takes off the lid's resting height of 2. xUnit builds a new instance for each
 * test, so world and nodes are not shared.
 */
namespace Marrowvale.Engine.Tests.Animation;

public sealed class ClipPlayerTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _root = new("Chest");
    private readonly Node _lid;
    private readonly EventLog _log;

    public ClipPlayerTests()
    {
        _lid = new Node("Lid", new Node("Body", _root)) { LocalPosition = new(1, 2, 3) };
        _log = _root.Add<EventLog>();
    }

    private float Lift => _lid.LocalPosition.Y - 2;

    public void Dispose() => _world.Dispose();

    private static MotionClip Rise(string name = "Rise") =>
        new MotionClip(name, 1).MoveY("Lid", 0, 1).Eased(Ease.Linear);

    /// <summary>
    /// The events reach EventLog.Mark on the root by name, so its Marks spell out the order in
    /// which they fired.
    /// </summary>
    private static MotionClip Marked() =>
        Rise().Event(0, "Mark", "start").Event(0.5, "Mark", "middle").Event(1, "Mark", "end");

    [Fact]
    public void A_clip_moves_from_the_rest_pose_leaves_other_axes_to_code_and_stays_at_its_end()
    {
        var player = _root.Plays(Rise());
        _world.Run(0.25f);
        _lid.LocalPosition = _lid.LocalPosition.WithZ(9);
        // Play on a running clip does not restart it: 0.25 s before and 0.25 s after give a lift
        // of 0.5.
        player.Play();
        _world.Run(0.25f);
        Assert.Equal(0.5f, Lift, 0.001f);

        _world.Run(1);
        Assert.Equal(new Vec3(1, 3, 9), _lid.LocalPosition);
        Assert.False(player.IsAnyPlaying);
    }

    [Fact]
    public void Keys_flow_without_overshooting_and_untimed_ones_spread_between_the_timed()
    {
        // The third key has no time and falls halfway between its neighbours, at (0.2 + 1) / 2 =
        // 0.6. The height is therefore flat from step 20 to 60 and half way down at 80.
        var clip = new MotionClip("Hop", 1).MoveY("Lid", 0, (0.2, 1), 1, 0);
        var player = _root.CanPlay(clip);
        var heights = Enumerable
            .Range(0, 101)
            .Select(step =>
            {
                player.ShowFrame(clip, step / 100f);
                return Lift;
            })
            .ToArray();

        Assert.All(heights[20..61], height => Assert.Equal(1, height, 0.0001f));
        Assert.InRange(heights[1], 0.001f, 0.02f);
        Assert.Equal(0.5f, heights[80], 0.001f);
    }

    [Fact]
    public void Sprites_activity_colour_and_fields_are_keyed_and_return_to_rest_under_the_next_clip()
    {
        var plain = Sprite.Of(new PixelTexture(1, 1));
        var other = Sprite.Of(new PixelTexture(1, 1));
        var view = _lid.Add(() => new SpriteView { Sprite = plain, Tint = Rgba.Red });
        // Lid is a child of Body, so hiding and fading Body shows in the lid's IsActive and its
        // view's tint.
        var pose = new MotionClip("Pose")
            .Sprites("Lid", other)
            .Hide("Body")
            .Fade("Body", 0.5)
            .Field<EventLog>("", nameof(EventLog.Level), 7);
        var player = _root.Plays(pose, new MotionClip("Idle", 1));
        _world.Step();
        Assert.Equal((other, false, Rgba.Red.WithAlpha(0.5f), 7f), (view.Sprite, _lid.IsActive, view.Tint, _log.Level));

        player.Play("Idle");
        _world.Step();
        Assert.Equal((plain, true, Rgba.Red, 0f), (view.Sprite, _lid.IsActive, view.Tint, _log.Level));
    }

    [Theory]
    [InlineData(ClipEnd.Stop)]
    [InlineData(ClipEnd.Hold)]
    public void A_cross_fade_starts_from_the_pose_shown_and_ends_the_old_clip(ClipEnd end)
    {
        var player = _root.Plays(Rise().Ending(end), new MotionClip("Low").MoveY("Lid", -1));
        _world.Run(2);
        player.CrossFade("Low", 1);
        _world.Run(0.5f);
        // Half way through the fade, 1 from Rise and -1 from Low average to 0.
        Assert.Equal(0, Lift, 0.001f);

        _world.Run(0.6f);
        Assert.Equal(-1, Lift, 0.001f);
        Assert.False(player.IsPlaying("Rise"));
    }

    [Fact]
    public void A_queued_clip_follows_and_blended_clips_mix_by_weight()
    {
        var player = _root.Plays(Rise(), new MotionClip("Low", 1).Looping().MoveY("Lid", -1));
        player.Queue("Low");
        _world.Run(0.6f);
        Assert.False(player.IsPlaying("Low"));
        _world.Run(1);
        Assert.Equal(-1, Lift, 0.001f);

        player.Stop();
        player.Blend("Rise", 0.75f);
        player.Blend("Low", 0.25f);
        _world.Step();
        // After Stop, Rise begins again at 0: one frame lifts it by 1/60 at weight 0.75, and Low
        // adds -1 at weight 0.25.
        Assert.Equal(0.75f / 60 - 0.25f, Lift, 0.001f);
    }

    /// <summary>
    /// At speed 100000 a single frame crosses the whole clip and must still give the marks in
    /// order. In 2.2 s a loop fires both end and start at 1 and at 2, while a ping-pong fires end
    /// just once as it turns.
    /// </summary>
    [Theory]
    [InlineData(ClipEnd.Stop, 1, 0, "start middle end")]
    [InlineData(ClipEnd.Stop, 100000, 0, "start middle end")]
    [InlineData(ClipEnd.Stop, -1, 1, "end middle start")]
    [InlineData(ClipEnd.Stop, 1, 0.7f, "end")]
    [InlineData(ClipEnd.Hold, 1, 0, "start middle end")]
    [InlineData(ClipEnd.Loop, 1, 0, "start middle end start middle end start")]
    [InlineData(ClipEnd.PingPong, 1, 0, "start middle end middle start")]
    public void Events_fire_once_each_in_the_order_passed(ClipEnd end, float speed, float from, string expected)
    {
        var playback = _root.Plays(Marked().Ending(end))["Rise"]!;
        playback.Speed = speed;
        playback.NormalizedTime = from;
        _world.Run(2.2f);
        Assert.Equal(expected, _log.Marks);
    }

    [Fact]
    public void Driving_the_time_fires_events_but_a_jump_and_sample_does_not()
    {
        var player = _root.Plays(Marked());
        var playback = player.DefaultPlayback!;
        playback.Speed = 0;
        playback.Time = 0;
        playback.Time = 0.6f;
        // Three frames at a standing 0.6 must not repeat the marks passed on the way there.
        _world.Step(3);
        Assert.Equal("start middle", _log.Marks);

        playback.Time = 0.1f;
        player.Sample();
        Assert.Equal(0.1f, Lift, 0.001f);
        _world.Step();
        Assert.Equal("start middle", _log.Marks);
    }

    [Fact]
    public void Bindings_survive_reparenting_and_unknown_or_destroyed_things_are_harmless()
    {
        var player = _root.Plays(Rise().Turn("Nowhere", 0, 90));
        player.Play("Unknown");
        // The lid is no longer below the root, so looking it up by name again would fail; the
        // binding made earlier must carry on.
        _lid.SetParent(null);
        _world.Run(0.5f);
        Assert.Equal(0.5f, Lift, 0.001f);

        _lid.DestroyNow();
        _world.Step();
        Assert.True(player.IsPlaying("Rise"));
    }

    [Fact]
    public void A_copy_made_in_mid_motion_keeps_the_true_rest_pose()
    {
        _root.Plays(Rise());
        _world.Run(0.5f);
        var copy = _root.Copy();
        _world.Run(2);
        // The copy is taken at height 2.5. Taking that as its rest pose would end it at 3.5
        // instead of 2 + 1.
        Assert.Equal(3, copy["Body/Lid"].LocalPosition.Y, 0.001f);
    }
}
