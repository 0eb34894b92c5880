/*
 * Builds the pumpkins, pets, sweets and costume pieces of the market. As in HarbourToys, Drawn
 * takes the name of the calling method as the name of the drawing, here from the "MarketToys"
 * sheet, so the two must be renamed together.
 */
using System.Runtime.CompilerServices;
using Marrowvale.Content.Bathing;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The lanterns, sweets and pets of the Halloween market.</summary>
[ToyBox]
internal static class MarketToys
{
    /// <summary>
    /// The three pumpkins share one recipe and differ only in the drawing that their names select.
    /// </summary>
    public static Toy GrinningPumpkin() => Drawn().LightsUp().Pocketable();

    public static Toy GigglingPumpkin() => Drawn().LightsUp().Pocketable();

    public static Toy SurprisedPumpkin() => Drawn().LightsUp().Pocketable();

    /// <summary>
    /// The tail sways in a loop of its own, apart from the hop that answers a touch.
    /// </summary>
    public static Toy BlackCat() =>
        Drawn()
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Pocketable()
            .Answers(Hop(), CallOnTouch.Cat)
            .With(cat => cat["Tail"].Loops(Liveliness.Every(2.4f).Sway("", 12)))
            .Fed("CatEater");

    public static Toy BatToy() => Drawn().Pocketable().Answers(Flap(), CastleSounds.Floor1.BatFlyOut);

    public static Toy TreatPail() =>
        Drawn()
            .Sounds(PickSounds.Plastic, DropSounds.Plastic)
            .With(pail => pail.AddGathering<UnlimitedAnySnapperHolder>(shown: 3, width: 0.9f, widest: 1.1f))
            .InHand(lean: 0);

    public static Toy Broomstick() =>
        Drawn().Sounds(PickSounds.Hay, DropSounds.Wood).InHand(lean: 10).LiesDown().Smears(PutosSpriteType.Web);

    public static Toy CatEars() => Drawn().Sounds(PickSounds.Clothes, DropSounds.Clothes).Hat();

    /// <summary>
    /// The sweets differ in drawing and colour alone; none of them names a kind of food.
    /// </summary>
    public static Toy Lollipop() => Drawn().Dish("#f9a3bd");

    public static Toy ToffeeApple() => Drawn().Dish("#ea5a4f");

    public static Toy CandyCorn() => Drawn().Dish("#f79a3e");

    public static Toy Bonbon() => Drawn().Dish("#45b8b5");

    public static Toy GhostCookie() => Drawn().Dish("#fffaf0");

    private static Toy Drawn([CallerMemberName] string name = "") => new(HarbourIsland.Sheet("MarketToys")[name]);
}
