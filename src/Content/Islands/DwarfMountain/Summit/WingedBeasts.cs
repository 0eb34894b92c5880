/*
 * Builds the Dragon and the griffin, which share a behaviour model and two helpers: AddMotion
 * gives a beast its body states and its wing clips, and AddBody its trunk, saddle, washing and
 * dragger. The griffin then gets a swinging tail. The Dragon gets a neck made of a chain of atoms,
 * on which AddHead hangs the head and AddHandle the point by which it is pulled. Those three must
 * run in that order, as the later ones use the atoms of the first.
 */
using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>The Dragon and the griffin, who take off with a rider in the saddle.</summary>
[ToyBox]
internal static class WingedBeasts
{
    /// <summary>Marks the creatures that fit a nest.</summary>
    public const string Tag = "WingedBeast";

    /// <summary>
    /// The lying state of the Dragon. WingBeats lowers the body by 0.34 for this name and by 0.52
    /// for any other, such as the griffin's "Lay2".
    /// </summary>
    public const string Lay = "Lay";

    /// <summary>
    /// The limit, measured from the neck's first atom, for both controllers and for the handle. It
    /// is kept in one place because a handle allowed further than the neck would part from the
    /// head.
    /// </summary>
    private const float NeckReach = 2.1f;

    public static Toy Dragon()
    {
        var toy = Toy.Of<DragonBehaviourModel>(BeastWords.Sheet["Dragon"]);
        var dragon = toy.AddCharacter<Dragon>(Voice.Dragon, widthInTray: 2.9f, scaleInTray: 0.56f);
        toy.AddFace<DragonEmotions>("BigDragonEater");
        toy.AddMotion<DragonAnimator>(Lay, WingBeats.OfDragon());
        var dragger = toy.AddBody<DragonDragger>();
        toy.Add<DragonSelectificator>();

        // The listed names must be those of the clips from WingBeats.Ears, as the ears are
        // switched by name.
        dragon.m_Ears = toy.Add(() =>
            new DragonEars { m_Animation = toy["Face"].Plays(WingBeats.Ears()), m_Animations = ["Calm", "Pricked"] }
        );
        dragon.m_Hairs = toy["Crest"].Plays(WingBeats.Ruffling());
        // Breathing has a player of its own on the barrel, so it goes on whatever the body and
        // wings are doing.
        dragon.m_AltAnimation = toy["Barrel"].Plays(new MotionClip("Breathe", 3.4f).Looping().ScaleY("", 1, 1.025, 1));
        // The rotator was made inside AddBody, so the dragger has to exist by now.
        dragon.m_AltRotator = dragger.m_Rotator;
        dragon.m_Fire = [Breath(toy["Fire"])];

        // AddNeck also fills dragon.m_Lines, which the dragger copies on the next line and the
        // depth component takes further down. Either of them would miss the neck's curve if moved
        // above this call.
        var neck = AddNeck(toy, dragon);
        dragger.m_Lines = [.. dragon.m_Lines];
        dragger.m_Head = AddHead(toy, neck);
        AddHandle(toy, dragon, neck);
        toy.UseDepth<DragonDynamicPosition>().m_Lines = dragon.m_Lines;
        Bodies.Shaped(toy["Crest"], toy.Art["Crest"], PhysicsBodyType.Click, toy);
        Bodies.Shaped(toy["Ear"], toy.Art["Ear"], PhysicsBodyType.Click, toy);
        Bodies.Shaped(toy["Tail"], toy.Art["Tail"], PhysicsBodyType.Click, toy);
        // Pairs each atom with the next, so atoms a, b, c, d give the capsules a-b, b-c and c-d. A
        // capsule starts on one atom and has its far end bound to the other, so it stretches and
        // turns with the neck.
        foreach (var (from, to) in neck.Zip(neck.Skip(1)))
        {
            Bodies.Capsule(from, Vec2.Zero, Vec2.Zero, 0.4f, PhysicsBodyType.Click, toy).m_BObject = to;
        }
        return toy;
    }

