/*
 * Assembles the two horses from one drawing and one build routine, and the straw bed that takes
 * them. Build adds the character components, then calls AddMotion, AddFace, AddCoat, AddTack and
 * AddTouch, each of which furnishes named parts of the drawing. Those part names, such as "Body",
 * "Head" and "Saddle", tie the code to the Horse sheet. The tag given in Build is what StrawBed
 * accepts, and the animation state it asks for is one that Gaits defines.
 */
using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Horses;

/// <summary>The horses, and the straw that they rest on.</summary>
[ToyBox]
internal static class Ponies
{
    /// <summary>The tag that a horse's bed accepts.</summary>
    public const string Tag = "Horse";

    private const float LipsScale = 1.35f;

    private static ArtSheet Sheet => Art.Sheet("Horses/Horse");

    public static Toy Horse() => Build(Sheet, new Voice(210, 1.2, Breath: 0.22, Growl: 0.55), Hues.Clay);

    /// <summary>
    /// The same drawing with ten colours swapped, the drawing's colour first in each pair. If a
    /// colour changes in the drawing, its pair must change too, or that area will not be
    /// recoloured.
    /// </summary>
    public static Toy WhiteHorse() =>
        Build(
            Sheet.Recoloured(
                ("#dc9455", "#f4f0f7"),
                ("#c67c42", "#d9d1e6"),
                ("#8f5430", "#8f82a8"),
                ("#f0b87f", "#ffffff"),
                ("#fff3dc", "#ffe3e3"),
                ("#f3ddb9", "#f7cdd2"),
                ("#c9a06a", "#c48f9c"),
                ("#7a4632", "#9f8be0"),
                ("#4e2b22", "#5f4aa5"),
                ("#a66a4a", "#cfc4f7")
            ),
            new Voice(280, 1.1, Breath: 0.22, Growl: 0.45),
            Hues.Cream
        );

    /// <summary>Straw in which a horse lies down. Its rider gets off.</summary>
    public static Prop StrawBed(this Floor floor, string at, HorseSnapDirection facing = HorseSnapDirection.Any)
    {
        const float Room = 0.9f;
        var straw = floor.Prop(Sheet["StrawBed"], at);
        // The holder takes only things tagged as horses and puts them in the Rest state, which
        // must exist in the graph from Gaits. It also makes the rider get off, and the facing
        // argument limits the direction in which the horse may lie.
        straw.AddHolder(
            () =>
                new HorseBedSHA
                {
                    m_Direction = facing,
                    m_UnsnapRiderCharacter = true,
                    m_Emotion = ExpressionType.Pleasure,
                },
            new DataSnapperHolderAnimation { m_StateName = [Gaits.Rest], m_SnapTags = [Tag] },
            Spots.MakeRoom(straw, [straw["Spot"]], Room)
        );
        return straw.SnapsWith(DropSounds.Hay).Jolts(PickSounds.Hay);
    }

    /// <summary>
    /// Both horses pass through here and differ only in sheet, voice and the colour of the hair
    /// they shed. The drawing must have the parts that the helpers look up by name.
    /// </summary>
    private static Toy Build(ArtSheet sheet, Voice voice, Rgba hair)
    {
        var horse = Toy.Of<CharacterBehaviourModel>(sheet["Horse"])
            .Tagged(Tag)
            .Sounds(PickSounds.Clothes, DropSounds.Wood);
        horse
            .Add<Horse>()
            .SetParameters(
                new DataCharacterBase
                {
                    m_ScaleInGUI = 0.62f,
                    m_WidthInGUI = 2.6f,
                    m_EmotionSound = voice.Takes(),
                }
            );
        horse.Add<HorseScelet>();
        horse.Add<HorseBehaviourDecision>();
        horse.Add<CharacterSnapper>();
        horse.Add(() => new AchievementMarker { m_Root = horse["Saddle"] });
        horse.Bottom.m_DrawnHeight = 1.1f;
        horse.Add<CharacterGroundSubLayerComponent>();
        AddMotion(horse);
        AddFace(horse);
        AddCoat(horse);
        AddTack(horse);
        AddTouch(horse);
        Bodies.Circle(horse["Body"], new(0, -0.4f), 0.7f, PhysicsBodyType.Snapper, horse);
        Bodies.Capsule(
            horse["Body"],
            new(-0.3f, -0.3f),
            new(0.5f, -0.3f),
            0.7f,
            PhysicsBodyType.DynamicInteraction,
            horse
        );
        // This body belongs to the head and not to the whole horse, unlike the one on the barrel
        // above. That lets the head shed its own colours when it is brushed.
        Bodies.Circle(horse["Head"], new(0, 0.4f), 0.6f, PhysicsBodyType.DynamicInteraction, horse["Head"]);
        horse.Part("Head").Sheds(DynamicBrushType.Head, Hues.Gold, Hues.Cream);
        return horse.Sheds(hair, Hues.Gold);
    }

