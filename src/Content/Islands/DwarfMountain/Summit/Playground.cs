/*
 * Furnishes a floor with things to play on. AddPlayground takes each prop to its spot and hands it
 * to a helper, which adds the seat or holder, the touches and the clips; only the pool is finished
 * in place. The clips are built here from tracks that name nodes below the one that plays them,
 * with an empty path for that node itself. Swung turns a function of the angle into keys for both
 * the steady swinging and the push, and Boings gives the trampoline and the toadstool their
 * sounding nets.
 */
using Marrowvale.Content.Horses;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Content.Islands.DwarfMountain.SummitWing;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The swing, the two trampolines, the frog's slide with its pool, and the telescope.</summary>
internal static class Playground
{
    /// <summary>
    /// Clip events carry this name along with their key. Taking it with nameof keeps the text in
    /// step when the member is renamed.
    /// </summary>
    private const string KeyFrame = nameof(AnimationKeyFramePass.KeyFrame);

    public static void AddPlayground(this Floor wing)
    {
        AddSwing(wing.Prop(Props["Swing"], at: "SwingSpot"));
        AddTrampoline(wing.Prop(Props["Trampoline"], at: "TrampolineSpot"));
        AddToadstool(wing.Prop(Props["Toadstool"], at: "ToadstoolSpot"));
        AddSlide(wing.Prop(Props["FrogSlide"], at: "FrogSpot"));
        AddTelescope(wing.Prop(Props["Telescope"], at: "TelescopeSpot"));
        wing.Prop("Pool")
            .Touchable()
            .LetsScroll()
            .Add(() =>
                new WaterPool
                {
                    m_ParticleType = ParticleType.WaterSplashEffect,
                    m_SoundType = CastleSounds.WaterSplash,
                }
            );
    }

    private static void AddSwing(Prop swing)
    {
        // The seat comes before the touches below, because each ShiverOnTouch asks the prop for
        // its Swing component.
        swing.AddSeat(
            Poses.Swing,
            () =>
                new Swing
                {
                    m_Animation = swing.Root.Plays(
                        Swinging(Swing.IdleClip, 3.4f, 1.5),
                        Swinging(Swing.LoopClip, 2.2f, 17)
                    ),
                    m_Emotion = ExpressionType.Laugh,
                    m_AcceptGinats = false,
                    m_LeftHandBusy = true,
                    m_RightHandBusy = true,
                }
        );
        swing
            .Answers(
                new MotionClip("Creak", 0.9f).Squash("Beam", 1, (0.2, 0.8), (0.5, 1.12), (0.75, 0.96), 1),
                PickSounds.Wood
            )
            .LetsScroll();

        // Only an empty seat can be pushed, since a rider swings by itself.
        var swings = swing.Root.CanPlay(
            Swung("Push", 2.4f, share => 16 * (1 - share) * Math.Sin(2 * Math.Tau * share))
        );
        var seat = swing.Part("Empty").SoundsOnTouch(PickSounds.Wood);
        Push(seat);
        seat.Add<StandardStaticByPassBehaviourModel>();
        Push(swing);

        // Both touchable things get the same player, so the seat and the frame start one and the
        // same push. Its clip makes two full swings that die away: an eighth of the way in, the
        // angle is 16 * 7/8 * 1 = 14 degrees, and at the end it is 0, so the swing finishes
        // hanging straight.
        void Push(Thing touched) =>
            touched.Add(() => new ShiverOnTouch { Shiver = swings, EmptySeat = swing.Get<Swing>() });
    }

    /// <summary>
    /// One whole sine wave fills the clip, so it starts and ends at 0 and loops without a jump.
    /// With 17 degrees the ropes reach 17 a quarter of the way through and -17 at three quarters.
    /// </summary>
    private static MotionClip Swinging(string name, float seconds, double degrees) =>
        Swung(name, seconds, share => degrees * Math.Sin(Math.Tau * share)).Looping();

