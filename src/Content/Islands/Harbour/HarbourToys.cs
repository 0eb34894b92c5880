/*
 * Builds the giants' food and belongings, and the small finds of the quay. Each public method
 * starts from Drawn, which picks the drawing that bears the method's own name, and then chains on
 * sounds and abilities. Renaming a method therefore means renaming its drawing in the
 * "HarbourToys" sheet too.
 */
using System.Runtime.CompilerServices;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>What the giants eat and leave lying about, and what washes up on their quay.</summary>
[ToyBox]
internal static class HarbourToys
{
    /// <summary>
    /// Cake and sandwich give only a colour and leave the kind of food to Dish, while drumstick and
    /// strawberry name theirs.
    /// </summary>
    public static Toy GiantCake() => Drawn().Dish("#f9a3bd");

    public static Toy GiantSandwich() => Drawn().Dish("#ecad62");

    public static Toy GiantDrumstick() => Drawn().Dish("#d99246", FoodType.CoockedMeat);

    public static Toy GiantStrawberry() => Drawn().Dish("#ea5a4f", FoodType.Fruit1);

    public static Toy GiantMug() =>
        Drawn()
            .Pours(3)
            .FullOf(Drinks.Cocoa)
            .Sounds(PickSounds.Clay, DropSounds.Clay)
            .Pocketable()
            .Body(PhysicsBodyType.Mount);

    public static Toy GiantSpoon() => Drawn().Sounds(PickSounds.Wood, DropSounds.Wood).InHand(lean: 15).LiesDown(-84);

    /// <summary>The slipper is roomy enough for anybody but its owner to sit in.</summary>
    public static Toy GiantSlipper() =>
        Drawn()
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Seats(CharacterAnimations.SitGround, () => new SnapperHolderAnimation { m_AcceptGinats = false })
            .Snaps();

    public static Toy GiantDuck() =>
        Drawn().Sounds(PickSounds.Toy, DropSounds.Toy).Pocketable().Body(PhysicsBodyType.Mount);

    /// <summary>
    /// The claws turn by equal and opposite angles, 30 against -30 and then -10 against 10, so they
    /// snip as mirror images and end at 0.
    /// </summary>
    public static Toy Crab() =>
        Drawn()
            .Pocketable()
            .Answers(
                Hop().Turn("LeftClaw", 0, 30, -10, 30, 0).Turn("RightClaw", 0, -30, 10, -30, 0),
                GardensSounds.ScissorsCut
            );

    /// <summary>
    /// With hands over the toy itself, which the chain needs in order to reach its own "Notes"
    /// part.
    /// </summary>
    public static Toy Microphone() =>
        Drawn()
            .Sounds(PickSounds.Metal, DropSounds.Metal)
            .SoundsWhileHeld(RockBand.LoopKeys)
            .With(it => it.EmitsWhileHeld(it["Notes"].Music()))
            .InHand();

    public static Toy SeaShell() => Drawn().Sounds(PickSounds.Clay, DropSounds.Clay).Pocketable();

    public static Toy Lifebuoy() => Drawn().Sounds(PickSounds.Plastic, DropSounds.Ball).Pocketable();

    /// <summary>
    /// C# fills in the name of the calling member, so GiantCake asks for "GiantCake". A helper in
    /// between would pass its own name instead.
    /// </summary>
    private static Toy Drawn([CallerMemberName] string name = "") => new(HarbourIsland.Sheet("HarbourToys")[name]);
}
