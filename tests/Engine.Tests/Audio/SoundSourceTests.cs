/*
 * Checks sound sources in two ways: by their state alone, with no sound device, and by the samples
 * that the mixer renders. Creating Loudspeakers connects a recording device; its Record then steps
 * the world and renders frame by frame, so game time and sound advance together. Tests that listen
 * from the start first wait in Loudspeakers.Made, because samples are made apart from the frames.
 * Two tests hold that work back with an event to see what a late sound does.
 */
using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Engine.Tests.Audio;

public sealed class SoundSourceTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly Recipe tone = Recipe.Seamless(1, seconds => Instruments.Whistle(440, seconds));

    public void Dispose() => world.Dispose();

    [Fact]
    public void Without_a_device_time_follows_the_clock_and_nothing_is_made()
    {
        SoundSource source = NewSource();
        source.Pitch = 2;
        source.Play(delay: 0.5f);
        world.Run(0.4f);
        Assert.True(source.IsPlaying);
        Assert.False(world.Sounds.IsAudible("tone"));
        world.Run(0.35f);
        // Of 0.75 s, 0.5 s is delay; the other 0.25 s at pitch 2 gives 0.5. The clip of 1 s then
        // ends at 1.0 s on the clock, before the last check.
        Assert.Equal(0.5, source.Time, 0.04);
        world.Run(0.3f);
        Assert.False(source.IsPlaying);
        Assert.Equal(["tone"], world.Sounds.Played);
        Assert.Null(source.Clip!.Samples);
    }

    [Fact]
    public void Mute_pause_and_enabled_are_independent()
    {
        SoundSource source = NewSource();
        source.Loop = true;
        source.KeepsPlaceWhileOff = true;
        source.Muted = true;
        source.Play();
        world.Run(1.25f);
        // A muted source keeps moving: 1.25 s into a loop of 1 s is 0.25.
        Assert.Equal(0.25, source.Time, 0.03);

        source.Paused = true;
        source.Enabled = false;
        world.Run(0.3f);
        source.Muted = false;
        source.Enabled = true;
        // Sound and component are back on, yet the pause alone must still hold the place and the
        // silence.
        world.Run(0.3f);
        Assert.False(world.Sounds.IsAudible("tone"));
        Assert.Equal(0.25, source.Time, 0.03);

        source.Paused = false;
        Assert.True(world.Sounds.IsAudible("tone"));
    }

    [Fact]
    public void Switching_off_ends_the_clip_and_the_one_shots()
    {
        // KeepsPlaceWhileOff is left unset here, so coming back on must not resume the clip.
        SoundSource source = NewSource();
        source.Play();
        source.PlayOnce(source.Clip);
        source.Node.SetActive(false);
        source.Node.SetActive(true);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void The_device_hears_pitch_pan_and_volume()
    {
        var speakers = new Loudspeakers(world);
        SoundSource source = NewSource();
        Loudspeakers.Made(source.Clip!);
        source.Loop = true;
        source.Pitch = 1.5f;
        source.Pan = 0.5f;
        source.Volume = 0.5f;
        source.Play();
        var (left, right) = speakers.Record(2);
        // 440 Hz at pitch 1.5 is 660 Hz. A pan of 0.5 leaves the right side at full volume and
        // halves the left.
        Assert.Equal(660, Loudspeakers.PitchOf(right), 2.0);
        Assert.Equal(Wave.Peak(tone.Make()) * 0.5, Wave.Peak(right), 0.003);
        Assert.Equal(0.5, Wave.Peak(left) / Wave.Peak(right), 0.01);
    }

    [Fact]
    public void Nothing_that_a_source_does_clicks()
    {
        var speakers = new Loudspeakers(world);
        SoundSource source = NewSource();
        Loudspeakers.Made(source.Clip!);
        source.Loop = true;
        // The place in the clip matters. From 0.3123, three parts of 0.3 s wrap round to 0.2123,
        // the pause holds it there, and two more reach 0.8123. With the loop off, the clip then
        // runs out during the empty change.
        Action[] changes =
        [
            () => source.Play(),
            () => source.Time = 0.3123f,
            () => source.Muted = true,
            () => source.Muted = false,
            () => GameLoop.ReportPause(true),
            () => GameLoop.ReportPause(false),
            () => source.Loop = false,
            () => { },
            () => source.Play(),
            () => source.Node.Destroy(),
        ];
        var heard = new List<float[]>();
        foreach (Action change in changes)
        {
            change();
            heard.Add(speakers.Record(0.3f).Left);
        }
        float[] all = [.. heard.SelectMany(part => part)];
        // A sine of peak P changes by at most P * Tau * frequency / rate from one sample to the
        // next. A click would be a steeper jump; the factor 1.4 leaves room for fades, and the
        // lower bound rules out plain silence.
        float steepestOfTone = Wave.Peak(all) * MathF.Tau * 440 / Mixer.Rate;
        Assert.InRange(all.Zip(all.Skip(1), (a, b) => Math.Abs(a - b)).Max(), 0.001, steepestOfTone * 1.4);
        // Only the last 1000 samples of a part are tested, so that a fade may finish first. The
        // silent parts are mute, pause, the clip's end and the destroyed node.
        Assert.Equal([2, 4, 7, 9], Enumerable.Range(0, heard.Count).Where(i => Wave.Peak(heard[i].AsSpan(^1000)) == 0));
    }

    [Fact]
    public void A_loop_that_is_made_late_joins_in_step_whatever_the_frames_were()
    {
        var speakers = new Loudspeakers(world);
        using var isMade = new ManualResetEventSlim();
        SoundSource first = NewSource();
        Loudspeakers.Made(first.Clip!);
        SoundSource late = NewSource();
        late.Clip = SoundClip.FromRecipe("late", MadeAfter(isMade, tone));
        first.Loop = true;
        late.Loop = true;
        // Hard left and hard right keep the two sources in separate channels, to be compared
        // sample by sample.
        first.Pan = -1;
        late.Pan = 1;
        first.Play();
        late.Play();

        speakers.Record(0.1f);
        // A single frame longer than the whole loop: the late clip has to find its place by time
        // and not by counting frames.
        speakers.RecordFrame(1.27f);
        // The event must be set before Made is called, which would otherwise wait for samples that
        // cannot come.
        isMade.Set();
        Loudspeakers.Made(late.Clip!);
        speakers.Record(0.1f);

        var (left, right) = speakers.Record(0.5f);
        Assert.All(left.Zip(right), pair => Assert.Equal(pair.First, pair.Second, 0.01));
    }

    [Fact]
    public void A_sound_that_is_made_late_is_heard_whole_and_can_still_be_stopped()
    {
        var speakers = new Loudspeakers(world);
        using var isMade = new ManualResetEventSlim();
        SoundSource source = NewSource();
        SoundClip late = SoundClip.FromRecipe("late", MadeAfter(isMade, tone));
        source.PlayOnce(late);
        // The wait is longer than the 1 s clip, so a one-shot that merely followed the clock would
        // be over before it was heard.
        Assert.Equal(0, Wave.Peak(speakers.Record(1.5f).Left));
        Assert.False(source.IsPlaying);

        isMade.Set();
        Loudspeakers.Made(late);
        Assert.InRange(Wave.Peak(speakers.Record(0.5f).Left), 0.1, 1);
        // Half of the clip is still to come, so the silence below is the work of Stop. The 0.1 s
        // in between leaves time to fade.
        source.Stop();
        speakers.Record(0.1f);
        Assert.Equal(0, Wave.Peak(speakers.Record(1).Left));
    }

    [Fact]
    public void A_crowd_of_sounds_is_turned_down_and_not_clipped()
    {
        var speakers = new Loudspeakers(world);
        SoundSource source = NewSource();
        for (int i = 0; i < 30; i++)
        {
            source.PlayOnce(Loudspeakers.Made(source.Clip!));
        }
        float[] heard = speakers.Record(0.5f).Left[4800..];
        Assert.InRange(Wave.Peak(heard), 0.8, Mixer.Ceiling + 1e-5);
        // A clipped tone would be nearly square, with as much power as its peak.
        Assert.InRange(Math.Sqrt(heard.Average(sample => sample * sample)) / Wave.Peak(heard), 0.6, 0.75);
    }

    [Fact]
    public void A_stream_plays_what_was_written_for_its_time_and_silence_beyond()
    {
        var speakers = new Loudspeakers(world);
        var stream = new SoundStream("film", 60);
        stream.Write([.. Enumerable.Repeat(0.25f, SoundStream.Rate / 2)]);
        SoundSource source = NewSource();
        source.Clip = stream;
        source.Play();
        float[] heard = speakers.Record(1).Left;
        // Half a second was written. The samples between 23000 and 25000 are left out, where the
        // sound gives way to silence, as are the first 1000. The stream lasts 60 s, so it is still
        // playing.
        Assert.All(heard[1000..23000], sample => Assert.Equal(0.25, sample, 0.001));
        Assert.Equal(0, Wave.Peak(heard.AsSpan(25000)));
        Assert.True(source.IsPlaying);
    }

    /// <summary>
    /// The length is given at once, and only the making waits for the signal, so a source can keep
    /// time before there are samples.
    /// </summary>
    private static Recipe MadeAfter(ManualResetEventSlim signal, Recipe sound) =>
        new(
            sound.Length,
            _ =>
            {
                signal.Wait();
                return Samples.Copy(sound.Make());
            }
        );

    /// <summary>
    /// Each source gets a clip of its own from the shared recipe, so samples made for one do not
    /// count as made for another.
    /// </summary>
    private SoundSource NewSource() =>
        new Node("Source").Add(() => new SoundSource { Clip = SoundClip.FromRecipe("tone", tone) });
}