    /// <summary>The seat stays level, on the arc of its ropes' ends.</summary>
    private static MotionClip Swung(string name, float seconds, Func<double, double> degreesAt)
    {
        // Must match the ropes as drawn, or the seat drifts off their ends. At 17 degrees the seat
        // stands 3.45 * sin 17 = 1.01 to the side and 3.45 * (1 - cos 17) = 0.15 higher than at
        // rest.
        const double Rope = 3.45;
        const int Steps = 24;
        // Takes 25 angles for 24 steps, so that both ends of the clip have a key. Without the
        // cast, whole-number division would make the share 0 for every key but the last.
        double[] angles = [.. Enumerable.Range(0, Steps + 1).Select(i => degreesAt((double)i / Steps))];
        return new MotionClip(name, seconds)
            .Turn("LeftRope", Keys(angle => angle))
            .Turn("RightRope", Keys(angle => angle))
            .MoveX("Seat", Keys(angle => Rope * Math.Sin(angle * Maths.Deg2Rad)))
            .MoveY("Seat", Keys(angle => Rope * (1 - Math.Cos(angle * Maths.Deg2Rad))));

        // Ropes and seat are worked out from the same list of angles, so they agree at each key. A
        // separate sampling for one track would let the seat slip from the ropes.
        ClipKey[] Keys(Func<double, double> value) => [.. angles.Select(angle => (ClipKey)value(angle))];
    }

    private static void AddTrampoline(Prop trampoline)
    {
        var giving = new MotionClip("Give", 0.95f)
            .MoveY("Net", 0, -0.16, 0.12, -0.05, 0)
            .ScaleY("Net", 1, 1.3, 0.85, 1.1, 1);
        // One player serves the seat, and its clip brings its own sound along.
        var net = Boings(trampoline, giving, MountainSounds.Floor3.Trampoline1);
        trampoline
            .Touchable()
            .AddSeat(Poses.Trampoline, () => new Trampoline { m_Animation = net, m_Emotion = ExpressionType.Laugh })
            .m_SnapTransformName = "";
    }

    private static void AddToadstool(Prop toadstool)
    {
        var giving = new MotionClip("Give", 0.95f).Squash("Net", 1, 0.72, 1.12, 0.95, 1);
        // A jump of one second: up to 1.5 at 0.42, slowing as it rises, and back to 0 at 0.84,
        // speeding up as it falls. The landing key goes out at 0.82, just before the feet arrive,
        // and the dip to -0.15 at 0.92 follows it. Moving one of these times means moving the
        // others.
        var jumping = new MotionClip("Jump", 1)
            .Looping()
            .MoveY("", 0, (0.42, 1.5, Ease.OutQuad), (0.84, 0, Ease.InQuad), (0.92, -0.15), 0)
            .Squash("Spot", 1.06, (0.42, 1), (0.82, 1.05), (0.92, 0.86), 1.06)
            .Event(0.82, KeyFrame, SnapperHolderKeyframes.LandingKey);
        // Sits on the node that plays the jump and has the whole toadstool as its root, so the
        // landing key sent by the clip gets from there to the prop.
        toadstool["Jump"].Add(() => new AnimationKeyFramePass { m_Root = toadstool });
        // Net and jumper have separate players: the net's clip runs once for each bounce, while
        // the jumper's loops. The tags let in figures, ponies and winged beasts, and there is a
        // single spot.
        toadstool.AddHolder(
            () =>
                new TrampolineNonAnimating
                {
                    m_Animation = Boings(toadstool, giving, MountainSounds.Floor3.Trampoline2),
                    m_CharacterAnimation = toadstool["Jump"].CanPlay(jumping),
                    m_Emotion = ExpressionType.Laugh,
                },
            new() { m_SnapTags = [Figure.Tag, Ponies.Tag, WingedBeasts.Tag] },
            Spots.MakeRoom(toadstool, [toadstool["Spot"]], SeatWords.Room)
        );
        // The holder must already be there, because a touch replays the net's own player, taken
        // from it. A hand on the stem or the net therefore looks and sounds like a landing.
        toadstool
            .Touchable("Net")
            .Touchable("Stem")
            .Add(() =>
                new PlayAnimationOnceOnDown { m_AnimationToPlay = toadstool.Get<TrampolineNonAnimating>().m_Animation }
            );
    }

    /// <summary>
    /// The sound is a part of the clip, 0.02 in, so whatever starts the player also makes the
    /// noise. The prop is made audible first to have something to sound from.
    /// </summary>
    private static ClipPlayer Boings(Prop prop, MotionClip clip, string sound)
    {
        prop.Audible();
        return prop.Root.CanPlay(clip.Heard(0.02, sound));
    }

