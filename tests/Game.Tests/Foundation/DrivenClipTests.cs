/*
 * Tests the components that drive a clip player or an animator: a lid with two states, a pose set
 * by a factor, two kinds of clip list, and a character that is animated only under conditions.
 * Most of them play Rise, which lifts the lid evenly from 0 to 1 within one second. Lift therefore
 * reads directly as the clip's position, and the expected heights can be worked out from the time
 * that has run.
 */
namespace Marrowvale.Game.Tests.Foundation;

public sealed class DrivenClipTests : IDisposable
{
    private readonly TestWorld _world = new();
    private readonly Node _root = new("Chest");
    private readonly Node _lid;

    /// <summary>
    /// The lid is made here because a field initializer cannot refer to _root, another instance
    /// field.
    /// </summary>
    public DrivenClipTests() => _lid = new Node("Lid", _root);

    private float Lift => _lid.LocalPosition.Y;

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// The linear easing matters: with a curve, height and elapsed time would no longer be the same
    /// number.
    /// </summary>
    private static MotionClip Rise() => new MotionClip("Rise", 1).MoveY("Lid", 0, 1).Eased(Ease.Linear);

    [Fact]
    public void A_lid_reverses_from_where_it_is_and_reports_only_the_end_it_reaches()
    {
        var player = _root.CanPlay(Rise());
        var calls = new List<string>();
        var lid = _root.Add(() => new OptiTwoStateAnimation { m_Animation = player });
        lid.SetAnimationEndMethod(open => calls.Add($"end {open}"));
        lid.AddEvent(new OTADelegateTimeEvent(() => calls.Add("half"), true, 0.5f));
        lid.Play(true, false);
        _world.Run(0.75f);
        lid.Play(false, false);
        _world.Run(0.25f);
        // The lid had reached 0.75 when it was reversed, so a quarter of a second brings it to
        // 0.5. Had it jumped to the open end first, it would be at 0.75.
        Assert.Equal(0.5f, Lift, 0.04f);
        _world.Run(1);
        Assert.Equal((0f, false), (Lift, player.Enabled));

        lid.Play(true, true);
        _world.Step();
        // An immediate play poses the lid at 0.999, just short of the clip's end, and switches the
        // player off within one step.
        Assert.Equal(0.999f, Lift, 0.0001f);
        Assert.False(player.Enabled);
        // "half" is there once although the lid passed the middle in both directions. "end True"
        // is missing because the first opening was reversed before its end and the immediate one
        // reports nothing.
        Assert.Equal(["half", "end False"], calls);
    }

    [Fact]
    public void A_lid_that_is_hidden_in_mid_swing_comes_back_at_the_end_it_was_heading_for()
    {
        var player = _root.Plays(Rise());
        _root.Add(() => new OptiTwoStateAnimation { m_Animation = player }).Play(true, false);
        _world.Run(0.2f);
        // Only 0.2 seconds have been played. After the node is shown again, the lid must neither
        // stay at 0.2 nor go on from there, but stand at the open end.
        _root.SetActive(false);
        _root.SetActive(true);
        _world.Step();
        Assert.Equal(0.999f, Lift, 0.0001f);
    }

    [Fact]
    public void A_factor_is_posed_in_one_frame_and_can_glide_to_a_target()
    {
        var player = _root.CanPlay(Rise());
        var plant = _root.Add(() => new OptiPlayToTimeAnimation { m_Animation = player, m_F = 0.2f });
        _world.Step();
        Assert.Equal(0.2f, Lift, 0.001f);

        plant.PlayTo(0.5f, false);
        _world.Run(0.25f);
        // The glide from 0.2 to 0.5 is half done after a quarter of a second: 0.2 + 0.3 / 2 =
        // 0.35.
        Assert.Equal(0.35f, Lift, 0.001f);
        _world.Run(0.4f);
        Assert.Equal((0.5f, false, false), (plant.GetF(), plant.m_IsPlaying, player.Enabled));
    }

