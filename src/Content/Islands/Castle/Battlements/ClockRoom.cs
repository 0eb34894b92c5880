/*
 * Furnishes the clock end of the wing and builds the two toys that belong to it. Furnish places
 * props on marks of the floor, and the helpers give them holders, clips and behaviour components
 * that refer to one another. The harpsichord comes before its chair, because the chair's holder is
 * handed the harpsichord component and its note emitter. Holders recognise the two toys by the
 * names of their factory methods, and the first state takes the clock and harpsichord components
 * as keys for their starting records.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The wall clock with its fairy, and the harpsichord.</summary>
[ToyBox]
internal static class ClockRoom
{
    /// <summary>
    /// Degrees about the upright axis. Hinge multiplies it by 1 or -1, so the left door is sent to
    /// 155 and the right one to -155.
    /// </summary>
    private const float DoorSwing = 155;
    /// <summary>
    /// The star's state graph uses this name for the condition and for the starting value, and the
    /// two have to agree.
    /// </summary>
    private const string Playing = "Play";

    private static ArtSheet Sheet => BattlementsWing.Sheet("ClockRoom");

    public static Toy ClockFairy()
    {
        var fairy = Toy.Of<FairyBehaviourModel>(Sheet["ClockFairy"]).Sounds(CastleSounds.MagicDust, DropSounds.Clothes);
        var flight = fairy.Get<FairyBehaviourModel>();
        flight.m_ModelTransform = fairy["Hover"];
        flight.m_RotatorTransform = fairy["Lean"];
        var dust = fairy["Dust"].Sparkles().Stream(26).Within(0.3).Falling(1.5).Coloured(Hues.Gold, Hues.Pink);
        // Key times are fractions of the clip: the eyes narrow to 0.1 at 0.94 of 2.4 seconds,
        // about 2.26 seconds in, and are open again at 0.98, before the loop restarts.
        var flutter = new MotionClip("Flutter", 2.4f)
            .Looping()
            .ScaleX("LeftWing", WingBeats())
            .ScaleX("RightWing", WingBeats())
            .Sway("Arm", 14)
            .Sway("Legs", 9)
            .ScaleY("Eyes", 1, (0.9, 1), (0.94, 0.1), (0.98, 1), 1)
            .Eased(Ease.Linear);
        return fairy.Moves(flutter).EmitsWhileHeld(dust).Snaps().FitsTray();

        // Thirteen keys alternate between 1 and 0.55, which folds the wings six times a loop. The
        // odd count makes the last key equal the first, so the loop joins without a jump.
        static ClipKey[] WingBeats() => [.. Enumerable.Range(0, 13).Select(i => (ClipKey)(i % 2 == 0 ? 1 : 0.55))];
    }

    /// <summary>The star whirls everywhere but in its moon, and draws a ribbon of light behind it.</summary>
    public static Toy ShootingStar()
    {
        var star = new Toy(Sheet["ShootingStar"]).Sounds(CastleSounds.MagicDust, DropSounds.Glass).Snaps().FitsTray();
        var whirl = new MotionClip("Whirl", 4).Looping().Spin("Star", -1);
        // The parameter starts at 1, so a new star whirls until something sets it to 0.
        var player = star.Root.Follows(new StateGraph().State("Still").While(Playing, whirl).Parameter(Playing, 1));
        player.KeepsState = true;
        var tail = star["Tail"].Sparkles().Stream(4).Coloured(Hues.Gold);
        // The ribbon narrows from 0.4 to nothing, and its end has the same colour at zero alpha,
        // so it fades out without a change of hue.
        tail.Node.Add(() =>
            new TrailView
            {
                StartWidth = 0.4f,
                EndWidth = 0,
                StartColour = Rgba.Hex("#ffe48a"),
                EndColour = Rgba.Hex("#ffe48a").WithAlpha(0),
            }
        );
        star.Add(() => new ModifyTrailOnDown { m_Particles = tail });
        return star.OnPalm();
    }

    public static void Furnish(Floor wing)
    {
        AddClock(wing);
        var moon = wing.Prop(Sheet["MoonHook"], at: "MoonSpot");
        // The moon gets its holder before the star is put on its spot as held.
        AddMoon(moon);
        wing.Put(ShootingStar, moon["Spot"]).Held();
        var harpsichord = AddHarpsichord(wing);
        wing.Island.FirstState.Set(harpsichord, new BoolMicroSaveData { ValueB = true });
        AddChair(wing, harpsichord);
    }

    private static void AddMoon(Prop moon)
    {
        // The star is accepted by the name of its factory method. Renaming ShootingStar carries
        // over to here through nameof, but not to the text key of its drawing.
        moon.AddHolder(
            () => new ScrollingSH_WithAnim { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapNames = [nameof(ShootingStar)] }
        );
        moon.Answers(new MotionClip("Rock", 0.9f).Wobble("", 22).Scale("", 1, 1.15, 0.97, 1), PickSounds.Glass);
    }

    /// <summary>
    /// The clock, the fairy's holder and the hands point at one another. ClockClick is therefore
    /// made first, and the other two are written back into it once they exist.
    /// </summary>
    private static void AddClock(Floor wing)
    {
        var prop = wing.Prop(Sheet["WallClock"], at: "ClockSpot").Touchable();
        // The holder gets this list and the first state gets its first entry, so the fairy starts
        // in the very place that the holder looks after.
        var spots = Spots.MakeRoom(prop, [prop["Spot"]], Spots.Room);
        prop["Pendulum"].Plays(new MotionClip("Swing", 2).Looping().Sway("", 13));

        var nook = prop.Part("Nook");
        var clock = prop.Add(() =>
            new ClockClick
            {
                m_LeftDoorTween = Hinge(prop["LeftDoor"], 1),
                m_RightDoorTween = Hinge(prop["RightDoor"], -1),
                m_FaceAnimator = prop["Face"].CanPlay(new MotionClip("Strike", 1.5f).Scale("", 1, 1.14, 1, 1.14, 1)),
                m_Animation = nook.TwoWay(FairyExit()),
            }
        );
        clock.m_FairySH = nook.AddHolder(
            () => new FejaSH { m_Clock = clock },
            new() { m_SnapNames = [nameof(ClockFairy)], m_Effect = ParticleType.MagicDust },
            spots
        );
        clock.m_ClockTime = prop.Add(() =>
            new ClockTime
            {
                m_Hours = prop["Hours"],
                m_Minutes = prop["Minutes"],
                m_Clock = clock,
            }
        );

        // The clock's record shuts the doors once the fairy is inside, which puts her out of reach.
        wing.Island.FirstState.Set(clock, new BoolMicroSaveData());
        wing.Island.FirstState.Add(nameof(ClockFairy), spots[0], wing).Held();
    }

    /// <summary>
    /// The tween is made disabled, so the door stays as drawn until something starts it. Its 0.45
    /// seconds go with FairyExit, which keeps the fairy in place for the first 0.2 of 2.2 seconds,
    /// or 0.44; a slower door would still be opening as she comes forward.
    /// </summary>
    private static TweenLocalRotation Hinge(Node door, int side) =>
        door.Add(() =>
            new TweenLocalRotation
            {
                m_To = new(0, side * DoorSwing, 0),
                duration = 0.45f,
                method = UITweener.Method.EaseInOut,
                Enabled = false,
            }
        );

    /// <summary>The fairy waits for the doors, bows, and loops out into the room.</summary>
    private static MotionClip FairyExit() =>
        new MotionClip("Exit", 2.2f)
            .MoveZ("Spot", 0, (0.2, 0), (0.25, -1.2), -1.2)
            .Eased(Ease.Linear)
            .MoveX("Spot", 0, (0.4, 0), (0.58, -0.7), (0.78, 0.5), 1.7)
            .MoveY("Spot", 0, (0.25, 0), (0.4, 0.15), (0.58, -0.4), (0.78, -1.3), -1.5)
            .Turn("Spot", 0, (0.25, 0), (0.4, -8), (0.58, 16), (0.8, -18), 0)
            .Scale("Spot", 1, (0.25, 1), (0.45, 1.25), 1);

    private static Harpsichord AddHarpsichord(Floor wing)
    {
        var prop = wing.Prop(Sheet["Harpsichord"], at: "HarpsichordSpot").Touchable();

        // The lid rests shut. The notes are enlarged, since the harpsichord makes them too small for this room.
        prop["Lid"].LocalScale = new(1, 0, 1);
        prop["Notes"].LocalScale = new(2.2f, 2.2f, 1);
        // The lid overshoots to 1.08 at 0.65 of the half second, then settles at 1, while the top
        // is squeezed to half its height in the first fifth.
        var open = Lid("Open", 0.5f, 0, (0.65, 1.08), 1).ScaleY("Top", 1, (0.2, 0.5), 0.5);
        // The lid is down at 0.7, bounces up to 0.05 and ends at 0, the height at which it rests.
        var close = Lid("Close", 0.4f, 1, (0.7, 0), (0.85, 0.05), 0);
        // Nothing leads back to Shut. Close ends at height 0 and so serves as the shut pose from
        // then on, and the lid can reopen from there.
        var lid = new StateGraph()
            .State("Shut")
            .State(open)
            .State(close)
            .Link("Shut", "Open", When.On(Harpsichord.OpenedParameter), fade: 0)
            .Link("Open", "Close", When.Off(Harpsichord.OpenedParameter), fade: 0.05f)
            .Link("Close", "Open", When.On(Harpsichord.OpenedParameter), fade: 0.05f);
        var harpsichord = prop.Add(() =>
            new Harpsichord
            {
                m_Animator = prop.Root.Follows(lid),
                m_MusicParticles = prop["Notes"].Music().Within(0.5, 0.2).Waiting(),
            }
        );
        prop.LetsScroll();
        return harpsichord;

        // The lid rests at height 0, so its keys have to be real heights; as multiples of the
        // resting height they would all come to 0.
        static MotionClip Lid(string name, float seconds, params ClipKey[] heights) =>
            new MotionClip(name, seconds).ScaleY("Lid", heights).Absolute();
    }

    private static void AddChair(Floor wing, Harpsichord harpsichord)
    {
        var chair = wing.Prop(Sheet["HarpsichordChair"], at: "ChairSpot");

        // The spots share their room, since only one is ever taken.
        Spots.MakeRoom(chair, [chair["Spot3"]], SeatWords.Room);
        // The player's holder shares the harpsichord's own emitter, so the notes rise from the
        // instrument and not from the chair. It accepts figures by tag, which keeps other toys off
        // the seat.
        chair.AddHolder(
            () =>
                new HarpsichordChairSHA
                {
                    m_SnapTransformName = Rig.SeatMark,
                    m_Emotion = ExpressionType.Pleasure,
                    m_Harpsichord = harpsichord,
                    m_Particles = harpsichord.m_MusicParticles,
                    m_LeftHandBusy = true,
                    m_RightHandBusy = true,
                },
            new DataSnapperHolderAnimation { m_StateName = [Poses.PlayKeys], m_SnapTags = [Figure.Tag] },
            chair.All("Spot")
        );
        chair.Jolts(PickSounds.Wood);
    }
}
