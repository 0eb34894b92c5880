/*
 * Checks the SoundManager's one-shot sounds, loops, parameters and switches by what world.Sounds
 * reports as played and heard. Sounds are attached as child nodes of toy, so an empty child list
 * means they have been cleaned up. Each test gets a new world and manager, and time passes only
 * through Run and Step. The expected times rest on the fixture's clip length of 2 seconds.
 */
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Tests.Scene.Sound;

public sealed class SoundManagerTests : IDisposable
{
    private const string Fire = CastleSounds.FireLoop;

    private readonly TestWorld world = new();
    private readonly SoundManager sounds = SoundFixture.Add();
    private readonly Node toy = new("Toy");

    public SoundManagerTests() => world.Step();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_sound_lives_for_its_length_and_a_second_whatever_its_delay()
    {
        // The lifetime of 2 + 1 = 3 seconds counts from creation, not from the end of the delay.
        // After 2.8 s the sound is still at full level, and at 3.05 s it is gone, although a delay
        // of 1.5 s leaves it only half a clip to play.
        AudioElement sound = sounds.CreateAudio(PickSounds.Wood, 1.5f, false, toy, false)!;
        Assert.Equal("Audio_P_Wood", Assert.Single(toy.Children).Name);
        world.Run(1.4f);
        Assert.False(world.Sounds.IsAudible(PickSounds.Wood));
        world.Run(1.4f);
        Assert.Equal(1, world.Sounds.LevelOf(PickSounds.Wood));
        world.Run(0.25f);
        Assert.True(sound.IsFinished());
        Assert.Empty(toy.Children);
    }

    [Fact]
    public void Names_without_a_clip_leave_nothing_behind()
    {
        Assert.Null(toy.PlaySound(default));
        Assert.Null(toy.PrepareLoop(""));
        // A Null entry gives an element that is already finished, where a missing name gives null.
        // Callers may use such an element freely, even resume it as a loop.
        Assert.True(toy.PlaySound(DropSounds.Null)!.IsFinished());
        AudioElement loop = toy.PrepareLoop(CastleSounds.Null)!;
        loop.Pause(false);
        Assert.True(loop.IsFinished());
        Assert.Empty(toy.Children);
    }

    [Fact]
    public void The_first_entry_of_a_name_decides_and_may_fall_back_on_a_template()
    {
        SoundClip filed = SoundFixture.Clip("filed");
        Catalog.Add(
            "Audio/Snap",
            () => new Template(() => new Node("Snap").Add(() => new SoundSource { Clip = filed }).Node)
        );
        // A table that is null must be skipped and not stop the search.
        sounds.m_Parameters.m_Pick = null!;
        sounds.m_Parameters.m_Drop =
        [
            new() { m_SoundEnum = Fire },
            new() { m_SoundEnum = "C_Snap", m_FileName = "Snap" },
        ];
        // The fixture's map does hold a clip for this name, but the entry without one in m_Drop is
        // found first and ends the search.
        Assert.Null(sounds.GetClip(Fire));
        // With no clip of its own, the entry takes the one on the SoundSource of the template
        // filed under "Audio/" and its file name. Names are matched by case, as the next check
        // shows.
        Assert.Same(filed, sounds.GetClip("C_Snap"));
        Assert.Null(sounds.GetClip("c_snap"));
    }

    [Fact]
    public void A_loop_waits_fades_in_holds_when_paused_and_can_start_again_after_a_stop()
    {
        AudioElement loop = sounds.CreateAudioLoop(Fire, toy, false)!;
        world.Run(1);
        // A loop is created paused and has no node until it is first resumed.
        Assert.Empty(toy.Children);

        loop.Pause(false);
        world.Run(0.75f);
        Assert.Equal(0.25, world.Sounds.LevelOf(Fire), 0.03);
        world.Run(4);
        loop.Pause(true);
        world.Run(0.25f);
        // Resuming halfway through the fade-out must go on from the current level of about 0.5,
        // not jump to silence or full volume.
        loop.Pause(false);
        Assert.Equal(0.5, world.Sounds.LevelOf(Fire), 0.06);

        loop.Pause(true);
        world.Run(1);
        float pausedAt = loop.GetTime();
        world.Run(0.7f);
        Assert.False(world.Sounds.IsAudible(Fire));
        Assert.Equal(pausedAt, loop.GetTime());

        loop.Stop();
        world.Step();
        Assert.Empty(toy.Children);
        // Stop removes the node but leaves the element usable: resuming builds a new one.
        loop.Pause(false);
        world.Run(2);
        Assert.Equal(1, world.Sounds.LevelOf(Fire));
    }

