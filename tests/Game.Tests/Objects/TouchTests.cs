/*
 * Presses, holds, slides and lifts a simulated finger on one touchable component at a time, and
 * checks what it does, how it looks and what is heard. Touchable puts the component on a node with
 * a Click body that Screen.Center hits and Elsewhere misses, then steps once. Turning supplies a
 * one-second clip of 90 degrees, so the node's angle tells how far an animation has come. Hears
 * runs an action, waits and asks whether a sound is audible. Each case has its own sandbox.
 */
namespace Marrowvale.Game.Tests.Objects;

public sealed class TouchTests : IDisposable
{
    private static readonly Vec2 Elsewhere = new(300, 900);

    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    /// <summary>
    /// By default the button waits for the release, even after three seconds, and sliding off
    /// cancels it. With m_IgnoreChekingInside it acts on release wherever the finger is, and a
    /// one-second hold makes it act while still pressed; the release must then not add a second
    /// time.
    /// </summary>
    [Theory]
    [InlineData(false, 3, false, 0, 1)]
    [InlineData(false, 0.1, true, 0, 0)]
    [InlineData(true, 0.1, true, 0, 1)]
    [InlineData(true, 1, false, 1, 1)]
    public void A_button_acts_at_most_once_a_press(bool anywhere, float held, bool slidesOff, int whileHeld, int inAll)
    {
        var button = Touchable<CountingButton>(made =>
        {
            made.m_IgnoreChekingInside = anywhere;
            made.m_UseScaling = true;
        });
        _island.FingerDown(Screen.Center);
        _island.Run(held);
        _island.FingerMove(slidesOff ? Elsewhere : Screen.Center, seconds: 0);
        Assert.Equal(whileHeld, button.Done);
        _island.FingerUp();
        // The wait lets the press scaling ease back, so that the scale can be compared with one.
        _island.Run(0.2f);
        Assert.Equal(inAll, button.Done);
        Near.Equal(Vec3.One, button.Node.LocalScale);
    }

    [Fact]
    public void A_button_looks_pressed_only_under_the_finger_and_may_want_that_finger_alone()
    {
        var button = Touchable<CountingButton>(made =>
        {
            made.m_UseScaling = made.m_SingleSystemicTouch = true;
            made.m_IdleTransform = new("Idle", made.Node);
            made.m_PressedTransform = new("Pressed", made.Node);
        });
        _island.FingerDown(Screen.Center);
        // Coming back is tried as well as leaving: the pressed look must return without a new
        // press.
        foreach (var inside in (bool[])[true, false, true])
        {
            _island.FingerMove(inside ? Screen.Center : Elsewhere, seconds: 0);
            _island.Run(0.2f);
            Assert.Equal(inside ? 0.85f : 1, button.Node.LocalScale.X, 0.001f);
            Assert.Equal((!inside, inside), (button.m_IdleTransform!.IsActive, button.m_PressedTransform!.IsActive));
        }

        // The first finger is over the button again, so lifting it would normally count. The
        // second finger, though it touches elsewhere, spoils the press and leaves Done at 0.
        _island.FingerDown(Elsewhere, finger: 1);
        _island.FingerUp();
        Assert.Equal((0, true), (button.Done, button.m_IdleTransform!.IsActive));
    }

    /// <summary>
    /// With the off sound set to Null nothing is heard at all, not even the Metal of switching on.
    /// </summary>
    [Theory]
    [InlineData(PickSounds.Wood, new[] { PickSounds.Wood, PickSounds.Metal })]
    [InlineData(PickSounds.Null, new string[0])]
    public void A_loaded_switch_is_silent_and_a_touched_one_needs_both_its_sounds(string off, string[] heard)
    {
        var door = Touchable<ClickAnd2StateAnimation>(made =>
        {
            made.m_OnSound = PickSounds.Metal;
            made.m_OffSound = off;
            made.m_Animation = made.Node.Add(() => new OptiTwoStateAnimation { m_Animation = Turning(made.Node) });
        });
        // Loading turns the door to 90 with no time run and plays nothing, which is why the list
        // of sounds below starts with the first tap.
        door.ApplyState(new BoolMicroSaveData { ValueB = true });
        Assert.Equal(90, door.Node.LocalAngles.Z, 1f);

        // The loaded state is on, so the first tap switches off and plays the off sound, and the
        // second switches on. That gives the order Wood, Metal. The 1.1 seconds between them
        // outlast the clip.
        _island.Tap(Screen.Center);
        _island.Run(1.1f);
        Assert.Equal(0, door.Node.LocalAngles.Z, 1f);
        _island.Tap(Screen.Center);
        Assert.Equal(heard, _island.Sounds.Played);
        // The state already counts as on, though the clip has only just begun.
        Assert.True(((BoolMicroSaveData)door.GetState()!).ValueB);
    }