    public static Toy Griffin()
    {
        // The tag is what the nest's and the toadstool's holders ask for. The Dragon is given none
        // here.
        var toy = Toy.Of<DragonBehaviourModel>(BeastWords.Sheet["Griffin"]).Tagged(Tag);
        toy.AddCharacter<Horse>(new Voice(300, 0.85, Growl: 0.45), widthInTray: 2.6f, scaleInTray: 0.62f);
        toy.AddFace<GriffinEmotions>("EagrifEater");
        // Keeps the wings' player that AddMotion returns, because the selectificator below needs
        // the same one as the animator.
        var wings = toy.AddMotion<GriffinAnimator>("Lay2", WingBeats.OfGriffin());
        toy.AddBody<GriffinDragger>().m_Lines = AddTail(toy);
        toy.Add(() =>
            new GriffinSelectificator { m_AltAnimation = wings, m_Hairs = toy["Crest"].Plays(WingBeats.Ruffling()) }
        );
        toy.Add(() =>
            new HeadRoller
            {
                m_Transform = toy["Head"],
                m_AutoMin = -8,
                m_AutoMax = 8,
                m_S1Time = 0.8f,
                m_S2Time = 1.4f,
            }
        );
        Bodies.Capsule(toy["Head"], new(-0.05f, 0.45f), new(0.1f, 0.75f), 0.8f, PhysicsBodyType.Click, toy);
        Bodies.Shaped(toy["Ruff"], toy.Art["Ruff"], PhysicsBodyType.Click, toy);
        Bodies.Shaped(toy["Tuft"], toy.Art["Tuft"], PhysicsBodyType.Click, toy);
        return toy;
    }

    /// <returns>The wings' player.</returns>
    private static ClipPlayer AddMotion<T>(this Toy beast, string lying, MotionClip[] wings)
        where T : WingedAnimator, new()
    {
        // The body follows a graph of states on "Model", while the wings play separate clips on
        // "Body" beneath it, so wings and posture can change independently.
        var player = beast["Model"].Follows(WingBeats.Body(lying));
        var animator = beast.Add(() => new T { m_Animator = player, m_AltAnimation = beast["Body"].Plays(wings) });
        // These are linked in a chain: this one holds the animator and the player, and the pass on
        // the barrel holds this one, so they must be made in this order.
        var thrift = beast.Add(() => new OptiCharacterAnimator { m_CAnimator = animator, m_Animator = player });
        beast["Barrel"].Add(() => new OptiCharacterAnimationPass { m_Animator = thrift });
        return animator.m_AltAnimation;
    }

    /// <summary>Adds the trunk, by which a beast is dragged, washed and ridden.</summary>
    private static T AddBody<T>(this Toy beast)
        where T : GriffinDragger, new()
    {
        const float OverCoat = -0.025f;
        var trunk = beast["Body"];
        beast.Add<DragonBehaviourDecision>();
        beast.Add<CharacterSnapper>();
        beast
            .Part("Saddle")
            .AddSeat(
                Poses.Ride,
                () => new DragonCharacterSH { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh }
            );
        // The trunk's capsule is made here for touches, and the same function is handed to
        // MakeWashable below, which picks the role itself. Washing and touching thus share one
        // shape.
        AddTrunk(PhysicsBodyType.Click);
        // Both beasts need all of these names, as nodes and as drawings, since each outline is
        // taken from the art.
        foreach (var part in (string[])["Wing", "FarWing", "Fore", "FarFore", "Hind", "FarHind", "Leather"])
        {
            Bodies.Shaped(beast[part], beast.Art[part], PhysicsBodyType.Click, beast);
        }
        // Snapping has a smaller body of its own, low on the trunk, so that the wide touch shapes
        // do not count when the beast is set down.
        Bodies.Circle(trunk, new(0, -0.3f), 0.7f, PhysicsBodyType.Snapper, beast);
        Patches.AddSlots(
            trunk,
            OverCoat,
            1.2f,
            new(-0.7f, 0.1f),
            new(-0.3f, -0.2f),
            new(0.25f, -0.25f),
            new(0.8f, 0.1f)
        );
        Patches.MakeWashable(beast, AddTrunk);

        // The rotator is added while the dragger's fields are being filled in, so the dragger
        // returned here already has it.
        return beast.Add(() =>
            new T
            {
                m_Model = beast["Model"],
                m_CharacterSnapperHolderTransform = beast["Saddle"],
                m_Center = trunk,
                m_Rotator = beast.Add(() =>
                    new DragonRotator { m_Transform = beast["Tilt"], m_Rotation = new(0, 0, -1) }
                ),
            }
        );

        void AddTrunk(PhysicsBodyType role) =>
            Bodies.Capsule(trunk, new(-0.35f, -0.15f), new(0.6f, -0.15f), 0.85f, role, beast);
    }

