/*
 * Builds the stations where a diamond's colour, shape and size can be changed, and the showcase
 * that wants one particular diamond. Most stations follow one pattern: a holder takes the diamond,
 * a clip plays, and events in that clip call the component at the moment the change should happen.
 * The buttons, flasks and doors around a holder are made with a reference to it, so it has to
 * exist before them. Moving an event in a clip therefore moves the change itself, not just its
 * look.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DwarfMountain;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>Where diamonds are dyed, cut, grown and weighed, until one of them fits the showcase's lock.</summary>
internal static class Laboratory
{
    /// <summary>
    /// The cutter and the laser both name this one method in their clip events and tell the moments
    /// apart by the key that goes with it.
    /// </summary>
    private const string KeyFrame = nameof(InteractableObject.AnimationKeyFrame);
    /// <summary>
    /// The lock and its hint both use this shape number, so the picture cannot show a different
    /// shape from the one that fits.
    /// </summary>
    private const int Heart = 3;

    public static void Furnish(Floor room)
    {
        room["BigCog"].Spins(24);
        room["SmallCog"].Spins(-38);
        AddDyeWorks(room.Prop("DyeWorks"));
        AddCutter(room.Prop("Cutter"));
        AddLaser(room);
        AddBalance(room.Prop("Balance"));
        AddShowcase(room);
        // None of these three fits the showcase as it lies, for the lock wants shape 3 in red:
        // they have shapes 5, 2 and 8 in yellow, green and blue.
        room.Put(Diamonds.CutDiamond, at: "GemSpot1").Cut(5, DiamondColors.Yellow);
        room.Put(Diamonds.CutDiamond, at: "GemSpot2").Cut(2, DiamondColors.Green);
        room.Put(Diamonds.CutDiamond, at: "GemSpot3").Cut(8, DiamondColors.Blue, DiamondSize.Small);
    }

    private static void AddDyeWorks(Prop works)
    {
        var tank = works.Part("Tank");
        // The water starts in whatever colour a new changer holds, read back from the component,
        // so that what is seen in the tank agrees with its state from the beginning.
        var changer = tank.AddHolder(() =>
        {
            var it = new DiamondColorChanger { m_SnapTransformName = BottomSnapperHolder.BottomMark };
            (it.m_ColorFront, it.m_ColorBack) = WaterOf(it.m_ColorEnum);
            it.m_BackWater1 = tank["Deep"].Get<Drawable>()!;
            it.m_BackWater2 = tank["Surface"].Get<Drawable>()!;
            it.m_FrontWater = tank["Near"].Get<Drawable>()!;
            it.m_Bubbles = tank["Bubbles"].Bubbles().Stream(4).Within(0.7, 0.2).Living((0.9, 1.2));
            it.m_Steam = tank["Steam"].Steam().Stream(1.5).Sized((0.3, 0.5));
            // The two dyeing clips share their movement and differ in one event: only the first
            // calls TweenColors, at 0.05, well before the diamond itself changes at 0.5.
            it.m_Animation = tank.Root.Plays(
                new MotionClip(DiamondColorChanger.IdleClip, 3).Looping().Bob("Float", 0.05),
                Dyeing(DiamondColorChanger.ChangeClip).Event(0.05, nameof(DiamondColorChanger.TweenColors)),
                Dyeing(DiamondColorChanger.SnapChangeClip)
            );
            return it;
        });
        tank.SnapsWith(CastleSounds.WaterSplash, ParticleType.FRS_WaterSplashForSnap);
        tank["Celebration"].Add<AchievementMarker>();
        tank.Jolts(PickSounds.Glass);
        works.Part("Stand").Jolts(PickSounds.Metal);
        works.Part("Funnel").Jolts(PickSounds.Metal);

        // The stream first grows downward to its full length by 0.2, then keeps its width until
        // 0.7 and thins away to nothing.
        var pour = new MotionClip(DiamondColorChangerBottle.PourClip, 0.7f)
            .Squash("Glass", 1, (0.2, 0.82), 1.08, 1)
            .Show("Stream", from: 0.05)
            .ScaleY("Stream", 0, (0.2, 1), 1)
            .ScaleX("Stream", 1, (0.7, 1), 0);
        // The flasks are found by name, BlueDye for Blue and so on, so a new value in
        // DiamondColors needs a flask of that name in the prop. All of them share one pouring clip
        // and the one changer.
        foreach (var colour in Enum.GetValues<DiamondColors>())
        {
            var flask = works.Part($"{colour}Dye").SoundsOnTouch(MountainSounds.ButtonPop);
            flask.Add<DiamondColorChangerBottle>(bottle =>
            {
                bottle.m_Changer = changer;
                bottle.m_ColorType = colour;
                (bottle.m_FrontColor, bottle.m_BackColor) = WaterOf(colour);
                bottle.m_Animation = flask.Root.Plays(new MotionClip(DiamondColorChangerBottle.IdleClip), pour);
            });
        }
    }

    /// <summary>
    /// The tank and the flasks both take their water from here, so a flask shows the colour that it
    /// brings to the tank. The palette must have at least three entries, as the front uses index 2
    /// and the back index 1.
    /// </summary>
    private static (Rgba Front, Rgba Back) WaterOf(DiamondColors colour) =>
        (Diamonds.Palette(colour)[2], Diamonds.Palette(colour)[1]);

    /// <summary>
    /// The effects come at 0.42, the sound at 0.44 and the change at 0.5, so the splash has begun
    /// by the time the diamond takes its new colour.
    /// </summary>
    private static MotionClip Dyeing(string name) =>
        new MotionClip(name, 1.3f)
            .MoveY("Float", 0, 0.3, 0.1, 0)
            .Turn("Float", 0, 12, -12, 8, 0)
            .ScaleY("Surface", 1, 1.6, 0.8, 1.4, 1)
            .Event(0.42, nameof(DiamondColorChanger.Effects))
            .Event(0.44, nameof(DiamondColorChanger.SoundEffects))
            .Event(0.5, nameof(DiamondColorChanger.Change));

    /// <summary>
    /// The parts depend on one another in a fixed order: the door needs its swing, the changer
    /// needs the door, and the door's click and the two arrows need the changer.
    /// </summary>
    private static void AddCutter(Prop cutter)
    {
        var hatch = cutter.Part("Hatch");
        var swing = hatch.TwoWay(new MotionClip("Open", 0.35f).ScaleX("Leaf", 1, -0.35));
        // The casts require that ToOpen and ToShut are drawn as single circles; a body of another
        // shape would make them throw while the room is being built.
        var door = hatch.Add(() =>
            new DiamondShapeChangerDoor
            {
                m_Animation = swing,
                m_On = true,
                m_ColliderOpen = (PhysicsSingleCircle)hatch.AddBodies(PhysicsBodyType.Click, "ToOpen")[0],
                m_ColliderClose = (PhysicsSingleCircle)hatch.AddBodies(PhysicsBodyType.Click, "ToShut")[0],
            }
        );
        var changer = cutter
            .Touchable()
            .AddHolder(() =>
                new DiamondShapeChanger
                {
                    m_SnapTransformName = BottomSnapperHolder.BottomMark,
                    m_Doors = door,
                    m_Button = cutter["Start"],
                    m_ShapeIconParent = AddIcons(cutter["Icons"]),
                    m_Animation = cutter.Root.Plays(new MotionClip(DiamondShapeChanger.IdleClip), Cutting()),
                }
            );
        cutter["Celebration"].Add<AchievementMarker>();
        cutter.Stirs(EverydayWords.Bulge());

        // The works answer for themselves, since a touch on the cutter starts it.
        cutter.Part("Works").Jolts(PickSounds.Metal);
        hatch.Add(() => new DiamondShapeChangerDoorClick { m_Changer = changer, m_Door = door });
        // The arrows differ only in their step, -1 for the previous shape and 1 for the next.
        foreach (var (name, delta) in ((string, int)[])[("Previous", -1), ("Next", 1)])
        {
            var arrow = cutter.Part(name).Touchable();
            arrow.Add(() =>
                new DiamondShapeChangerFormButton
                {
                    m_Changer = changer,
                    m_Delta = delta,
                    m_Button = arrow["Cap"],
                }
            );
        }

        // The saws stop revving before they set to work on a diamond.
        cutter.Stirs(
            new MotionClip("Rev", 0.4f)
                .Turn("LeftSaw", 0, -360)
                .Turn("RightSaw", 0, 360)
                .MoveY("LeftSaw", 0, -0.35, 0)
                .MoveY("RightSaw", 0, -0.35, 0)
        );
    }

    /// <summary>The row is magnified, so that the icons that wait beside the window are well behind its frame.</summary>
    private static Node AddIcons(Node row)
    {
        // The row's scale doubles the distance between icons, and each picture is halved again so
        // that it keeps its own size. The offset is halved too: for art centred at 3 it is -1.5,
        // which the row makes -3, so the icon comes out centred.
        const float Magnified = 2;
        row.LocalScale = new(Magnified, Magnified, 1);
        // Shapes are counted from 1. The first begins in the window at 0, and the others wait
        // aside.
        foreach (var shape in Enumerable.Range(1, Size_Count))
        {
            var icon = new Node($"Icon{shape}", row);
            icon.LocalPosition = new(shape == 1 ? 0 : DiamondShapeChanger.IconAside, 0);
            var art = Diamonds.Picture(shape, DiamondColors.Purple);
            var picture = art.Show(icon);
            picture.LocalScale = new(1 / Magnified, 1 / Magnified, 1);
            picture.LocalPosition = (-art.Bounds.Center / Magnified).WithZ(-Depths.SceneryStep);
        }

        return row;
    }

    /// <summary>
    /// The flash covers the moment of change: it appears at 0.45, is largest at 0.65, when the
    /// shape is swapped, and is gone by 0.85. The effect follows at 0.66. Both saws make three
    /// whole turns, 1080 degrees, so they stop exactly as they stood.
    /// </summary>
    private static MotionClip Cutting() =>
        new MotionClip(DiamondShapeChanger.ProcessClip, 1.7f)
            .Turn("Works", 0, 0.8, -0.8, 0.8, -0.8, 0.8, -0.8, 0, 0)
            .Turn("LeftSaw", 0, -1080)
            .Turn("RightSaw", 0, 1080)
            .MoveY("LeftSaw", 0, -0.4, -0.2, -0.5, 0)
            .MoveY("RightSaw", 0, -0.2, -0.5, -0.3, 0)
            .Active("Beacon", 1, (0.95, 0))
            .Active("Flash", 0, (0.45, 1), (0.85, 0))
            .Scale("Flash", 0, (0.45, 0), (0.65, 1.1), (0.85, 0), 0)
            .Event(0.65, KeyFrame, DiamondShapeChanger.ChangeKey)
            .Event(0.66, KeyFrame, DiamondShapeChanger.EffectKey);

    /// <summary>
    /// The table's holder, the arm and the beam are made first because the controller is given all
    /// three. The arm and the beam start disabled, and nothing in this method turns them on.
    /// </summary>
    private static void AddLaser(Floor room)
    {
        var table = room.Prop("LaserTable");
        var holder = table.AddHolder(() =>
            new DiamondSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark }
        );
        table.Answers(new MotionClip("Wobble", 0.8f).ScaleX("", 1, (0.25, 1.2), (0.55, 0.9), 1), PickSounds.Metal);
        var laser = room.Prop("Laser").Touchable();
        // The arm's three joints are nodes of the room, and its target is the laser, so it is the
        // limbs that reach for the laser and not the other way round.
        var arm = room["LaserRig"]
            .Add(() =>
                new JointedArm
                {
                    Shoulder = room["Shoulder"],
                    Elbow = room["Elbow"],
                    Wrist = room["Wrist"],
                    Target = laser,
                    Enabled = false,
                }
            );
        var beam = room["LaserRig/Beam"]
            .Add(() =>
                new LineView
                {
                    Width = 0.12f,
                    Enabled = false,
                    Material = new() { Colour = Hues.Pink },
                }
            );
        // The effect comes at 0.3 and the change at 0.5, the reverse of the cutter's order, so the
        // sparkle is already there when the diamond changes.
        var firing = new MotionClip("Fire", 0.6f)
            .Squash("Barrel", 1, 0.84, 1.14, 0.96, 1)
            .Event(0.3, KeyFrame, LaserController.EffectKey)
            .Event(0.5, KeyFrame, LaserController.ChangeKey);
        laser.Add(() => new LaserBehaviourModel { m_DragCenter = room["Pivot"] });
        laser.Add(() =>
            new LaserController
            {
                m_IK = arm,
                m_LaserHead = laser["Head"],
                m_LaserBeam = beam,
                m_Table = holder,
                m_LookPosition = table["Aim"],
                m_Particles = table["Aim"]
                    .Emits(Bits.Sparkle)
                    .Stream(30)
                    .Outwards((1, 2.4))
                    .Living((0.3, 0.6))
                    .Sized((0.2, 0.4))
                    .Off(),
                m_Animation = laser.Root.CanPlay(firing),
            }
        );
        laser.Stirs(
            new MotionClip("Hum", 1.1f).Squash("Barrel", 1, (0.1, 0.75), (0.25, 1.25), (0.45, 0.8), (0.7, 1.1), 1)
        );
        laser.SoundsOnTouch(PickSounds.Tesla);

        // The arm moves its limbs itself, so a touch only stirs the bracket and the joint.
        Thing
            .Over(room, room.Art["LaserRig"])
            .Touchable("Bracket/Housing")
            .Touchable("Shoulder/Upper")
            .Touchable("Shoulder/Elbow/Lower")
            .Answers(
                new MotionClip("Creak", 0.9f).Squash("Bracket", 1, 0.85, 1.1, 1).Scale("Joint", 1, 1.5, 0.8, 1),
                PickSounds.Metal
            );
    }

    /// <summary>
    /// The plates and the scales refer to each other. The scales are made first and given to each
    /// plate, and only then can they be told which plate is on which side.
    /// </summary>
    private static void AddBalance(Prop balance)
    {
        Thing[] pans = [balance.Part("LeftPan").Touchable(), balance.Part("RightPan").Touchable()];
        balance
            .Body(PhysicsBodyType.SnapperHolder, "LeftPan/Reach")
            .Body(PhysicsBodyType.SnapperHolder, "RightPan/Reach");
        var scales = balance.AddHolder(() =>
            new Scales
            {
                m_SnapTransformName = BottomSnapperHolder.BottomMark,
                m_AcceptableWidth = 1.2f,
                m_Animation = balance.Root.CanPlay(
                    Tipping(Scales.Position.Mid, Scales.Position.Down),
                    Tipping(Scales.Position.Mid, Scales.Position.Up),
                    Tipping(Scales.Position.Up, Scales.Position.Down)
                ),
            }
        );
        // ConvertAll keeps the order of the pans, so index 0 is the left plate and index 1 the
        // right.
        var plates = Array.ConvertAll(pans, pan => pan.Add(() => new ScalesPlate { m_Scales = scales }));
        scales.m_LeftSide = plates[0];
        scales.m_RightSide = plates[1];
        var rocking = balance.Root.CanPlay(
            new MotionClip("Rock", 1.2f).Wobble("", 5).Wobble("LeftPan", -16).Wobble("RightPan", -16)
        );
        balance.Part("Column").SoundsOnTouch(PickSounds.Metal).Add(() => new ShiverOnTouch { Shiver = rocking });
    }

    /// <summary>
    /// Positions are counted as steps from Mid, so a clip that begins there starts level. One step
    /// to the positive side turns the beam to 16 degrees, moves the left pan by -0.36 and the right
    /// by 0.36; a step to the negative side mirrors this. The pans have to move by opposite amounts
    /// to stay with the ends of the beam.
    /// </summary>
    private static MotionClip Tipping(Scales.Position from, Scales.Position to)
    {
        const double Degrees = 16;
        const double Drop = 0.36;
        var start = from - Scales.Position.Mid;
        var end = to - Scales.Position.Mid;
        return new MotionClip(Scales.ClipOf(from, to), 0.45f)
            .Turn("Beam", start * Degrees, end * Degrees)
            .MoveY("LeftPan", -start * Drop, -end * Drop)
            .MoveY("RightPan", start * Drop, end * Drop);
    }

    /// <summary>
    /// The dome is the gate, and the lock on its socket decides when it may lift, so the dome is
    /// made before the lock. What lies inside is the reward.
    /// </summary>
    private static void AddShowcase(Floor room)
    {
        var showcase = room.Prop("Showcase");
        var inside = showcase.Part("Inside").HoldsAnything(widest: 1.4f);
        var dome = showcase.AddGate<DomeAnimatedDoors>(
            new MotionClip("Lift", 1).MoveY("Dome", 0, 1.8),
            MountainSounds.Floor1.DiamondMachineClose,
            PickSounds.Null
        );
        dome.m_InsideTransform = inside;
        dome.m_UpParticles = [showcase["Stars"].Stars(14, 1, Hues.Party).Waiting()];

        var socket = showcase.Part("Lock").SoundsOnTouch(MountainSounds.Floor3.GlassKnock1);
        var keyhole = socket.AddLock(dome);
        // Shape, colour and size are all set here, so a red diamond of shape 3 also has to be big.
        // The hint's picture is given the shape and the colour but not the size.
        keyhole.m_Shape = Heart;
        keyhole.m_Color = DiamondColors.Red;
        keyhole.m_Size = DiamondSize.Big;
        keyhole.m_ZigZags = socket.AddFlies(around: new(0, 0.6f));
        keyhole.m_ZigZags.m_InitialyAlpha1 = false;
        keyhole.m_Hint = socket.Hints("DiamondLockHint", Diamonds.Picture(Heart, DiamondColors.Red), at: "Reach");
        socket.Stirs(new MotionClip("Throb", 0.7f).Scale("", 1, 0.82, 1.12, 0.97, 1));
        room.Put(MineToys.GemRattle, inside["Spot"]).Held();
    }
}
