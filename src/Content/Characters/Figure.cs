using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Characters;

/// <summary>Somebody on two legs, as their template is being built.</summary>
internal sealed partial class Figure : Toy
{
    /// <summary>The tag that seats accept.</summary>
    public const string Tag = "Character";

    private const float WaterLine = 1;

    /// <summary>Snores fade this quickly, so that none hang over a bed whose sleeper was lifted out.</summary>
    private const float SecondsToWake = 0.3f;
    private const float TrayHeight = 2.1f;
    private const float Height = 2.7f;
    private const float TallestChild = 0.92f;
    private const float Hips = 0.7f;

    /// <summary>How far hair is behind the head's bone, as in the drawings.</summary>
    private const float HairDepth = 0.065f;

    private static readonly Vec3 Heart = new(0, 1.3f, -0.27f);

    private readonly SkinnedView _body;
    private readonly float _height;

    private Figure(Person person, Type kind, Type animator, float build = 1)
        : base(
            Rig.Sheet["Figure"],
            kind == typeof(CharacterHarpy) ? typeof(HarpyBehaviourModel) : typeof(CharacterBehaviourModel)
        )
    {
        Person = person;
        _height = person.Size * build;
        Root.Tag = Tag;
        _body = Rig.Prepare(this);
        Data = Describe();
        Character = (CharacterBase)Root.Add(kind);
        Character.SetParameters(Data);
        Skeleton = Add<CharacterScelet>(skeleton => skeleton.AutoFound());
        Scaler = Add(() => new DynamicScaler { m_ScaleTransform = this["Scaler"], m_DefaultScale = person.Size });
        Scaler.m_ScaleTransform.LocalScale = Vec3.One * person.Size;

        AddFooting();
        AddMotion(animator);
        AddFeelings();
        Add(() =>
            new SnapperHolderKeyframes
            {
                m_Snapper =
                    animator == typeof(RidingBabyAnimator) ? Add<BabySnapper>()
                    : IsHarpy ? Add<HarpySnapper>()
                    : Add<CharacterSnapper>(),
            }
        );
        Add<CharacterSelectificator>();
        Add(() => new AchievementMarker { m_Root = this["Scaler"].MarkAt("Celebration", Heart * _height) });
        AddWashing();
        Add<CharacterMaterializer>();
        Dressing.FitBody(Root);
        BodyPlaces.AddTo(this);
        AddOutline(PhysicsBodyType.Click);
        foreach (var wrist in (string[])["RightArm3 1", "LeftArm3 1"])
        {
            AddCircle(this[wrist], new(0, -0.07f), 0.15f, PhysicsBodyType.Click);
        }

        AddCircle(this["Body1"], new(0, 0.05f), 0.55f, PhysicsBodyType.Snapper);
        Object.m_CentriseOnPick = true;
        Object.m_PiskOffset = new(0, Hips * _height);
        this.Sounds(PickSounds.Clothes, DropSounds.Clothes);
    }

    public Person Person { get; }
    public DataCharacter Data { get; }
    public CharacterBase Character { get; }
    public CharacterScelet Skeleton { get; }
    public DynamicScaler Scaler { get; }

    private bool IsHarpy => Character is CharacterHarpy;

    public static Figure Of(Person person) =>
        new Figure(person, typeof(Character), typeof(CharacterAnimator)).WithHeadAndOutfit();

    /// <summary>A baby, who can sit and lie but knows no other pose.</summary>
    public static Figure Baby(Person person) =>
        new Figure(person, typeof(Character), typeof(RidingBabyAnimator)).WithHeadAndOutfit();

    public static Figure Dwarf(Person person)
    {
        var figure = new Figure(
            person,
            typeof(CharacterDwarf),
            typeof(CharacterAnimator),
            Rig.DwarfHeight
        ).WithHeadAndOutfit();
        var dwarf = figure.Get<CharacterDwarf>();
        var bones = figure.Skeleton;
        dwarf.m_Scelet = bones;

        // The dwarf's animator does the same, but the first state is measured on the template.
        bones.m_Model!.LocalScale = new(Rig.DwarfHeight, Rig.DwarfHeight, 1);
        dwarf.m_ArmLeftPos = Stout(bones.m_ArmL1_Bone);
        dwarf.m_ArmRightPos = Stout(bones.m_ArmR1_Bone);
        dwarf.m_LegLeftPos = Stout(bones.m_LegL1_Bone);
        dwarf.m_LegRightPos = Stout(bones.m_LegR1_Bone);
        return figure;

        static Vec2 Stout(Node? joint) => joint!.LocalPosition.XY * new Vec2(Rig.DwarfGirth, 1);
    }

