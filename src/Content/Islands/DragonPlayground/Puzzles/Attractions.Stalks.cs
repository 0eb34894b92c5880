/*
 * Wires the two attractions that can be pulled: the stump with two eyes on stalks, and the dragon
 * in the wall. Both go through AddPull, which hangs a tether at "Root", lets the shapes named
 * "Touch..." take hold of it, and returns the controller that links tether, start and target. The
 * callers then add what differs, such as the curve that draws the neck, and hand the controllers
 * to the panel key that opens the attraction.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

// The attractions that come out on a neck or a stalk, and can be pulled by it.
internal static partial class Attractions
{
    /// <summary>
    /// Five of the eight entries are the cut diamond, and each entry becomes a template of its own
    /// in AddHoard, so repeats give an item more places in the list.
    /// </summary>
    private static Func<Toy>[] Hoard =>
        [
            Diamonds.CutDiamond,
            Food.Cupcake,
            Diamonds.CutDiamond,
            PlaygroundToys.StripedEgg,
            Diamonds.CutDiamond,
            Nursery.Ball,
            Diamonds.CutDiamond,
            Diamonds.CutDiamond,
        ];

    /// <summary>
    /// The key turns the cover by 112 degrees and holds the controllers of both eyes. The stump's
    /// own touches are wired apart from that.
    /// </summary>
    private static void AddEyes(KeyPanel panel, Prop stump)
    {
        var key = panel.AddKey<RovidavBigEyeButton>("EyeKey", 0, stump.Root.CanPlay(Opening().Turn("Cover", 0, 112)));
        // The second argument numbers the eyes, 0 for the left and 1 for the right, and ends up as
        // m_PriorityIndex.
        key.m_Controller = [AddEye(stump.Part("LeftEye"), 0), AddEye(stump.Part("RightEye"), 1)];
        key.Waits<EnigmaButtonActionWait>(stump["LeftEye"], stump["RightEye"]);
        var chuckle = stump.Root.CanPlay(new MotionClip("Chuckle", 0.9f).Squash("", 1, 0.9, 1.05, 0.93, 1.03, 1));
        var trunk = stump
            .Part("Trunk")
            .Answers(
                new MotionClip("Shake", 0.9f).Wobble("", 3),
                SoundClip.FromRecipe("Call_EyeStump", Voice.Critter.Giggle(3))
            )
            .With(it => it.Add(() => new ShiverOnTouch { Shiver = chuckle }));
        // The inside has a shape of its own but passes its touches to the trunk, so both give the
        // same giggle and shake.
        Bodies.Shaped(stump["Inside"], stump.Art["Inside"], PhysicsBodyType.Click, trunk);
        stump
            .Part("Cover")
            .Answers(new MotionClip("Bounce", 0.9f).ScaleY("", 1, 0.7, 1.25, 0.88, 1.06, 1), PickSounds.Hay);
    }

    /// <summary>
    /// Builds one eye with its stalk, lid and touch bodies, and returns its controller for the key.
    /// The part "Target" is the eyeball itself, so the controller moves the drawn ball directly.
    /// </summary>
    private static RovidavBigEyeController AddEye(Thing eye, int priority)
    {
        var ball = eye.Part("Target");
        var centre = eye["Centre"];
        // The centre takes the ball's depth, so moving between the two does not shift the eye in
        // front of or behind other parts.
        centre.LocalPosition = centre.LocalPosition.WithZ(ball.Root.LocalPosition.Z);
        // The ball's drawn place is kept in "Start", which AddPull hands to the controller as its
        // start.
        eye["Start"].LocalPosition = ball.Root.LocalPosition;
        // The ball is one of the curve's points, so the stalk follows wherever the ball is moved.
        eye["Stalk"].Curves([eye["Behind"], eye["Root"], ball, ball["Beyond"]], Hues.Green, Rgba.Hex("#3f8745"), 0.24f);
        // The lid has no height for the first nine tenths of the loop, grows to 1.2 at 0.95, and
        // is gone again at the end, which makes a short blink.
        ball["Lid"].Loops(Liveliness.Every(3.7f).ScaleY("", 0, (0.9, 0), (0.95, 1.2), 0));

        // The eye's bearings run clockwise, so the eye is mirrored.
        ball["Mirror"].LocalScale = new(-1, 1, 1);
        centre.Add<RovidavBigEyeSwitchToAuto>();
        // The automatic movement gets a marker of its own, starting at the centre, so the centre
        // itself can stay as its fixed reference.
        var auto = eye.Root.MarkAt("Auto", centre.Position);
        auto.Add(() =>
            new RovidavBigEyeAuto
            {
                m_Center = centre,
                m_Distance = 0.7f,
                m_NormalDistance = 0.14f,
                m_PriorityIndex = priority,
            }
        );

        var controller = AddPull<RovidavBigEyeController>(eye, ball, centre, reach: 4.5f);
        controller.m_AutoTransform = auto;
        controller.m_RotationTransform = ball["Pupil"];
        controller.m_PrevPoint = eye["Root"];

        var blink = eye.Root.CanPlay(new MotionClip("Blink", 0.8f).Squash("Target", 1, 0.82, 1.12, 0.95, 1));
        controller.Node.Add(() => new ShiverOnTouch { Shiver = blink });
        // The stalk's touch body is a straight capsule from the root to the centre. It is measured
        // here once and belongs to the grip, so the stalk can be seized as well as the ball.
        var stalk = (centre.Position - eye["Root"].Position).XY;
        Bodies.Capsule(eye["Root"], Vec2.Zero, stalk, Bodies.SmallestRadius, PhysicsBodyType.Click, controller.Node);
        return controller;
    }

    /// <summary>
    /// Wires the dragon and the stone before it. The key rolls the stone away, while the dragon's
    /// controller, face and mouth with its gifts all sit on the dragon.
    /// </summary>
    private static void AddDragon(KeyPanel panel, Prop dragon, Prop stone)
    {
        var head = dragon.Part("Head");
        var lookout = dragon["Lookout"];
        // Start, target and head must coincide before AddPull, which takes the first two as the
        // controller's start and target. Unlike the eye, the head is a separate node from its
        // target, because it is turned on its own.
        dragon["Start"].LocalPosition = dragon["Target"].LocalPosition = head.Root.LocalPosition;
        var controller = AddPull<RovidavWallDragonController>(dragon, head, lookout, reach: 5.2f);
        controller.m_AnimationTransform = lookout;
        controller.m_RotationTransform = head;
        controller.m_To = dragon["Target"];
        controller.m_AngleSpeed = 200;

        // The head is drawn tipped back, so that it looks ahead at the end of its slanting neck.
        controller.m_AutoRotationValue = new(0, 0, 32);
        // The neck is drawn through the target marker and not through the head, so it follows
        // whatever moves that marker.
        controller.m_Line = dragon["Neck"]
            .Curves(
                [dragon["Behind"], dragon["Root"], dragon["Target"], dragon["Beyond"]],
                Rgba.Hex("#ea5a4f"),
                Rgba.Hex("#a83a38"),
                0.62f
            );
        // The lookout sways about its place and returns to 0 on both axes, so the loop closes
        // without a jump.
        lookout.Loops(Liveliness.Every(6).MoveX("", 0, -0.3, 0, 0.2, 0).MoveY("", 0, 0.3, -0.2, 0.25, -0.1, 0));
        AddFace(dragon);

        // The disc travels 2.8 units while turning 100 degrees, about what a disc of radius 1.6
        // does when it rolls: 1.6 * 1.745 = 2.79.
        var rolling = Opening().MoveX("Disc", 0, 2.8).Turn("Disc", 0, -100);
        var key = panel.AddKey<RovidavWallDragonButton>("DragonKey", 9, stone.Root.CanPlay(rolling));
        key.m_Controller = controller;
        key.m_MouthObject = AddHoard(dragon.Part("Lips"));

        // The shut stone keeps fingers from a gift, which arrives when the dragon's bodies are off already.
        key.m_ColliderClosed = stone.AddBodies(PhysicsBodyType.InteractionBlock, "Shut")[0];
        key.Waits<EnigmaButtonActionWait>(dragon);
        stone
            .Touchable("Disc")
            .Answers(
                new MotionClip("Knock", 1).Scale("Disc", 1, 1.07, 1, 1.03, 1).Wobble("Disc", 12),
                PickSounds.Stone
            );

        var nod = dragon.Root.CanPlay(
            new MotionClip("Nod", 0.9f).Squash("Head", 1, 0.88, 1.08, 0.96, 1).Turn("Jaw", 0, 24, 4, 18, 0)
        );
        // The same nod answers a touch on the grip and one on the dragon, so both must share this
        // one player.
        controller.Node.Add(() => new ShiverOnTouch { Shiver = nod });
        dragon.SoundsOnTouch(RovidavSounds.HeadPick).LetsScroll().Add(() => new ShiverOnTouch { Shiver = nod });
    }

    /// <summary>
    /// Gives the dragon a voice, eyes and a moving jaw without making it a full figure.
    /// </summary>
    private static void AddFace(Prop dragon)
    {
        dragon.Add<CharacterNoGuiBase>().SetParameters(new DataCharacterBase { m_EmotionSound = Voice.Dragon.Takes() });
        dragon.Add<CharacterSound>();
        dragon.Add(() => new CharacterEyes { m_Eyes = dragon["Eyes"] });
        // The neutral clip is empty but needed as a named state beside the laugh, whose jaw starts
        // and ends at 12 so that it loops smoothly.
        MotionClip[] jaws = [new("Neutral"), new MotionClip("Laugh", 0.4f).Looping().Turn("Jaw", 12, 24, 12)];
        dragon.Add(() => new WallDragonEmotions { m_Animation = dragon["Mouth"].CanPlay(jaws) });
    }

    /// <summary>
    /// Makes the holder in the lips first, since the mouth object, which makes the gifts, is given
    /// it.
    /// </summary>
    private static WallDragonMouthObject AddHoard(Thing lips)
    {
        var holder = lips.AddHolder(() =>
            new WallDragonSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark }
        );
        return lips.Add(() =>
            new WallDragonMouthObject
            {
                m_Holder = holder,
                m_PossibleObjectsToCreate = [.. Hoard.Select(Toys.Template)],
            }
        );
    }

    /// <summary>The owner has the markers "Root", "Start" and "Target"; a finger on the end takes it from where it hovers.</summary>
    private static T AddPull<T>(Thing owner, Thing end, Node hover, float reach)
        where T : StalkController, new()
    {
        // The tether hangs at the owner's root, with its end at the hover point. It supplies the
        // VerletController that is read below, so it has to come first.
        var grip = owner["Root"].AddTether(hover.Position, reach);
        // A drawn part joins the touch area by its name alone: any direct child of the end that
        // begins with "Touch", in that exact case, becomes a body which pulls the grip.
        foreach (var shape in end.Art.Children.Where(part => part.Name.StartsWith("Touch", StringComparison.Ordinal)))
        {
            Bodies.Shaped(end[shape.Name], shape, PhysicsBodyType.Click, grip);
        }
        grip.Add(() => new AudioOnDown { m_RandomSoundFromArray = [RovidavSounds.HeadPick] });
        grip.Add(() => new AudioOnUp { m_Sound = RovidavSounds.HeadDrop });
        return grip.Add(() =>
            new T
            {
                m_TargetTransform = owner["Target"],
                m_StartTransform = owner["Start"],
                m_DragTransform = grip.Get<VerletController>()!.m_A.Node,
            }
        );
    }
}
