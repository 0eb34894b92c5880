/*
 * Builds a cow that can be milked and two animals that can be ridden. The cow starts from
 * FarmAnimals.Pet and gets an udder with its own clip, particles and milk component. The ram and
 * the boar go through Mount, which adds the trot, the face and the saddle seat. All three end in
 * Large, which sets their size in the tray, their ground layer, touch bodies and sounds.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Game.Islands.SkySailorVillage;
using static Marrowvale.Engine.Audio.Synthesis.Instruments;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The cow to milk, and the ram and the boar to ride.</summary>
[ToyBox]
internal static class Livestock
{
    private static ArtSheet Sheet => FarmWing.Sheet("Animals");

    /// <summary>
    /// Four clips, made anew on each read. The boar uses them as they are, and the ram adds "Smile"
    /// for its four-state animator.
    /// </summary>
    private static MotionClip[] ThreeFaces =>
        [
            new MotionClip("Idle").ScaleY("Jaw", 0.7),
            FarmAnimals.Gaping("Open"),
            FarmAnimals.Wagging("Drink"),
            FarmAnimals.Wagging("Talk"),
        ];

    public static Toy DairyCow()
    {
        var cow = FarmAnimals.Pet(Sheet["DairyCow"], "CowEater", Vowels([125, 160, 150, 110], "muuu", 1.1, 1.25));
        // Teats and jets have seven keys each, so the jets are longest, at 1.1, just when the
        // teats are stretched to 1.18: three squirts in one squeeze. The jets are hidden again at
        // 0.95, before the clip ends.
        var udder = cow.Part("Udder")
            .Stirs(
                new MotionClip("Squeeze", 1)
                    .Squash("Teats", 1, 1.18, 0.92, 1.18, 0.92, 1.18, 1)
                    .Show("Jets", from: 0.02, to: 0.95)
                    .ScaleY("Jets", 0.3, 1.1, 0.7, 1.1, 0.7, 1.1, 0.3)
            );
        udder.Touchable();
        udder["Squirt"]
            .Emits(Bits.Dot)
            .Burst(26)
            .Within(0.18, 0.02)
            .Towards(-90, (0.4, 2.2), 8)
            .Falling(2)
            .Living((0.2, 0.35))
            .Sized((0.08, 0.14))
            .Coloured(Rgba.White)
            .Solid()
            .Waiting();
        // The milk component takes the first body made from the "Under" part, so that part must
        // yield at least one.
        udder.Add(() => new CowLiquidFill { m_MilkBody = udder.AddBodies(PhysicsBodyType.Undefined, "Under")[0] });
        cow.Touchable().Touchable("Stance");
        // The capsule is placed relative to the tail's node and so moves with it, while its
        // touches count for the cow.
        Bodies.Capsule(cow["Tail"], new(0.15f, -0.3f), new(0.3f, -0.9f), 0.3f, PhysicsBodyType.Click, cow);
        return Large(cow, scaleInTray: 0.62f);
    }

    public static Toy SaddleRam() =>
        Mount<AnimalFourStateCharacterAnimator>(
            nameof(SaddleRam),
            "SheepEater",
            Vowels([230, 260, 215], "maee", 0.7, 0.9).Flutter(10, 0.6),
            [.. ThreeFaces, new MotionClip("Smile", 0.4f).Looping().ScaleY("Jaw", 1.3, 1.8, 1.3).ScaleX("Jaw", 1.4)]
        );

    public static Toy SaddleBoar() =>
        Mount<AnimalThreeStateCharacterAnimator>(
            nameof(SaddleBoar),
            "PigEater",
            Vowels([140, 210, 130], "woi", 0.2, 1).Flutter(38, 0.7).Times(2, 0.28),
            ThreeFaces
        );

    /// <summary>
    /// Tame comes first, because the face, the seat and the flip component fetched below all need
    /// the finished animal. The name is the key of its art.
    /// </summary>
    private static Toy Mount<TFace>(string name, string eater, Recipe call, MotionClip[] faces)
        where TFace : CharacterEmotions, new()
    {
        // Front and hind legs swing by opposite angles, and the body lifts twice in each 0.7
        // second loop, once for each half of the stride.
        var trot = new MotionClip(AnimalCentralDecisionType.Ride, 0.7f)
            .Looping()
            .MoveY("Body", 0, 0.08, 0, 0.08, 0)
            .Sway("FrontLegs", 16)
            .Sway("HindLegs", -16)
            .Sway("Head", 8)
            .Sway("Tail", 22);
        var animal = FarmAnimals.Tame<AnimalRidinBehaviourDecisionType>(
            Toy.Of<CharacterBehaviourModel>(Sheet[name]),
            call,
            trot
        );
        FarmAnimals.WithFace<TFace>(animal, eater, faces);
        animal
            .Part("Saddle")
            .AddSeat(Poses.Ride, () => new HorseSHA { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh });

        // When the animal turns round, the seat is mirrored a second time, which leaves its rider as they were.
        animal.Get<FlipObjectDragger>().m_CharacterSnapperHolderTransform = animal["Saddle"];
        return Large(animal, scaleInTray: 0.75f);
    }

    /// <summary>
    /// Needs an animal whose CharacterBase already has its parameters. Call it once for each
    /// animal, since the drawn height is multiplied in place: a second call would leave a sixteenth
    /// instead of a quarter.
    /// </summary>
    private static Toy Large(Toy animal, float scaleInTray)
    {
        var data = animal.Get<CharacterBase>().Parameters!;
        data.m_ScaleInGUI = scaleInTray;
        // The width follows the scaled art with 0.6 to spare: art 4 wide at a scale of 0.62 takes
        // 2.48 + 0.6 = 3.08.
        data.m_WidthInGUI = animal.Art.Bounds.Width * scaleInTray + 0.6f;
        animal.Add<CharacterGroundSubLayerComponent>();
        animal.Bottom.m_DrawnHeight *= 0.25f;

        // The head has a body on its own node, since it also turns.
        animal.Touchable();
        Bodies.Circle(animal["Head"], Vec2.Up * 0.3f, 0.75f, PhysicsBodyType.Click, animal);
        return animal.Sounds(PickSounds.Clothes, DropSounds.Wood);
    }
}