    private static void AddSlide(Prop frog)
    {
        // Sliding is passed as a function, because the clip is built for a given landing place,
        // 8.2 or 10.2. The path is the same up to x = 6.9 at three quarters of the clip, about
        // 1.58 s, and only the last stretch differs. The release key goes out at 0.99, or 2.08 s,
        // and the clip holds its last pose, so the child does not spring back to the top.
        frog.Touchable().SlidesDown(Sliding, landsAt: (8.2, 10.2));
        frog.LetsScroll();

        // Squashes the frog's own node, while the lick and the look move the tongue and the eyes,
        // so the three can overlap without fighting over a track.
        var croak = frog["Frog"]
            .CanPlay(new MotionClip("Croak", 0.9f).Squash("", 1, (0.2, 0.91), (0.5, 1.06), (0.75, 0.98), 1));
        frog.Add(() => new PlayAnimationOnceOnDown { m_AnimationToPlay = croak });
        frog.Stirs(new MotionClip("Lick", 0.8f).MoveY("Tongue", 0, (0.35, 0.24), (0.65, -0.08), 0));
        frog["Eyes"].Plays(new MotionClip("Look", 6).Looping().MoveX("", 0, 0, 0.03, 0.03, 0));
        frog["Spray"].Drops().Stream(14).Towards(30, (1.6, 2.4), 14).Living(0.55).Sized((0.14, 0.24));
    }

    /// <summary>A child slides down the tongue, off its tip, and through the air to just above the water.</summary>
    private static MotionClip Sliding(string name, double landsAt) =>
        new MotionClip(name, 2.1f)
            .Ending(ClipEnd.Hold)
            .MoveX("Slider", 0, (0.2, 0.05), (0.38, 1.3), (0.5, 2.8), (0.6, 4.3), (0.7, 6.2), (0.75, 6.9), landsAt)
            .MoveY(
                "Slider",
                0,
                (0.2, 0),
                (0.38, -0.15),
                (0.5, -1.25),
                (0.6, -2.4),
                (0.7, -2.65),
                (0.75, -2.35),
                (0.87, -1.7),
                -2.9
            )
            .Turn("Slider", 0, (0.3, 0), (0.5, -22), (0.66, -6), (0.78, 16), 0)
            .Event(0.99, KeyFrame, FrogSlide.ReleaseKey);

    private static void AddTelescope(Prop telescope)
    {
        // The tube's two-state component is fetched again here, because the seat below takes it as
        // its animation. Tapping the tube and sitting down thus work on one shared state instead
        // of two that could disagree. Raising goes to -36 degrees and settles back to -32.
        var swivel = telescope
            .Part("Tube")
            .With(tube =>
                tube.Add(() =>
                    new ClickAnd2StateAnimation
                    {
                        m_Animation = tube.TwoWay(new MotionClip("Raise", 0.6f).Turn("", 0, -36, -32)),
                    }
                )
            )
            .Get<ClickAnd2StateAnimation>();
        telescope["Pupil"]
            .Plays(
                new MotionClip("Look", 3.2f)
                    .Looping()
                    .MoveX("", 0, -0.08, -0.08, 0.07, 0.07, 0)
                    .MoveY("", 0, 0.1, -0.1, 0.12, 0, 0)
            );
        // The barrel and the ocular are named separately, as they lie under the tube and turn with
        // it.
        telescope
            .Touchable()
            .Touchable("Tube/Barrel")
            .Touchable("Tube/Ocular")
            .AddSeat(
                Poses.Peer,
                () =>
                    new TelescopeSHA
                    {
                        m_Animation = swivel,
                        m_Sound = MountainSounds.Lever,
                        m_Eye = telescope["Eye"],
                        m_EyePosition = telescope["Eyepiece"],
                        m_Emotion = ExpressionType.Wow,
                        m_AcceptGinats = false,
                        m_RightHandBusy = true,
                    }
            )
            .m_SnapTransformName = "";
        // The eye is squeezed to a tenth of its height between 0.15 and 0.23 s of this half
        // second, then opens again.
        telescope.Answers(new MotionClip("Blink", 0.5f).ScaleY("Eye", 1, (0.3, 0.1), (0.45, 0.1), 1), PickSounds.Metal);
    }
}
