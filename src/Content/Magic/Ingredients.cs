/*
 * Makes the recipes of things to throw into the brewing glass: berries for colour, charms for the
 * kind of animal, and orbs for the parts it grows. Berry, Charm and Orb add their own look to the
 * toy that Ingredient makes. The ingredient's meaning is in its kind and a number: that of a Coat,
 * that of a Beast, or the place of a drawing in Spells.SproutsOf. Potions and MagicAnimalManager
 * use the same numbers, so a change of order there changes what an ingredient does.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Magic;

/// <summary>The brewing glass's ingredients: "BlueMagicBerry", "FrogCharm", "BunnyEarsOrb" and their like.</summary>
[ToyBox]
internal static class Ingredients
{
    public const string Tag = "MagicIngredient";

    /// <summary>
    /// Pairs the place where a sprout grows with the kind of its ingredient. The order of rows is
    /// also the order of the groups in OrbsByKind.
    /// </summary>
    private static readonly (SproutType Place, MagicIngradientType Kind)[] SproutKinds =
    [
        (SproutType.Back, MagicIngradientType.Wings),
        (SproutType.Head, MagicIngradientType.Head),
        (SproutType.Tail, MagicIngradientType.Tail),
        (SproutType.Ear, MagicIngradientType.Ears),
    ];

    public static IEnumerable<ToyRecipe> Berries() =>
        Enum.GetValues<Coat>().Select(coat => new ToyRecipe($"{coat}MagicBerry", () => Berry(coat)));

    public static IEnumerable<ToyRecipe> Charms() =>
        Enum.GetValues<Beast>().Select(beast => new ToyRecipe($"{beast}Charm", () => Charm(beast)));

    /// <summary>
    /// The same recipes as OrbsByKind, flattened into one list.
    /// </summary>
    public static IEnumerable<ToyRecipe> Orbs() => OrbsByKind.SelectMany(orbs => orbs);

    /// <summary>Wings, horns, tails and ears.</summary>
    public static IEnumerable<IEnumerable<ToyRecipe>> OrbsByKind =>
        SproutKinds.Select(row =>
            Spells
                .SproutsOf(row.Place)
                .Select((art, index) => new ToyRecipe($"{art.Name}Orb", () => Orb(art, row.Kind, index)))
        );

    private static Toy Berry(Coat coat) =>
        Ingredient("Berry", MagicIngradientType.Color, (int)coat)
            .With(it => it["Fruit"].Get<SpriteView>()!.Tint = Spells.ColourOf(coat));

    private static Toy Charm(Beast beast) =>
        Ingredient("Charm", MagicIngradientType.Type, (int)beast)
            .Labelled(Spells.LogoOf(beast))
            .With(it => it.Add(() => new MagicIngredientParticleLogo { m_Spite = Spells.LogoOf(beast) }));

    /// <summary>Horns and ears are shown on a face, and wings as a pair, since one alone is hard to name.</summary>
    private static Toy Orb(ArtPart sprout, MagicIngradientType kind, int index)
    {
        const float Size = 0.56f;
        var orb = Ingredient("Orb", kind, index);
        var picture = new Node("Picture", orb["Label"]);
        // Gives the offset of the sprout from the middle, whether it is doubled, and whether a
        // face is shown with it. Tails fall to the last case: single, centred and without a face.
        var (place, paired, onFace) = kind switch
        {
            MagicIngradientType.Wings => (Vec2.Zero, true, false),
            MagicIngradientType.Ears => (new Vec2(0.36f, 0.44f), true, true),
            MagicIngradientType.Head => (new Vec2(0, 0.54f), false, true),
            _ => (Vec2.Zero, false, false),
        };
        // The cast gives the one-item list a type; it is an array that holds 1, not an index.
        foreach (var side in paired ? [1, -1] : (int[])[1])
        {
            var copy = sprout.Build(
                picture,
                picture.FreeName(sprout.Name),
                zStep: 0.0001f,
                each: (node, part) => node.Get<SpriteView>()?.Tint = part.HasClass("light") ? Hues.Pink : Hues.Lemon
            );
            // The second copy is a mirror image: ears stand at (0.36, 0.44) and (-0.36, 0.44).
            copy.LocalPosition = place * new Vec2(side, 1);
            copy.LocalScale = new Vec3(side, 1, 1);
        }

        if (onFace)
        {
            Potions.Sheet["Face"].Show(picture).LocalPosition = Vec3.Back * 0.0004f;
        }

        // Measured once the copies and the face are in place, so that they count too. A box of 1.4
        // by 0.7 centred on (0, 0.5) gives a scale of 0.4: the picture becomes 0.56 by 0.28 and
        // moves by (0, -0.2), which puts its centre on the label.
        var box = Rect.Around([.. picture.GetAllBelow<SpriteView>(includeInactive: true).SelectMany(CornersOf)]);
        var scale = Size / MathF.Max(box.Width, box.Height);
        picture.LocalPosition = -box.Center * scale;
        picture.LocalScale = new Vec3(scale, scale, 1);
        return orb;

        // Turns two opposite corners of a sprite into the picture's own coordinates, so that the
        // offset and mirroring of each copy are counted.
        Vec2[] CornersOf(SpriteView view) =>
            Array.ConvertAll(
                [view.Sprite!.Bounds.Min, view.Sprite.Bounds.Max],
                corner => picture.ToLocal(view.Node.ToWorld(corner)).XY
            );
    }

    /// <summary>
    /// The tag is what the bowl's holder accepts in Brewery, and the hint points to the same glass.
    /// What value means depends on kind.
    /// </summary>
    private static Toy Ingredient(string picture, MagicIngradientType kind, int value)
    {
        var toy = new Toy(Potions.Sheet[picture])
            .Tagged(Tag)
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Recycles(TrashType.Food);
        toy.Add(() => new MagicIngradient { m_Type = kind, m_Value = value });
        toy.Add<MagicAnimalSproutRelease>();
        return toy.Snaps()
            .FitsTray()
            .Hints(MagicGlassSH.HintKey, goal: Potions.Sheet["BrewingGlass/Glass"], low: true)
            .OnPalm();
    }
}
