/*
 * Builds the things that a character can hold, each as one chain of calls on a toy. Soft, Wooden,
 * Metal and Bow start most chains with the drawing, the sounds and the fit for the tray; the
 * balloon and the spear need another behaviour model, so they start from Toy.Of and repeat those
 * steps. InHand or InBothHands then sets the grip, and the calls after it add motion or a resting
 * angle.
 */
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Wardrobe;

/// <summary>Things that a character holds up in one hand, or carries in both.</summary>
[ToyBox]
internal static class Handhelds
{
    private static ArtSheet Sheet => Art.Sheet("Wardrobe/Handhelds");

    public static Toy WoodenSpoon() => Wooden("WoodenSpoon").InHand().LiesDown();

    /// <summary>
    /// The mount is passed as a delegate that makes a new one when called, so toys need not share a
    /// mount.
    /// </summary>
    public static Toy ToySword() =>
        Metal("ToySword").InHand(() => new ArmsUpMount { m_Emotion = ExpressionType.Warcry }).LiesDown();

    public static Toy StarWand() =>
        Wooden("StarWand")
            .InHand(
                () => new ArmsUpMount { m_Sound = CastleSounds.MagicDust, m_Effect = ParticleType.MagicDust },
                lean: 20
            )
            .Moves(new MotionClip("Twinkle", 2).Looping().Sway("Star", 10))
            .LiesDown();

    /// <summary>
    /// The cloth narrows to 0.86 and returns to its full width, so the loop closes without a jump.
    /// </summary>
    public static Toy Pennant() =>
        Wooden("Pennant")
            .InHand()
            .Moves(new MotionClip("Wave", 1.6f).Looping().ScaleX("Cloth", 1, 0.86, 1))
            .LiesDown(80);

    public static Toy HandLantern() =>
        Metal("HandLantern").InHand().Moves(new MotionClip("Swing", 2.2f).Looping().Sway("Lamp", 7));

    public static Toy Sunflower() => Soft("Sunflower").InHand(lean: 22).LiesDown(-70);

    public static Toy Parasol() => Soft("Parasol").InHand(lean: 22).LiesDown(-50);

    /// <summary>A balloon that hovers wherever it is let go.</summary>
    public static Toy HeartBalloon() =>
        Toy.Of<StandardLeviathanBehaviourModel>(Sheet["HeartBalloon"])
            .FitsTray()
            .Sounds(PickSounds.Toy, DropSounds.Ball)
            .InHand(lean: 20)
            .Moves(new MotionClip("Drift", 3).Looping().Sway("Balloon", 4));

    public static Toy Pinwheel() =>
        Wooden("Pinwheel").InHand(lean: 26).Moves(new MotionClip("Turn", 3).Looping().Spin("Wheel")).LiesDown(-65);

    public static Toy RoyalSceptre() => Metal("RoyalSceptre").InHand().LiesDown();

    public static Toy SmithsMallet() => Metal("SmithsMallet").InHand(lean: 22).LiesDown(-70);

    /// <summary>
    /// InFrontOfHand looks up the hand's mark by name, so the mark must be on the toy by then. It
    /// follows InHand for that reason.
    /// </summary>
    public static Toy KnightsShield() => Metal("KnightsShield").InHand(lean: 0).InFrontOfHand();

    /// <summary>
    /// The three bows differ in drawing and element alone; their grip, tag and resting angle come
    /// from Bow.
    /// </summary>
    public static Toy HuntersBow() => Bow("HuntersBow", ArrowElementType.Simple1);

    public static Toy FireBow() => Bow("FireBow", ArrowElementType.Fire);

    public static Toy IceBow() => Bow("IceBow", ArrowElementType.Ice);

    /// <summary>A spear that is shot away by whoever has a bow in the other hand.</summary>
    public static Toy HuntersSpear() =>
        Toy.Of<SpearBehaviourModel>(Sheet["HuntersSpear"])
            .Sounds(PickSounds.Wood, DropSounds.Wood)
            .FitsTray()
            .Recycles(TrashType.Material)
            .Tagged(CharacterTriggerAnimationCenter.ArrowTag)
            .With(it => it.Add(() => new ArrowElement { m_ArrowVisuals = it.All("Tip") }))
            .InHand()
            .LiesDown(-90);

    /// <summary>
    /// Soft has already set cloth sounds, so this rests on the later call of Sounds winning. Wooden
    /// and Metal do the same.
    /// </summary>
    public static Toy StoryBook() => Soft("StoryBook").Sounds(PickSounds.Book, DropSounds.Book).InBothHands();

    public static Toy HeartCushion() => Soft("HeartCushion").InBothHands();

    /// <summary>
    /// The name must be that of a drawing on the sheet. No grip is set here, so every caller adds
    /// one.
    /// </summary>
    private static Toy Soft(string name) =>
        new Toy(Sheet[name]).Sounds(PickSounds.Clothes, DropSounds.Clothes).FitsTray();

    private static Toy Wooden(string name) => Soft(name).Sounds(PickSounds.Wood, DropSounds.Wood);

    private static Toy Metal(string name) => Soft(name).Sounds(PickSounds.Metal, DropSounds.Metal);

    /// <summary>
    /// The bow's tag and element are the counterpart of the ArrowTag and ArrowElement on the spear.
    /// A new kind of bow needs a drawing and an element, and nothing else.
    /// </summary>
    private static Toy Bow(string name, ArrowElementType element) =>
        Wooden(name)
            .Tagged(CharacterTriggerAnimationCenter.BowTag)
            .With(it => it.Add(() => new BowType { m_BowElement = element }))
            // On an upright bow, the string would cross the holder's face.
            .InHand(lean: 28)
            .LiesDown(90);

    /// <summary>
    /// Smaller z is nearer to the viewer. With the mark 0.06 behind the toy's origin, laying the
    /// mark on the hand leaves the toy in front of it.
    /// </summary>
    private static Toy InFrontOfHand(this Toy toy) =>
        toy.With(it => it[CharacterTriggerHand.Mark].LocalPosition = new(0, 0, 0.06f));
}