    [Fact]
    public void A_lid_turns_back_at_a_second_touch_and_is_shut_before_a_load()
    {
        var lid = Touchable<Simple2StateAnimationWithActionDown>(made =>
            made.m_Animation = made.Node.Add(() => new OptiTwoStateAnimation { m_Animation = Turning(made.Node) })
        );
        _island.Tap(Screen.Center);
        _island.Run(0.5f);
        // Half of the one-second clip has played, so the lid is near 45 degrees. The second touch
        // must turn it back from there without a jump, and 0.6 seconds are then enough to close
        // it.
        _island.Tap(Screen.Center);
        Assert.InRange(lid.Node.LocalAngles.Z, 30, 60);
        _island.Run(0.6f);
        Assert.Equal(0, lid.Node.LocalAngles.Z, 1f);

        // A silent toggle and PreLoad both put the lid at its end at once; no time is run before
        // either check.
        lid.ToggleState(true, silent: true);
        Assert.Equal(90, lid.Node.LocalAngles.Z, 1f);
        lid.PreLoad();
        Assert.Equal(0, lid.Node.LocalAngles.Z, 1f);
    }

    [Fact]
    public void A_loop_is_heard_only_while_held_and_allowed()
    {
        var tool = Touchable<AudioLoopOnDown>(made => made.m_Sound = CastleSounds.WaterLoop);
        IngameAudio.Instance.StartVolume();
        // These checks build on each other: the finger stays down while the sound is disabled and
        // enabled, so the loop has to resume without a new press.
        Assert.False(Hears(CastleSounds.WaterLoop, after: () => { }));
        Assert.True(Hears(CastleSounds.WaterLoop, after: () => _island.FingerDown(Screen.Center)));
        Assert.False(Hears(CastleSounds.WaterLoop, after: () => tool.SetSoundEnable(false)));
        Assert.True(Hears(CastleSounds.WaterLoop, after: () => tool.SetSoundEnable(true)));
        Assert.False(Hears(CastleSounds.WaterLoop, after: () => _island.FingerUp()));

        tool.SetAudio(CastleSounds.ClosetScroll, inGame: true);
        Assert.True(Hears(CastleSounds.ClosetScroll, after: () => _island.FingerDown(Screen.Center)));
        // The finger is still down here, so it is SetNoAudio that ends the loop.
        Assert.False(Hears(CastleSounds.ClosetScroll, after: tool.SetNoAudio));
    }

    [Fact]
    public void Sounds_and_particles_answer_the_finger_coming_and_going()
    {
        var prop = Touchable<AudioOnDown>(made =>
        {
            made.m_Sound = PickSounds.Clay;
            // An array of one makes the random choice predictable, so the exact order of sounds
            // can be compared.
            made.m_RandomSoundFromArray = [PickSounds.Ice];
            made.Node.Add(() => new AudioOnUp { m_Sound = DropSounds.Clay });
            made.Node.Add<ParticleEmitter>();
            made.Node.Add<EnableParticlesOnDown>();
        });
        var emitter = prop.Get<ParticleEmitter>()!;
        // The emitter must be off after loading, so that the press is seen to start it.
        prop.Run<InteractableObject>(part => part.PostLoad());
        Assert.False(emitter.Emitting);
        _island.FingerDown(Screen.Center);
        Assert.True(emitter.Emitting);
        _island.FingerUp();
        _island.Step();
        Assert.False(emitter.Emitting);
        Assert.Equal([PickSounds.Clay, PickSounds.Ice, DropSounds.Clay], _island.Sounds.Played);
    }

