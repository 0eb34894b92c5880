/*
 * Makes the flasks, empty or filled. Flask builds the bare vessel; Filled pours in a colour and a
 * recipe and puts a logo on it; Potion turns a beast, a coat and sprouts into such a recipe. The
 * public methods finish with OnPalm, after the hints if there are any.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Magic;

/// <summary>Flasks: ready-made potions, the one that undoes them, and an empty one to brew into.</summary>
[ToyBox]
internal static class Potions
{
    /// <summary>The tag of the flasks that the brewing glass and the tap fill.</summary>
    public const string Tag = "Flask";

    public static ArtSheet Sheet => Art.Sheet("Magic/Brewing");

    public static Rgba Antidote => Hues.Teal;

    public static Toy PotionFlask() => Flask().OnPalm();

    private static Toy Flask()
    {
        var flask = new Toy(Sheet["Flask"]).Tagged(Tag).Sounds(PickSounds.Glass, DropSounds.Glass);
        flask.AddVessel<KolbaLiquidContainer>(capacity: 1);
        return flask.Snaps().FitsTray().Recycles(TrashType.Glass);
    }

    /// <summary>
    /// Sprout numbers count the drawings of Spells.SproutsOf from 0, so Wings = 3 is the fourth
    /// pair. A sprout not named here keeps the default of MagicLiquidParameters.
    /// </summary>
    public static Toy AntPotion() => Potion(Beast.Ant, Coat.Red, new() { Wings = 3 });

    public static Toy LionPotion() => Potion(Beast.Lion, Coat.Orange, new() { Wings = 2, Tail = 0 });

    public static Toy FrogPotion() => Potion(Beast.Frog, Coat.Green, new() { Wings = 1, Tail = 1 });

    public static Toy SheepPotion() =>
        Potion(
            Beast.Sheep,
            Coat.Pink,
            new()
            {
                Wings = 0,
                Head = 0,
                Ears = 0,
                Tail = 2,
            }
        );

    /// <summary>
    /// The recipe is left at its defaults: no beast, coat or sprout is set.
    /// </summary>
    public static Toy ReversePotion() =>
        Filled(Antidote, new MagicLiquidParameters(), Sheet["Logos/Person"].Sprite)
            .Hints(MagicDrinkResolver.ToPersonHint, goal: Sheet["Logos/Frog"], low: true)
            .OnPalm();

    /// <summary>Shows a picture, scaled to fit, on the marker "Label".</summary>
    public static Toy Labelled(this Toy toy, Sprite picture)
    {
        // The longer side becomes 0.44: a picture of 2.2 by 1.1 is scaled by 0.2 to 0.44 by 0.22.
        // The offset is scaled as well, to bring the picture's centre onto the marker.
        const float Size = 0.44f;
        var scale = Size / MathF.Max(picture.Bounds.Width, picture.Bounds.Height);
        var label = new Node("Picture", toy["Label"])
        {
            LocalPosition = -picture.Bounds.Center * scale,
            LocalScale = new(scale, scale, 1),
        };
        label.Add(() => new SpriteView { Sprite = picture });
        return toy;
    }

    /// <summary>
    /// Writes into the sprouts it is given, so pass a new object for each potion.
    /// </summary>
    private static Toy Potion(Beast beast, Coat coat, MagicLiquidParameters sprouts)
    {
        sprouts.Type = (int)beast;
        sprouts.Color = (int)coat;
        return Filled(Spells.ColourOf(coat), sprouts, Spells.LogoOf(beast))
            .Hints(MagicDrinkResolver.ToAnimalHint, goal: Sheet["Face"], low: true)
            .OnPalm();
    }

    /// <summary>
    /// The sticker is switched on only here, so PotionFlask leaves it as the drawing has it.
    /// </summary>
    private static Toy Filled(Rgba colour, MagicLiquidParameters recipe, Sprite logo) =>
        Flask().FullOf(colour, recipe).Labelled(logo).With(it => it["Sticker"].SetActive(true));
}