    [Fact]
    public void Hiding_a_floor_and_showing_it_again_does_not_replay_its_sounds()
    {
        sounds.CreateAudio(PickSounds.Wood, 0, false, toy, false);
        AudioElement loop = sounds.CreateAudio(Fire, 0, true, toy, false)!;
        // At 2.5 s the 2-second clip has ended but its node lives until 3 s, so showing the floor
        // again could replay it. The loop stands at 2.5 - 2 = 0.5 s and must keep that place while
        // hidden.
        world.Run(2.5f);
        toy.SetActive(false);
        world.Step(3);
        toy.SetActive(true);
        world.Step();
        Assert.Equal([PickSounds.Wood, Fire], world.Sounds.Played);
        Assert.Equal(0.5, loop.GetTime(), 0.04);
        Assert.True(world.Sounds.IsAudible(Fire));
    }

    [Fact]
    public void Parameters_are_kept_until_creation_and_only_a_first_volume_may_pass_one()
    {
        AudioElement loop = sounds.CreateAudioLoop(Fire, toy, false, new AudioPitch(2), null, new RandomTime(true))!;
        // Set before the source exists, this replaces the pitch of 2 given at creation. The null
        // among those parameters is accepted.
        loop.SetParameter(new AudioPitch(0.5f));
        loop.SetParameter(new Volume(1.3f));
        loop.Pause(false);
        Assert.NotEqual(0, loop.GetTime());
        world.Run(2);
        SoundSource source = loop.m_Audio!.GetSource()!;
        Assert.Equal((0.5f, 1.3f), (source.Pitch, source.Volume));
        // The same 1.3 that was kept as a first volume is held to 1 when set on a playing loop.
        loop.SetParameter(new Volume(1.3f));
        loop.SetTime(1.25f);
        Assert.Equal(1.25f, loop.GetTime());
        world.Run(0.5f);
        Assert.Equal(1, source.Volume);
    }

    [Fact]
    public void Stopping_a_nodes_sounds_takes_loops_too_but_not_those_of_its_parts()
    {
        sounds.CreateAudio(Fire, 0, true, toy, false);
        sounds.CreateAudio(CastleSounds.WaterLoop, 0, true, new Node("Lid", toy), false);
        // Despite the method's name, the loop on the node is stopped as well. The 0.6 s leave time
        // for a fade-out.
        sounds.StopEveryNotLoopedAudio(toy);
        world.Run(0.6f);
        sounds.CreateAudio(Fire, 0, true, toy, false);
        sounds.DestroyEveryNotLoopedAudio(toy);
        world.Step();
        Assert.Equal("Lid", Assert.Single(toy.Children).Name);
        Assert.True(world.Sounds.IsAudible(CastleSounds.WaterLoop));
    }

    [Fact]
    public void The_learning_screens_hold_every_sound_from_its_first_frame()
    {
        var layer = new Node("Learning").Add<BrindleUI>();
        var changes = new List<bool>();
        layer.UIToggleEvent += changes.Add;
        AudioElement loop = sounds.CreateAudio(Fire, 0, true, toy, false, new Volume(0.3f))!;
        // The layer counts as open from the start, so the sound is held at time 0 and not merely
        // muted.
        world.Run(1);
        Assert.Equal((0, 0), (world.Sounds.LevelOf(Fire), loop.GetTime()));

        // The layer is already on, so this call raises no event; the list of changes below
        // therefore begins with false.
        layer.Toggle(true);
        layer.Toggle(false);
        world.Step();
        Assert.Equal(0.3f, world.Sounds.LevelOf(Fire));
        layer.Toggle(true);
        world.Step();
        Assert.False(world.Sounds.IsAudible(Fire));
        Assert.Equal([false, true], changes);

        var second = new Node("Again").Add<BrindleUI>();
        // A second layer gives way within a step, and Instance stays with the first.
        world.Step();
        Assert.True(second == null);
        Assert.Same(layer, BrindleUI.Instance);
    }

    [Fact]
    public void The_music_switch_silences_at_once_and_is_remembered()
    {
        AudioElement music = sounds.CreateAudioLoop(SoundFixture.Clip("music"), toy, false);
        music.GetObject()!.Add<AudioMuteController>();
        world.Step();
        sounds.EnableMusicTemporary(false);
        world.Step();
        Assert.False(world.Sounds.IsAudible("music"));
        // The temporary switch silences the music without touching the stored setting.
        Assert.True(sounds.IsMusicEnabled());

        sounds.EnableMusic(true);
        world.Step();
        Assert.False(world.Sounds.IsAudible("music"));
        // Switching the music on again does not resume the loop; that takes this call, which is
        // heard without a further step.
        music.Pause(false);
        Assert.True(world.Sounds.IsAudible("music"));

        sounds.EnableMusic(false);
        world.Restart();
        Assert.False(SoundFixture.Add().IsMusicEnabled());
    }
}