    /// <summary>Somebody of ordinary size who lives among giants, with a head on the template already.</summary>
    public static Figure AmongGiants(Person person)
    {
        var figure = new Figure(person, typeof(NotGiantCharacter), typeof(CharacterAnimator)).WithHeadAndOutfit();
        figure._body.OwnMaterial.Colour = figure.Data.m_BodyColor;
        figure.AddHead();
        return figure;
    }

    public static Figure Giant(Person person) => Giant<GiantCharacter>(person);

    public static Figure Giant<T>(Person person)
        where T : GiantCharacter
    {
        var clothes = Rig.Sheet[person.Name + "Clothes"];
        var figure = new Figure(person, typeof(T), typeof(GiantAnimator)).Assembled(clothes);
        Rig.Wear(clothes["Boot"], figure.Skeleton.m_LegRightSprite3!, figure.Skeleton.m_LegLeftSprite3!);
        if (clothes.Children.FirstOrDefault(part => part.Name == "Thigh") is { } thigh)
        {
            Rig.Wear(thigh, figure.Skeleton.m_LegRightSprite1!, figure.Skeleton.m_LegLeftSprite1!);
        }
        return figure.Sounds(PickSounds.Clothes, DropSounds.HeavyRock);
    }

    /// <summary>The upper half of a harpy, without legs.</summary>
    public static Figure Harpy(Person person, ArtPart clothes)
    {
        var figure = new Figure(person, typeof(CharacterHarpy), typeof(HarpyAnimator)).Assembled(clothes);
        figure["RightLeg1 1"].SetActive(false);
        figure["LeftLeg1 1"].SetActive(false);
        return figure;
    }

    /// <summary>Bodies over head and trunk that stand for the character and follow its pose.</summary>
    public PhysicsBody[] AddOutline(PhysicsBodyType role) =>
        [
            AddCircle(this["Head 1"], new(0, 0.55f), 0.7f * Person.Size / _height, role),
            Bodies.Capsule(this["Body1"], new(0, -0.3f), new(0, 0.4f), 0.48f * _height, role, Root),
        ];

    /// <summary>A body on a bone; its radius is given for a figure of usual height.</summary>
    public PhysicsSingleCircle AddCircle(Node bone, Vec2 centre, float radius, PhysicsBodyType role) =>
        Bodies.Circle(bone, centre, radius * _height, role, Root);

    /// <summary>Giants and harpies do not put themselves together, so their templates have head, skin and clothes already.</summary>
    private Figure Assembled(ArtPart clothes)
    {
        AddHead();
        AddHair();
        _body.Material = new Material { Texture = clothes["Torso"].Sprite.Texture };
        Rig.Wear(clothes["Sleeve"], Skeleton.m_ArmRightSprite1!, Skeleton.m_ArmLeftSprite1!);
        return this;
    }

    /// <summary>A finger also finds plaits, ponytails and bows, behind whatever is worn or held.</summary>
    private void AddHair()
    {
        foreach (var shape in Heads.TouchShapesOf(Person.Name))
        {
            var hair = new Node(this["Head 1"].FreeName("Hair"), this["Head 1"])
            {
                LocalPosition = shape.Position.WithZ(HairDepth),
            };
            ((PhysicsCapsule)Bodies.Shaped(hair, shape, PhysicsBodyType.Click, Root)).m_Radius *= Person.Size;
        }
    }

    private void AddHead()
    {
        var head = Heads.BuildOn(this["Head 1"], Person.Name, Person.Size);
        Get<CharacterEmotions>().m_Animation = head["Mouth"].Get<ClipPlayer>();
        Get<CharacterEyes>().m_Eyes = head["Eyes"];
        Data.m_BodyColor = Heads.SkinOf(Person.Name);
        Array.ForEach(Skeleton.BareLimbs, limb => limb!.Get<SpriteView>()!.Tint = Data.m_BodyColor);
    }

