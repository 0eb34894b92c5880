/*
 * Builds kitchen food from the Larder sheet through three layers of helpers. Dish makes any edible
 * toy with a chosen snapper, Spice adds shaker sounds and a hint towards the small pot, and Slice
 * makes a piece that can be stacked. Each slice is both a snapper and a holder, so a sandwich is a
 * chain in which every layer carries the next. Only bread and toast go on to StartsSandwiches.
 * Unlike Food, nothing here adds a pigment.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Features;
using Marrowvale.Content.Islands.Castle;
using Marrowvale.Game.Islands.Castle;
using static Marrowvale.Game.Characters.FoodType;

namespace Marrowvale.Content.Playthings;

/// <summary>The kitchen's own food: slices for sandwiches, spices, and what comes out of the oven.</summary>
[ToyBox]
internal static class Larder
{
    public static ArtSheet Sheet => Art.Sheet("Playthings/Larder");

    public static Toy BreadSlice() => Slice("#e6a257", CoockedComplexFood).StartsSandwiches();

    public static Toy ToastSlice() => Slice("#cf8742", CoockedComplexFood).StartsSandwiches();

    public static Toy CheeseSlice() => Slice("#ffd45e", CoockedComplexFood);

    public static Toy TomatoSlice() => Slice("#ea5a4f", Vegetable1);

    public static Toy LettuceLeaf() => Slice("#8fd37c", SalotaMorka);

    public static Toy HamSlice() => Slice("#f9a0a0", CoockedMeat);

    public static Toy Paprika() => Spice("#ea5a4f");

    public static Toy Saffron() => Spice("#ffc233");

    public static Toy Parsley() => Spice("#5cb84a");

    public static Toy Juniper() => Spice("#9a68d0");

    public static Toy Onion() => Dish<VegetableSnapper>("#c46fb0", Vegetable1);

    public static Toy RawChicken() => Dish<Snapper>("#fbcdc0", Uneatable).Sounds(PickSounds.Gel, DropSounds.Gel);

    public static Toy RoastChicken() => Dish<Snapper>("#d98438", CoockedMeat);

    public static Toy FriedEgg() => Dish<Snapper>("#ffc233", CoockedComplexFood);

    public static Toy GrilledFish() => Dish<Snapper>("#e6a257", CoockedMeat);

    public static Toy Popcorn() => Dish<Snapper>("#fff8dc", CoockedComplexFood);

    public static Toy BakedPotato() => Dish<Snapper>("#fff0b0", Vegetable1);

    /// <summary>The food whose picture is named like the calling method.</summary>
    private static Toy Dish<TSnapper>(string crumbs, FoodType kind, [CallerMemberName] string name = "")
        where TSnapper : Snapper, new() =>
        new Toy(Sheet[name])
            .Body(PhysicsBodyType.Snapper)
            .With(it => it.Add<TSnapper>())
            .Edible(Rgba.Hex(crumbs), kind)
            .FitsTray()
            .OnPalm();

    /// <summary>
    /// Passes its own name argument on to Dish; otherwise Dish would look for a picture called
    /// "Spice". The colour serves as the crumb colour.
    /// </summary>
    private static Toy Spice(string colour, [CallerMemberName] string name = "") =>
        Dish<Snapper>(colour, Species, name)
            .Sounds(PickSounds.Shaker, DropSounds.Glass)
            .Hints("SpiceDynamic", goal: Cookware.Sheet["SmallPot"], low: true);

    /// <summary>
    /// Needs a part "Spot" in the picture, which marks where the next layer goes.
    /// </summary>
    private static Toy Slice(string crumbs, FoodType kind, [CallerMemberName] string name = "")
    {
        var slice = Dish<SandwichS>(crumbs, kind, name);
        var spot = slice["Spot"];
        // Only the depth changes: the spot moves to minus SliceDepth, so a layer snapped there
        // does not share the depth of the one beneath.
        spot.LocalPosition = spot.LocalPosition.WithZ(-SandwichSH.SliceDepth);
        slice.AddHolder(
            () => new SandwichSH { m_SnapTransformName = BottomSnapperHolder.BottomMark },
            new() { m_SnapSound = DropSounds.Gel },
            [spot]
        );
        // Every slice points to the bread slice as its goal, bread itself included.
        return slice.Hints("SandwichDynamic", goal: Sheet["BreadSlice"], low: true);
    }

    /// <summary>Gives bread a second body that grows with the stack, so that any layer picks the sandwich up.</summary>
    private static Toy StartsSandwiches(this Toy bread)
    {
        // Call this only on what Slice returns, since the SandwichSH fetched below is added there.
        bread.Touchable();
        // Both ends start at the same point, so the capsule has no length until the holder
        // stretches it.
        var stack = Bodies.Capsule(bread, Vec2.Up * 0.2f, Vec2.Up * 0.2f, 0.42f, PhysicsBodyType.Click, bread);
        bread.Get<SandwichSH>().SetSizeTransform(stack.m_BObject);
        return bread;
    }
}
