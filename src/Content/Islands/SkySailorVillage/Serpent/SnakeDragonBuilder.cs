/*
 * Assembles a dragon from a placed body, a separate head on a movable point and a neck of bones
 * drawn as a line between them. The constructor lays out the nodes that the rest relies on, and
 * Build then adds face, neck, behaviour and logic in that order. Clips, dragging and the neck work
 * through points that start at the same resting place under one reach node. Build returns the
 * logic with its island fields still to be filled in by the caller.
 */
using Marrowvale.Content.Dragons;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Puts the snake dragon together: coils, a neck of bones, and a head that eats, speaks and breathes fire.</summary>
internal sealed class SnakeDragonBuilder
{
    private const float HeadDepth = -5;

    /// <summary>The dragon's fire is just before the camp fire that it lights, but behind people there.</summary>
    private const float FireDepth = 2.1f;
    /// <summary>
    /// The line is drawn 1.68 wide at its start and 1.4 at its end, and half of this value, 0.7, is
    /// the radius of the click capsules, so sight and touch change together.
    /// </summary>
    private const float NeckWidth = 1.4f;
    /// <summary>
    /// Around the pull centre, 15.5 right of the wing's origin, this spans 7.5 to 23.5, which takes
    /// in the swing at 9.5 and the lair at 21.05.
    /// </summary>
    private const float PullRadius = 8;

    private readonly Prop _dragon;
    private readonly Thing _head;

    /// <summary>The space in which the head moves. Right of its origin, the head turns round.</summary>
    private readonly Node _reach;
    /// <summary>
    /// Carries the head. It is the processing point of the behaviour, while the drag point is a
    /// node of its own, so a pull can lead without being the head's position.
    /// </summary>
    private readonly Node _headPoint;
    private readonly Node _dragPoint;
    private readonly Node _pullCentre;

    public SnakeDragonBuilder(Floor wing, string at)
    {
        var origin = wing.Root.Position.XY;
        _dragon = wing.Prop(Sheet["SnakeDragon"], at).Touchable();
        // The reach must exist before AtRest is called, since the points made there become its
        // children.
        _reach = _dragon.Root.MarkAt("Reach", (origin + SnakeDragonNeck.Pivot).WithZ(HeadDepth));
        _pullCentre = _dragon.Root.MarkAt("PullCentre", origin + new Vec2(15.5f, 0));
        _headPoint = AtRest("HeadPoint");
        _dragPoint = AtRest("DragPoint");
        _head = Thing.On(_headPoint, Sheet["Head"]);
        foreach (var shape in (string[])["Touch", "TouchFrill", "TouchHorns"])
        {
            // The head hangs on its own point, so its shapes name the dragon as the owner of their
            // clicks.
            Bodies.Shaped(_head[shape], _head.Art[shape], PhysicsBodyType.Click, _dragon);
        }
    }

    private static ArtSheet Sheet => VillageIsland.Sheet("Serpent/Dragon");

    /// <returns>The dragon's logic, which has yet to be told about the island.</returns>
    public SnakeDragonLogic Build(SnapperHolder treeHolder)
    {
        // The face comes first: the drinker is looked up from the eater, and the neck needs the
        // eater's node as its mouth.
        var eater = AddFace();
        var drinker = eater.Get<MouthDrinker>()!;
        AddNeck(eater.Node);

        var grip = _head["Grip"];
        // The grip moves before the lip is placed, because the lip's depth is worked out from the
        // grip's new one, four rooms lower in z. Swapping the lines would leave one room less
        // between them.
        grip.LocalPosition += Vec3.Back * Spots.Room;
        _head["Lip"].Position = _head["Lip"].Position.WithZ(grip.Position.Z - (4 * Spots.Room));
        var behaviour = _dragon.Add(() =>
            new SnakeDragonDynamicBehaviour
            {
                m_DraggingTransform = _dragPoint,
                m_ProcessingTransform = _headPoint,
                m_ParentizeTransform = grip,
                m_ParentizeSnapPositionTransform = grip,
                m_Eater = eater,
                m_Drinker = drinker,
                m_TreeHolder = treeHolder,
                m_CenterTransform = _pullCentre,
                m_MaxDistance = PullRadius,
                m_Animation = AddClips(),
                m_FruitCreator = _head["Lips"]
                    .Add(() => new ObjectInstanceCreator { m_PossibleObjectsToCreate = [Toys.Template(Food.Apple)] }),
            }
        );
        // The logic gets the same eater, drinker and holder as the behaviour, so both act on one
        // state. The spout is stored first and then shaped, and it starts off.
        var logic = _dragon.Add<SnakeDragonLogic>(it =>
        {
            it.m_Behaviour = behaviour;
            it.m_Eater = eater;
            it.m_Drinker = drinker;
            it.m_TreeHolder = treeHolder;
            it.m_WaterParticles = _head["Breath"].Then("Spout");
            it.m_WaterParticles.Drops()
                .Stream(90)
                .Within(0.12)
                .Towards(172, (3, 4.8), 22)
                .Living((0.8, 0.95))
                .Sized((0.28, 0.45))
                .Off();
        });

        // After a mere tap, the roar of the dragon's fire is over before it can be heard.
        _dragon.SoundsOnTouch(RovidavSounds.FireSpit);
        return logic;
    }