    private Figure WithHeadAndOutfit()
    {
        Data.m_BodyColor = Heads.SkinOf(Person.Name);
        Data.m_HeadObject = Heads.Template(Person.Name);
        Data.m_InitialClothesID = (int)Person.Outfit;
        Dressing.FitClothes(Root);
        Root.Add(_height <= TallestChild ? typeof(SnakeDragonSmallMarker) : typeof(SnakeDragonPrisonMarker));
        AddOutline(PhysicsBodyType.StaticInteraction);
        AddHair();

        // Brush and hair dryer find the head by a body of its own.
        var head = Part("Head 1");
        Bodies.Circle(head, new(0, 0.7f), 0.6f * Person.Size, PhysicsBodyType.DynamicInteraction, head);
        head.Sheds(DynamicBrushType.Head, Heads.HairOf(Person.Name));
        return this;
    }

    private DataCharacter Describe()
    {
        // Tall people are shrunk more than small ones, but the row still shows who is taller.
        var inTray = TrayHeight / Height / MathF.Pow(_height, _height > 1 ? 0.85f : 0.4f);
        return new DataCharacter
        {
            Name = Person.Name,
            m_ScaleInGUI = inTray,
            m_WidthInGUI = 2.3f * Person.Size * inTray,
            m_EmotionSound = Person.Voice.Takes(),
            m_Hand = Rig.Sheet["hand"].Sprite,
            m_Foot = Rig.Sheet["foot"].Sprite,
            m_Body = _body.Mesh,
            m_DwarfHand = Rig.Sheet["dwarfHand"].Sprite,
            m_DwarfFoot = Rig.Sheet["dwarfFoot"].Sprite,
            m_DwarfBody = Rig.Torso(_body, Rig.DwarfGirth),
        };
    }

    private void AddFooting()
    {
        var bottom = UseBottom<DoubleObjectBottom>();
        bottom.m_Center = Vec3.Zero;
        bottom.m_Width = 0.7f * _height;
        bottom.m_BodyWidth = 1.2f * _height;
        bottom.m_DrawnHeight = WaterLine * _height;
        bottom.m_LeviathanHeight = Height * _height;
        Add<CharacterGroundSubLayerComponent>();
    }

    private void AddMotion(Type animatorType)
    {
        var model = this["Model"];
        var player = model.Follows(Poses.Graph);
        player.KeepsState = true;
        model.Add(() => new AnimationKeyFramePass { m_Root = Root });

        var animator = (CharacterAnimator)Root.Add(animatorType);
        animator.m_Animator = player;
        var thrift = Add(() => new OptiCharacterAnimator { m_CAnimator = animator, m_Animator = player });
        Root.Add(IsHarpy ? typeof(HarpyBehaviuorDecision) : typeof(CharacterBehaviourDecision));
        Add<CharacterDragger>();

        // Outfits may hide any part of the skin, so an unseen copy of the whole outline reports on visibility.
        var watcher = new Node("Visibility", this["Body1"]);
        watcher.Add(() => new MeshView { Mesh = new Mesh { Vertices = [new(-1.2f, -1), new(1.2f, 2.2f)] } });
        watcher.Add(() => new OptiCharacterAnimationPass { m_Animator = thrift });
    }

    private void AddFeelings()
    {
        Add<CharacterEmotions>();
        Add<CharacterEyes>();
        Add<CharacterSound>();
        Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });

        AddSnoring(new Node("CharacterZzz", this["Head 1"]) { LocalPosition = new(0.75f, 0.6f, -0.17f) });
    }

    /// <summary>Snores rise from this node while its owner sleeps.</summary>
    public static void AddSnoring(Node zzz)
    {
        zzz.Emits(Bits.Snore)
            .Stream(1.1)
            .Towards(45, (0.45, 0.55), 12)
            .Living((2, 2.3))
            .Sized((0.4, 0.55))
            .Swaying(0.08)
            .Off();
        zzz.Add(() => new CharacterZzz { m_DisableTime = SecondsToWake });
    }
}