    /// <summary>
    /// The touch areas hang on the moving parts, so they follow the horse as it dances or lies
    /// down, but they all act for the horse as a whole.
    /// </summary>
    private static void AddTouch(Toy horse)
    {
        Bodies.Capsule(horse["Body"], new(-0.4f, -0.35f), new(0.5f, -0.35f), 0.85f, PhysicsBodyType.Click, horse);
        Bodies.Circle(horse["Head"], new(-0.15f, 0.2f), 0.85f, PhysicsBodyType.Click, horse);
        Bodies.Capsule(horse["Tail"], new(0.3f, 0.1f), new(0.5f, -0.4f), 0.4f, PhysicsBodyType.Click, horse);
        Bodies.Capsule(horse["Neck"], new(0.15f, 0.3f), new(0.15f, 1.3f), 0.6f, PhysicsBodyType.Click, horse);
    }

    /// <summary>
    /// The order matters, because each component takes the one before: the player from the gait
    /// graph goes into the HorseAnimator, both go into the OptiCharacterAnimator, and that goes
    /// into the pass on "Barrel".
    /// </summary>
    private static void AddMotion(Toy horse)
    {
        var player = horse["Model"].Follows(Gaits.Graph());
        var animator = horse.Add(() => new HorseAnimator { m_Animator = player });
        var thrift = horse.Add(() => new OptiCharacterAnimator { m_CAnimator = animator, m_Animator = player });
        horse["Barrel"].Add(() => new OptiCharacterAnimationPass { m_Animator = thrift });
        horse.Add<AnimatorBasedSelectificator>();

        // The saddle is mirrored back, so that a rider is not mirrored with the horse.
        horse.Add(() =>
            new FlipObjectDragger { m_Model = horse["Model"], m_CharacterSnapperHolderTransform = horse["Saddle"] }
        );
        // The clips in Gaits turn the neck and shift the head sideways but do not turn the head
        // itself, so they do not compete with this component for its angle.
        horse.Add(() =>
            new HeadRoller
            {
                m_Transform = horse["Head"],
                m_AutoMin = -6,
                m_AutoMax = 6,
                m_S1Time = 0.7f,
                m_S2Time = 1.3f,
            }
        );
    }

    /// <summary>Gives the part "Mouth" people's lips and expressions, and an appetite for hay and carrots.</summary>
    public static Toy EatsLikeAHorse(this Toy animal, float lipsScale)
    {
        var mouth = animal["Mouth"];
        // The lip shapes become children of the mouth, so they move with it, and are passed on in
        // the order of the drawing. The scale leaves depth at 1.
        var shapes = Heads.MouthShapes.Build(mouth);
        shapes.LocalScale = new(lipsScale, lipsScale, 1);
        mouth.Add(() => new CharacterMouthTransformChanger { m_Transforms = [.. shapes.Children] });
        mouth.AddMouth("HorseEater", new(0, -0.05f), reach: 0.42f);
        animal.Add(() => new CharacterEmotions { m_Animation = mouth.CanPlay(Expressions.All) });
        return animal;
    }

    private static void AddFace(Toy horse)
    {
        horse.EatsLikeAHorse(LipsScale);
        horse.Add(() => new CharacterEyes { m_Eyes = horse["Eyes"] });
        horse.Add<CharacterSound>();
        horse.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
    }

    /// <summary>
    /// Puts slots for patches on the body, neck and head, fourteen in all, so that they move with
    /// the part they are on.
    /// </summary>
    private static void AddCoat(Toy horse)
    {
        // Smaller z is nearer the viewer. Horse clothes are set at -0.03, so -0.08 brings the
        // patches in front of them.
        const float OverClothes = -0.08f;
        const float Size = 1.2f;
        Patches.AddSlots(
            horse["Body"],
            OverClothes,
            Size,
            new(-0.72f, -0.05f),
            new(-0.35f, -0.25f),
            new(0.05f, -0.3f),
            new(0.45f, -0.25f),
            new(0.85f, -0.1f),
            new(0.8f, 0.35f),
            new(-0.15f, 0.15f),
            new(0.35f, 0.2f),
            new(-0.62f, -0.65f),
            new(0.78f, -0.65f)
        );
        Patches.AddSlots(horse["Neck"], OverClothes, Size, new(-0.1f, 0.25f), new(0.25f, 0.65f));
        Patches.AddSlots(horse["Head"], OverClothes, Size, new(-0.15f, 1.02f), new(0.42f, 0.75f));
        // MakeWashable chooses the role of each body it asks for, and the function gives it the
        // same capsule across the trunk each time.
        Patches.MakeWashable(
            horse,
            role => Bodies.Capsule(horse["Body"], new(0.3f, -0.2f), new(-0.7f, 0.9f), 1, role, horse)
        );
    }

    /// <summary>
    /// The wardrobe takes only things with the tag that the sets in Caparisons carry. The seat sits
    /// on the same "Saddle" node that AddMotion keeps from being mirrored, so riders depend on
    /// both.
    /// </summary>
    private static void AddTack(Toy horse)
    {
        horse.Part("Wardrobe").AddHolder<HorseClothesSH>(data: new() { m_SnapTags = [HorseClothes.Tag] });
        horse
            .Part("Saddle")
            .AddSeat(Poses.Ride, () => new HorseSHA { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh });
    }
}