    /// <summary>
    /// Rest is measured from the wing's origin, but the parent already stands at the pivot, so the
    /// pivot is taken off again: pivot + (18.2, 2.6) - pivot leaves the point at (18.2, 2.6) from
    /// the origin.
    /// </summary>
    private Node AtRest(string name) =>
        new(name, _reach) { LocalPosition = SnakeDragonClips.Rest - SnakeDragonNeck.Pivot };

    private MouthEater AddFace()
    {
        // The with expression makes a changed copy, so the shared Voice.Dragon keeps its own pitch
        // and growl.
        var voice = (Voice.Dragon with { Pitch = 125, Growl = 0.4 }).Takes();
        _dragon.Add<CharacterNoGuiBase>().SetParameters(new DataCharacterBase { m_EmotionSound = voice });
        _dragon.Add<PrimitiveCharacterBehaviourDecision>();
        _dragon.Add<CharacterSound>();
        _dragon.Add(() => new CharacterEyes { m_Eyes = _head["Eyes"] });
        _dragon.Add(() => new SnakeDragonEmotions { m_Animation = _head["Mouth"].CanPlay(SnakeDragonClips.Faces) });

        _head["Dreams"]
            .Emits(Bits.Snore)
            .Stream(1.1)
            .Towards(80, (0.6, 0.7), 14)
            .Living((2.2, 2.6))
            .Sized((0.6, 0.85))
            .Swaying(0.1)
            .Off();
        _head["Dreams"].Add<CharacterZzz>();
        return _head["Lips"].AddMouth("BigDragonEater", reach: 1);
    }

    private void AddNeck(Node mouth)
    {
        var neck = SnakeDragonNeck.AddBones(_reach, _headPoint, _head, _dragon["Neck"].Position.Z);
        var fire = _head["Breath"]
            .Then("Fire")
            .Flames()
            .Stream(55)
            .Within(0.1)
            .Towards(190, (4.5, 6.5), 22)
            .Living((0.45, 0.6))
            .Sized((0.8, 1.25))
            .Off();
        // Replaces the depth that the flames get from the head and keeps their x and y. It is set
        // once, as an offset under the head's Breath node.
        fire.Node.Position = fire.Node.Position.WithZ(FireDepth);
        // The animation target must bear the name Target, because the clips find the node they
        // move by that name.
        _dragon.Add(() =>
            new SnakeDragonNeckCenter
            {
                m_AnimationTarget = AtRest(SnakeDragonClips.Target),
                m_DragTarget = _dragPoint,
                m_NeckPosition = neck,
                m_Fire = fire,
                m_MouthTransform = mouth,
            }
        );

        var skin = _dragon["Neck"]
            .Add(() =>
                new LineView
                {
                    Material = new Material { Texture = Sheet["NeckSkin"].Sprite.Texture },
                    StartWidth = NeckWidth * 1.2f,
                    EndWidth = NeckWidth,
                    TextureLength = Sheet["NeckSkin"].Sprite.Bounds.Width,
                }
            );
        // The last two bones give way to nape and nose, so the count stays the same: six bones
        // would give four bones and two marks. Both ends are then left out of the touchable
        // stretch, and at least two bones are needed.
        _dragon.Add<TurningNeck>(line =>
        {
            // The end of the neck goes by marks on the head itself, so that the two never part.
            line.m_Transforms = [.. neck.m_DestinationTransforms[..^2], _head["Nape"], _head["Nose"]];
            line.m_LineRenderer = skin;
            line.m_Head = neck;
            line.m_HermitePointsCount = 8;
            MakeTouchable(line.m_Transforms[1..^1]);
        });
    }

    /// <summary>
    /// Pairs each node with the one after it, so four nodes give three capsules and the last node
    /// gets none. The capsule starts with both points at zero and is tied to its neighbour through
    /// m_BObject.
    /// </summary>
    private void MakeTouchable(Node[] neck)
    {
        foreach (var (bone, next) in neck.Zip(neck.Skip(1)))
        {
            var body = Bodies.Capsule(bone, Vec2.Zero, Vec2.Zero, NeckWidth / 2, PhysicsBodyType.Click, _dragon);
            body.m_BObject = next;
        }
    }

    private OptiAnimationListController AddClips()
    {
        // The coils fidget on a player of their own, so this loop goes on while the dragon's
        // ClipPlayer changes actions.
        _dragon["Coils"].Plays(SnakeDragonClips.Fidgeting);
        // Key events in the action clips call KeyFrame by name, so this component has to sit on
        // the dragon beside the player.
        _dragon.Add<AnimationKeyFramePass>();
        foreach (var clip in SnakeDragonClips.Actions)
        {
            _dragon.Add(() => new OptiAnimationListClip { m_ClipName = clip.Name, m_Clip = clip });
        }

        return _dragon.Add(() => new OptiAnimationListController { m_Animation = _dragon.Add<ClipPlayer>() });
    }
}