    [Fact]
    public void A_list_animation_loads_clips_fades_them_into_themselves_and_drops_the_old_copies()
    {
        // The key is put together from the fixed folder "Animations", the component's m_FolderName
        // and the clip name, so all three must agree with the fields set below.
        Catalog.AddTemplate(
            "Animations/Chest/Rise",
            () => new Node().Add(() => new OptiListAnimationTemplate { Clip = Rise().Looping() }).Node
        );
        var player = _root.CanPlay();
        var list = _root.Add(() =>
            new OptiListAnimation
            {
                m_Animation = player,
                m_FolderName = "Chest",
                m_InitialAnimation = "Rise",
            }
        );
        _world.Run(0.5f);
        list.Play("Rise");
        list.Play("Missing");
        // Playing Rise again adds a second copy that fades in over the first. The unknown name
        // adds nothing and disturbs nothing.
        Assert.Equal(2, player.Clips.Count);

        _world.Run(0.75f);
        Assert.Single(player.Clips);
        // The new copy began at zero when Play was called. Had it kept the old copy's phase, 1.25
        // seconds of looping would give 0.25.
        Assert.Equal(0.75f, Lift, 0.001f);
    }

    [Fact]
    public void A_list_controller_skips_marked_repeats_and_rests_on_a_still_pose()
    {
        var player = _root.CanPlay();
        _root.Add(() =>
            new OptiAnimationListClip
            {
                m_ClipName = "Rise",
                m_Clip = Rise().Looping(),
                DoNotDuplicateInSequence = true,
            }
        );
        _root.Add(() =>
            new OptiAnimationListClip { m_ClipName = "Sit", m_Clip = new MotionClip("Sit").MoveY("Lid", -1) }
        );
        var list = _root.Add(() =>
            new OptiAnimationListController { m_Animation = player, m_InitialAnimation = "Rise" }
        );
        list.Play("Rise", 0.2f);
        list.Play("Missing", 0.2f);
        // Rise is already the current clip and is marked against repeats, so no second copy
        // appears. An unknown name leaves the current clip as it is.
        Assert.Equal((1, "Rise"), (player.Clips.Count, list.GetCurClipName()));

        _world.Run(0.5f);
        list.Play("Sit", 0.2f);
        _world.Run(0.5f);
        // Sit holds a single height and does not move, so once the fade is over the player can be
        // switched off with the lid at -1.
        Assert.Equal((1, -1f, false), (player.Clips.Count, Lift, player.Enabled));

        list.Play("Rise", 1);
        _world.Step();
        // The fade lasts a second, so after one step the lid must still be close to the resting
        // pose, although the player had been off.
        Assert.Equal(-1, Lift, 0.05f);
        list.Clear();
        Assert.Empty(player.Clips);
    }

    [Fact]
    public void A_character_races_to_a_pose_and_then_moves_only_while_seen_and_out_of_the_tray()
    {
        var animator = _root.Follows(new StateGraph().State(Rise().Looping()));
        var wrapper = _root.Add(() => new CharacterAnimatorBase { m_Animator = animator });
        var saver = _root.Add(() => new OptiCharacterAnimator { m_Animator = animator, m_CAnimator = wrapper });
        // Before anything sees the character, the animator runs many times faster than normal to
        // reach a pose, and within 12 steps it is switched off.
        Assert.InRange(animator.Speed, 10, 30);
        _world.Step(12);
        Assert.False(animator.Enabled);

        new Node("Camera") { Position = Vec3.Back * 10 }.Add<Camera>();
        // The pass sits on the lid beside the sprite and refers to the saver on the root, which
        // links the two nodes.
        _lid.Add(() => new OptiCharacterAnimationPass { m_Animator = saver });
        _lid.Add(() => new SpriteView { Sprite = Sprite.Of(new PixelTexture(8, 8)) });
        _world.Step(2);
        Assert.Equal((true, 1f), (animator.Enabled, animator.Speed));

        saver.EnableBySelector(false);
        _world.Step(8);
        // The selector does not act at once: the animator still runs after 8 steps and is off
        // after 12, although the sprite has not moved out of view.
        Assert.Equal((true, 1f), (animator.Enabled, animator.Speed));
        _world.Step(4);
        Assert.False(animator.Enabled);
    }
}
