/*
 * Builds the kit's side of the wardrobe: parts to plug together, ghosts that outline them, gift
 * boxes and the offers in the selector. KitParts, Ghosts and Boxes walk the Names table and pair a
 * name with a delegate that builds the thing when it is called. Part and Ghost both start from
 * Frame, while Part, Gift and Offer end in TakesColours, which must run once the sprites exist.
 * Offer and KitParts both get their names from PartName, so an offer and its recipe agree.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Kits;
using Kind = Marrowvale.Game.Characters.ClothesViewType;

namespace Marrowvale.Content.Wardrobe;

internal static partial class Garments
{
    private const float OfferWidth = 2.8f;

    /// <summary>How far each glove of a pair moves towards the other in the selector.</summary>
    private const float GlovesInward = 0.33f;

    /// <summary>How large each kind is shown in the selector.</summary>
    private static readonly Dictionary<Kind, float> OfferScales = new()
    {
        [Kind.Body] = 1.4f,
        [Kind.Legs] = 2.1f,
        [Kind.Shoes] = 2,
        [Kind.Scarf] = 2.4f,
        [Kind.Hands] = 2.8f,
    };

    /// <summary>The plugs, slots, touch shapes and ghosts of each kind, and what only the kit needs drawn.</summary>
    public static ArtSheet Frames => Art.Sheet("Wardrobe/Fitting");

    public static int ColourCount => Colours.Length;

    /// <summary>
    /// Ghosts and the manager's m_ClothesParts both read this, so each ghost template the manager
    /// asks for has a recipe. Leaving a kind out here drops it from both.
    /// </summary>
    private static IEnumerable<Kind> KindsWithGhosts => Names.Keys.Where(kind => kind != Kind.Face);

    public static IEnumerable<ToyRecipe> KitParts() =>
        Names.SelectMany(row =>
            row.Value.Select(name => new ToyRecipe(PartName(name, row.Key), () => Part(name, row.Key)))
        );

    public static IEnumerable<ToyRecipe> Ghosts() =>
        KindsWithGhosts.Select(kind => new ToyRecipe(GhostName(kind), () => Ghost(kind)));

    public static IEnumerable<ToyRecipe> Boxes() =>
        Names[Kind.Box].Select(name => new ToyRecipe(name, () => Gift(name)));

    /// <summary>Fills a row of the station with all parts of a kind.</summary>
    public static void Offer(SelectorRow row, Kind kind)
    {
        foreach (var name in Names[kind])
        {
            var picture = row.Offer(PartName(name, kind), DrawingOf(name, kind));
            // Hats, faces and boxes have no scale and keep the picture that the row drew.
            if (OfferScales.TryGetValue(kind, out var scale))
            {
                ShowBothSides(picture, name, kind, scale);
            }

            // Comes after ShowBothSides, which destroys the first sprites. Coloured any earlier,
            // the new ones would be missed.
            TakesColours<ClothesColoring>(picture, picture, kind);
        }
    }

    /// <summary>Redraws an offer as the garment looks when it is laid out, centred on its plug.</summary>
    private static void ShowBothSides(Node picture, string name, Kind kind, float scale)
    {
        Array.ForEach(picture.ChildrenSnapshot(), piece => piece.DestroyNow());
        new Pattern(Sheet[name]).LayOut(picture);
        // A glove at x = -0.6 moves to -0.27 and its twin from 0.6 to 0.27. The shift is made
        // before scaling, so it shows as 0.33 * 2.8 = 0.924.
        foreach (var piece in kind == Kind.Hands ? picture.ChildrenSnapshot() : [])
        {
            piece.LocalPosition += Vec3.Left * (MathF.Sign(piece.LocalPosition.X) * GlovesInward);
        }

        picture.LocalScale = new(scale, scale, 1);
        // Scaling moves the plug away from the origin by the same factor, so the offset is scaled
        // too. A plug at y = 0.5 on a body needs -0.7.
        picture.LocalPosition = -Frames[$"{kind}Frame"].PositionOf($"{kind}Plug") * scale;

        // Relies on the picture sitting two levels below the entry that holds the selector
        // component.
        var middle = picture.Parent!;
        var entry = middle.Parent!;
        middle.LocalPosition = middle.LocalPosition.WithX(OfferWidth / 2);
        entry.Get<UniversalSelectorEntityBase>()!.m_Width = OfferWidth;
        CompositorViewBase.LineUp(entry.Parent!);
    }

    /// <summary>A garment is its own part. Hats and boxes behave otherwise outside the kit, so they have doubles.</summary>
    private static string PartName(string name, Kind kind) => kind is Kind.Hat or Kind.Box ? $"{name}Part" : name;

    private static string GhostName(Kind kind) => $"Clothes{kind}Ghost";

    /// <summary>
    /// Faces and boxes are drawn on the kit's sheet, a box under its part name: "HeartParcel" gives
    /// "HeartParcelPart". A hat uses its plain name on the garment sheet, although its part is
    /// called "BobbleHatPart".
    /// </summary>
    private static ArtPart DrawingOf(string name, Kind kind) =>
        kind is Kind.Face or Kind.Box ? Frames[PartName(name, kind)] : Sheet[name];

    private static KitPart Frame(Kind kind) =>
        new KitPart(Frames[$"{kind}Frame"], typeof(ClothesCompositorObjectBehaviourModel), default).Sounds(
            PickSounds.Clothes,
            DropSounds.Clothes
        );

    private static KitPart Part(string name, Kind kind)
    {
        var part = Frame(kind);
        var look = new Node("Look", part);
        // The scale table doubles as the test for garments drawn in pieces, so a new entry there
        // also changes how the part is built.
        if (OfferScales.ContainsKey(kind))
        {
            // The drawing has one side only, with the arm hanging straight down.
            new Pattern(Sheet[name]).LayOut(look);
            _ = new Node(MarkOf(kind), part);
            part.Add<ClothesGroupSingleObjectColor>();
        }
        else
        {
            DrawingOf(name, kind).Build(look);
        }

        // A hat or box part points to its double outside the kit, and the other parts point to
        // themselves.
        TakesColours<ClothesColoring>(part, look, kind).m_TemplateObject = Toys.Template(name);
        return part;
    }

    private static KitPart Ghost(Kind kind)
    {
        var ghost = Frame(kind);
        foreach (
            var shape in ghost.Art.Children.Where(marker => marker.Name.StartsWith("Outline", StringComparison.Ordinal))
        )
        {
            var dashes = ghost.AsGhost(shape.Name);
            dashes.Width = 0.04f;
            dashes.TextureLength = 0.13f;
            ghost.Add<ShipCompositionTemplatePartMaterial>().m_Line = dashes;
        }

        ghost.Add(() => new ClothesObjectType { m_Type = kind, m_Template = true });
        return ghost;
    }

    private static Toy Gift(string name)
    {
        var toy = new Toy(Frames[name]);
        Presents.MakeGift<ConstructableBoxEnity>(toy, contents => contents.m_MainObject = ClothesGroup.TemplateName);
        // Colours reach just the sprites below "Box"; the rest of the drawing keeps its own.
        TakesColours<ConstructableGiftVisualization>(toy, toy["Box"], Kind.Box);
        return toy;
    }

    private static ClothesObjectType TakesColours<T>(Thing thing, Node look, Kind kind)
        where T : ClothesColoring, new()
    {
        // Hidden sprites are included, as they may be shown later.
        foreach (var view in look.GetAllBelow<SpriteView>(includeInactive: true))
        {
            view.Material = Uncoloured;
            view.Node.Add<ConstructableClothesSprite>();
        }

        var type = thing.Add(() => new ClothesObjectType { m_Type = kind });
        thing.Add(() => new T { m_AutoSceneObject = true });
        return type;
    }
}