    private static LineOnVerlet[] AddTail(Toy griffin)
    {
        var tail = griffin["Tail"];
        // The first three atoms are pinned to hold the root of the tail still; the others hang
        // from them under a slight downward pull.
        var atoms = griffin.AddChain("Tail", pinned: 3, gravity: new(0, -0.004f), inertia: 0.93f);
        tail.Get<VerletSystem>()!.SaveDefaultState();
        // The tuft rides on the last atom and takes its direction from the one before it, so the
        // chain needs at least two.
        griffin["Tuft"].SetParent(atoms[^1]);
        griffin["Tuft"].Add(() => new RotationFromTransforms { m_Center = atoms[^1], m_Direction = atoms[^2] });
        // Two strands run through the same atoms. The second is narrower by 0.06, which leaves
        // 0.03 of the first showing as an edge on either side.
        return [Strand("#a5622c", 0.18f), Strand("#f6bd58", 0.12f)];

        LineOnVerlet Strand(string colour, float width)
        {
            // The end atoms are given twice, so that the outermost stretches too have a point on
            // each side: atoms a, b, c make the curve a, a, b, c, c.
            var strand = tail.AddCurve(
                [atoms[0], .. atoms, atoms[^1]],
                line =>
                {
                    line.Colour = Rgba.Hex(colour);
                    line.Width = width;
                }
            );
            // The strand is reckoned in the tail's own space, so it moves and mirrors along with
            // the griffin.
            strand.m_UseWorldPositions = false;
            strand.m_LocalizationTransform = tail;
            return strand;
        }
    }

    /// <summary>
    /// Builds the neck, stores its curve in dragon.m_Lines and returns the atoms from the body to
    /// the head.
    /// </summary>
    private static Node[] AddNeck(Toy toy, Dragon dragon)
    {
        // A slack neck bows a little upwards, as a swan's does.
        var atoms = toy.AddChain("Neck", pinned: 1, gravity: new(0, 0.012f), inertia: 0.8f);
        // The chain's own motion leaves this last atom alone; the controllers from AddHandle move
        // it. With the first atom pinned as well, only those in between swing freely.
        atoms[^1].Get<VerletAtom>()!.Stable = true;
        toy["Neck"].Get<VerletSystem>()!.SaveDefaultState();
        toy["Root"]
            .Add(() =>
                new BodyLineRoughtificator
                {
                    m_Pre = toy["Pre"],
                    m_Active = atoms[^1],
                    m_PreLimitation = new(-0.1f, 0.4f),
                }
            );

        var skin = new Material { Texture = BeastWords.Sheet["NeckSkin"].Sprite.Texture };
        // The curve begins at "Pre" instead of a doubled first atom, which lets the neck leave the
        // body at an angle that can be steered. It tapers from 0.8 to 0.64 towards the head.
        var curve = toy["Neck"]
            .AddCurve(
                [toy["Pre"], .. atoms, atoms[^1]],
                line =>
                {
                    line.Material = skin;
                    line.StartWidth = 0.8f;
                    line.EndWidth = 0.64f;
                }
            );
        curve.m_Material = skin;
        curve.m_FlipFalse = new(1, 0);
        curve.m_FlipTrue = new(-1, 1);
        dragon.m_Lines = [curve];
        return atoms;
    }