    [Fact]
    public void A_winding_button_gathers_speed_coasts_and_stops_at_the_clips_end()
    {
        var crank = Touchable<OptiMomentAnimationButton>(made =>
        {
            var wheel = new Node("Wheel");
            made.m_Animation = wheel.Add(() => new OptiMomentFactorAnimation { m_Animation = Turning(wheel) });
            made.m_Speed = 0.1f;
            made.m_Direction = 1;
        });
        _island.FingerDown(Screen.Center);
        _island.Run(1);
        _island.FingerUp();
        // The factor has to be read at the moment of release, for the wheel keeps turning during
        // the next second.
        var released = crank.m_Animation.GetF();
        _island.Run(1);
        Assert.InRange(released, 0.25f, 0.32f);
        // The second after release still adds something, but far less than the second under the
        // finger did.
        Assert.InRange(crank.m_Animation.GetF() - released, 0.04f, 0.08f);

        _island.FingerDown(Screen.Center);
        _island.Run(3);
        // The factor stops at exactly 1, and the direction falls to 0 although the finger is still
        // down.
        Assert.Equal((1, 0), (crank.m_Animation.GetF(), crank.m_CurDirection));
    }

    [Fact]
    public void A_creatures_clip_restarts_only_when_told_to_or_when_it_is_switched_on_again()
    {
        var bee = new Node("Bee");
        var player = bee.CanPlay(new MotionClip("Run", 2), new MotionClip("Fly", 3));
        var animator = bee.Add(() => new BeeAnimator { m_Animation = player });
        // An unknown clip yields Missing and leaves the first clip, Run, as the current one.
        Assert.Equal((BeeAnimator.Missing, "Run"), (animator.Play("Swim"), animator.GetLastAnimation()));

        animator.Play("Fly");
        _island.Run(1);
        // Playing the current clip again returns its length, 3, but leaves its time at about 1.
        Assert.Equal(3, animator.Play("Fly"));
        Assert.Equal(1, player["Fly"]!.Time, 0.05f);

        bee.SetActive(false);
        bee.SetActive(true);
        // Switching the node on again restarts the last clip, Fly, from 0 and does not fall back
        // to Run.
        Assert.Equal((true, false, 0), (player.IsPlaying("Fly"), player.IsPlaying("Run"), player["Fly"]!.Time));
    }

    [Fact]
    public void A_fader_takes_its_time_for_the_whole_way_and_then_reports_rest()
    {
        // The whole way of 100,000 takes 0.5 seconds, so each move of 0.125 covers a quarter,
        // 25,000.
        var fader = new IntervalMover(100_000, 0.5f, clamp: true);
        fader.Set(-1);
        var steps = new List<int>();
        // Move still returns true for the step that reaches 0, which is why 0 is in the list, and
        // false only for the one after it.
        while (fader.Move(0.125f))
        {
            steps.Add(fader.GetInt());
        }
        Assert.Equal([75_000, 50_000, 25_000, 0], steps);
    }

    private static ClipPlayer Turning(Node node) => node.CanPlay(new MotionClip("Turn", 1).Turn("", 0, 90));

    private bool Hears(string sound, Action after)
    {
        after();
        // The second gives a loop time to start or die away before it is judged.
        _island.Run(1);
        return _island.Sounds.IsAudible(sound);
    }

    private T Touchable<T>(Action<T> setUp)
        where T : Component, new()
    {
        // The fields are set while the stage is being built, so the component has them by its
        // first step.
        var made = Stage.Build(() => Sandbox.AddBody(new Node("Prop"), PhysicsBodyType.Click).Node.Add(setUp));
        _island.Step();
        return made;
    }

    /// <summary>
    /// Puts a counter in place of the button's action, so a test can tell one call from two.
    /// </summary>
    private sealed class CountingButton : PushUpInsideDoubleImageButton
    {
        public int Done { get; private set; }

        public override void Do() => Done++;
    }
}
