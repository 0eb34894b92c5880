/*
 * Builds the edible toys, one factory method for each picture on the Food sheet. A factory passes
 * a crumb colour and a FoodType to Raw, which looks up the picture by the factory's own name and
 * makes the toy edible, fit for a tray and held on the palm. Raw ends with WithPigment, which adds
 * paint if Pigments lists that name. NotForCooking takes the same path and then clears the baking
 * and boiling flags. Renaming a factory therefore changes both the picture it asks for and the
 * paint it yields.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Bathing;
using static Marrowvale.Game.Characters.FoodType;

namespace Marrowvale.Content.Playthings;

/// <summary>Things to eat, of every kind that some mouth likes.</summary>
[ToyBox]
internal static class Food
{
    public static Toy Apple() => Raw("#f6e7b0", KriauseObuolysVynuoge);

    public static Toy Pear() => Raw("#d8ea90", KriauseObuolysVynuoge);

    public static Toy Grapes() => Raw("#9a58b0", KriauseObuolysVynuoge);

    public static Toy Orange() => Raw("#f79a3e", Fruit1);

    public static Toy Peach() => Raw("#ffb877", Fruit1);

    public static Toy Plum() => Raw("#9a58b0", Fruit1);

    public static Toy Cherries() => Raw("#ea5a4f", Fruit1);

    public static Toy Lemon() => Raw("#ffd45e", Fruit1);

    /// <summary>
    /// Crumbs and paint are set separately. Strawberry has these same crumbs, yet Pigments gives it
    /// Red and the watermelon Pink, because it goes by name and not by this colour.
    /// </summary>
    public static Toy Watermelon() => Raw("#ea5a4f", Fruit1);

    public static Toy Banana() => Raw("#fff4c4", SpecificFruit);

    public static Toy Pineapple() => Raw("#ffd45e", SpecificFruit);

    public static Toy Strawberry() => Raw("#ea5a4f", SpecificFruit);

    public static Toy Blueberries() => Raw("#6273c9", SpecificFruit);

    public static Toy Tomato() => Raw("#ea5a4f", Vegetable1);

    public static Toy Cucumber() => Raw("#8fd37c", Vegetable1);

    public static Toy Potato() => Raw("#e3c08e", Vegetable1);

    public static Toy Radish() => Raw("#e8507c", Vegetable1);

    public static Toy Aubergine() => Raw("#9a58b0", Vegetable1);

    public static Toy Peas() => Raw("#b5d957", Vegetable1);

    public static Toy Carrot() => Raw("#f79a3e", SalotaMorka);

    public static Toy Lettuce() => Raw("#7fc76a", SalotaMorka);

    public static Toy Broccoli() => Raw("#4a9e55", BrokolisMoliugas);

    public static Toy Pumpkin() => Raw("#f79a3e", BrokolisMoliugas);

    public static Toy Corn() => Raw("#ffd45e", KukuruzasKalafioras);

    public static Toy Cauliflower() => Raw("#fffaf0", KukuruzasKalafioras);

    public static Toy Drumstick() => Raw("#cf7440", CoockedMeat);

    public static Toy Sausage() => Raw("#cf7440", CoockedMeat);

    public static Toy Ham() => Raw("#f98f78", CoockedMeat);

    public static Toy Herring() =>
        Raw("#4a9cc4", RawFish).Sounds(PickSounds.Gel, DropSounds.Gel).Smears(PutosSpriteType.Fish);

    public static Toy Salmon() => Raw("#f98f78", RawFish).Sounds(PickSounds.Gel, DropSounds.Gel);

    public static Toy Wheat() => Raw("#ffd45e", Grain).Sounds(PickSounds.Hay, DropSounds.Hay);

    public static Toy Oats() => Raw("#ffd45e", Grain).Sounds(PickSounds.Shaker, DropSounds.Shaker);

    /// <summary>
    /// Haystack passes this method itself to Gives, as PotatoSack and CookieJar do with Potato and
    /// Cookie, so a new parameter here would break that use.
    /// </summary>
    public static Toy Hay() => NotForCooking("#f0c568", Sienas).Sounds(PickSounds.Hay, DropSounds.Hay);

    public static Toy Clover() => NotForCooking("#6cbf59", Sienas).Sounds(PickSounds.Hay, DropSounds.Hay);

    public static Toy Chilli() => Raw("#ea5a4f", Species);

    public static Toy Garlic() => Raw("#fffaf0", Species);

    public static Toy Salt() => Raw("#ffffff", Species).Sounds(PickSounds.Shaker, DropSounds.Glass);

    public static Toy Bread() => NotForCooking("#e6a257", CoockedComplexFood);

    public static Toy Cheese() => Raw("#ffd45e", CoockedComplexFood);

    public static Toy Cupcake() => NotForCooking("#f79ab4", CoockedComplexFood);

    public static Toy Pie() => NotForCooking("#e6a257", CoockedComplexFood);

    public static Toy Pretzel() => NotForCooking("#e6a257", CoockedComplexFood);

    public static Toy Cookie() => NotForCooking("#cf8742", CoockedComplexFood);

    public static Toy Pizza() => NotForCooking("#ffd45e", CoockedComplexFood);

    public static Toy Dough() => Raw("#fbe8c0", Tesla).Sounds(PickSounds.Tesla, DropSounds.Tesla);

    public static Toy Egg() => Raw("#ffd45e", Kiausinis);

    /// <summary>
    /// The kind is written with its type, because inside this class the bare name means this method
    /// and hides the imported FoodType member. Worm needs the same.
    /// </summary>
    public static Toy MagicPineCone() =>
        NotForCooking("#c08a5a", FoodType.MagicPineCone).Sounds(PickSounds.Wood, DropSounds.Wood);

    public static Toy Worm() =>
        NotForCooking("#f79ab4", FoodType.Worm).Sounds(PickSounds.Gel, DropSounds.Gel).Smears(PutosSpriteType.Warms);

    /// <summary>The food whose picture is named like the calling method.</summary>
    private static Toy Raw(string crumbs, FoodType kind, [CallerMemberName] string name = "") =>
        new Toy(Art.Sheet("Playthings/Food")[name]).Edible(Rgba.Hex(crumbs), kind).FitsTray().OnPalm().WithPigment();

    /// <summary>
    /// Makes a food by way of Raw, then bars it from baking and boiling. Bread comes through here,
    /// while Cheese calls Raw directly and keeps the flags that Raw left.
    /// </summary>
    private static Toy NotForCooking(string crumbs, FoodType kind, [CallerMemberName] string name = "")
    {
        // The name must be handed on. Left out, the compiler would fill in "NotForCooking" and the
        // sheet would be asked for a picture of that name.
        var toy = Raw(crumbs, kind, name);
        // There is no null check, so this relies on FoodParameters being on the toy by the time
        // Raw returns.
        var food = toy.Get<FoodParameters>();
        food.m_CanBeBaked = food.m_CanBeBoiled = false;
        return toy;
    }
}