    /// <summary>
    /// Hangs the head on the neck's last atom and turns it with a share of the neck's lean. Head
    /// and face are both mirrored, so for a face beneath the head the two cancel, -1 * -1 = 1, and
    /// it is seen as drawn.
    /// </summary>
    private static DragonHeadRotator AddHead(Toy toy, Node[] neck)
    {
        const float ShareOfLean = 0.3f;
        var head = toy["Head"];
        head.SetParent(neck[^1]);

        // The rotator expects a head that looks to the right, and mirrors it.
        head.LocalScale = toy["Face"].LocalScale = new(-1, 1, 1);
        // Scaling an angle also scales a full turn, to 360 * 0.3 = 108. Leans of 350 and -10
        // degrees are the same direction but come out as 105 and -3, and the value for the flip
        // makes up that difference of 108.
        return head.Add(() =>
            new DragonHeadRotator
            {
                m_DirAtom = neck[^1],
                m_CenAtom = neck[0],
                m_ZRotationMul = ShareOfLean,
                m_ZRotationOnFlip = 360 * ShareOfLean,
            }
        );
    }

    /// <summary>
    /// Makes two controllers that pull the same last atom: a slow one towards "Gaze", which the
    /// wing clips move, and a quick one towards the handle, for dragging by hand.
    /// </summary>
    private static void AddHandle(Toy toy, Dragon dragon, Node[] neck)
    {
        // Placed where the neck ends at this moment, so the head does not jerk when the first pull
        // begins.
        var handle = toy["Model"].MarkAt("Handle", neck[^1].Position);
        dragon.m_AnimationController = Pulls(toy["Gaze"], 5);
        dragon.m_DragController = Pulls(handle, 18);
        handle.Add(() =>
            new DragonVerletInteractableObject { m_Dragon = dragon, m_Controller = dragon.m_DragController }
        );
        handle.Add(() => new VerletDynamicBehaviourModel { m_Origin = neck[0], m_Distance = NeckReach });

        // Lies on the face but belongs to the handle, unlike the other touch bodies, which belong
        // to the toy. A hand on the face therefore pulls the head and not the whole Dragon.
        var body = Bodies.Capsule(
            toy["Face"],
            new(-0.65f, 0.3f),
            new(0.15f, 0.6f),
            0.7f,
            PhysicsBodyType.Click,
            handle
        );
        // The one assignment gives the body to the follower and to the dragon alike.
        body.Node.Add<UpdateColliderWhenVisible>(follow => follow.m_Body = dragon.m_DragBody = body);

        // Needs the atoms and the chain's system from AddNeck. Both controllers stop at the same
        // distance from the first atom.
        VerletController Pulls(Node from, float speed) =>
            from.Add(() =>
                new VerletController
                {
                    m_A = neck[^1].Get<VerletAtom>()!,
                    m_System = toy["Neck"].Get<VerletSystem>()!,
                    m_Speed = speed,
                    m_LimitTransform = neck[0],
                    m_LimitDistance = NeckReach,
                }
            );
    }

    /// <summary>
    /// The fire blows to the left and 6 degrees downwards, since 180 is straight left, and the
    /// negative fall makes it curl up again. At 4.5 to 6 units a second for 0.4 to 0.55 s, a puff
    /// gets about 1.8 to 3.3 units far. The emitter is returned switched off.
    /// </summary>
    private static ParticleEmitter Breath(Node mouth) =>
        mouth
            .Emits(Bits.Puff, Bits.Billow)
            .Stream(55)
            .Towards(186, (4.5, 6), 16)
            .Falling(-3)
            .Living((0.4, 0.55))
            .Sized((0.7, 1.05))
            .Swelling()
            .Tilted(40)
            .Turning(Hues.Lemon, Hues.Gold, Hues.Orange, Hues.Red)
            .Off();
}
