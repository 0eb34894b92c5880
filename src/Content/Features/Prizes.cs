/*
 * Turns each Prize value into a sticker toy that can be made by template name, and attaches a
 * sticker giver to the toys that earn one. All registers a recipe per prize under the name from
 * TemplateName, and Earns looks the template up by that same name, so both must keep using it.
 * StickerOf puts the toy together from the badge that Kind finds, the picture from AddPicture,
 * sparkles and three touch bodies.
 */
using Marrowvale.Game.Features;
using static Marrowvale.Content.Features.FeatureContent;

namespace Marrowvale.Content.Features;

/// <summary>The stickers as things to drag, and the word for what earns one.</summary>
[ToyBox]
internal static class Prizes
{
    public const float Radius = 1.1f;
    private const float PictureSize = 1.6f;

    public static IEnumerable<ToyRecipe> All() =>
        Enum.GetValues<Prize>().Select(prize => new ToyRecipe(prize.TemplateName(), () => StickerOf(prize)));

    /// <summary>Gives the child a sticker when play first makes such a toy.</summary>
    public static T Earns<T>(this T toy, Prize prize)
        where T : Toy =>
        toy.With(it => it.Add(() => new StickerCaller { m_StickerTemplate = Toys.Template(prize.TemplateName()) }));

    public static string TemplateName(this Prize prize) => $"{prize}Sticker";

    /// <summary>
    /// Takes the first part of the Book sheet, in enum order, that contains a marker named after
    /// the prize. First throws when there is none, so a new prize needs its marker in the drawing.
    /// </summary>
    public static StickerType Kind(this Prize prize) =>
        Enum.GetValues<StickerType>().First(kind => Sheet("Book")[$"{kind}"].Find($"{prize}") is not null);

    public static Node AddPicture(this Prize prize, Node parent, float size = PictureSize)
    {
        var picture = new Node("Picture", parent);
        // A prize that shares its name with an Outfit is drawn from the wardrobe and fitted to
        // nine tenths of the size, 1.44 at the default 1.6.
        if (Enum.TryParse<Outfit>($"{prize}", out var outfit))
        {
            new Pattern(Art.Sheet("Wardrobe/Outfits")[$"{outfit}"]).Hang(picture);
            return picture.FittedTo(size * 0.9f);
        }

        Sheet("MagicToys")[$"{prize}"].Show(picture);
        return picture.FittedTo(size);
    }

    private static Toy StickerOf(Prize prize)
    {
        var toy = new Toy(Sheet("Book")[$"{prize.Kind()}Badge"], typeof(StickerBehaviourModel), typeof(Sticker));
        toy.Root.Name = prize.TemplateName();
        prize.AddPicture(toy);
        var sticker = (Sticker)toy.Object;
        sticker.m_StickerType = prize.Kind();
        // Gathered after AddPicture, so that the picture's drawables are included with the
        // badge's.
        sticker.m_rnd = toy.Root.GetAllBelow<Drawable>();
        sticker.m_PiskOffset = Vec3.Zero;

        var sparkles = new Node("Sparkles", toy) { LocalPosition = Vec3.Back * 0.015f };
        sticker.m_psRnd = [sparkles.Sparkles().Stream(1.5).OnRing(0.95).Carried()];
        toy.Add(() => new StickerSnapper { m_Particles = sparkles });
        Bodies.Circle(toy, Vec2.Zero, Radius, PhysicsBodyType.Click, toy);
        Bodies.Circle(toy, Vec2.Zero, 0.3f, PhysicsBodyType.Snapper, toy);
        Bodies.Circle(toy, Vec2.Zero, 0.3f, PhysicsBodyType.DynamicInteraction, toy);
        return toy.Sounds(PickSounds.Book, DropSounds.Book);
    }
}
