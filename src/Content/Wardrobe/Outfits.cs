using Marrowvale.Content.Features;

namespace Marrowvale.Content.Wardrobe;

/// <summary>The catalogue of outfits, each of them as a thing to drag, and the rail that they hang on.</summary>
[ToyBox]
internal static class Outfits
{
    public const string Tag = "Clothes";

    private const string HangerMark = "HangerTrans";

    /// <summary>An outfit unfolds with its chest where the folded pile was, so it stays under the finger.</summary>
    private static readonly Vec3 UnfoldedFeet = new(0, -0.9f);
    private static readonly Vec3 Neck = new(0, 1.5f);

    private static readonly Vec2 UnfoldedSize = new(1.6f, 1.7f);

    private static ArtSheet Sheet => Art.Sheet("Wardrobe/Outfits");

    public static IEnumerable<ToyRecipe> All() =>
        Enum.GetNames<Outfit>().Select(name => new ToyRecipe(name, () => Item(Sheet[name])));

    public static void AddManager(Node managers) =>
        managers.Add<ClothesManager>(manager =>
        {
            var names = Enum.GetNames<Outfit>();
            Dress(manager);
            manager.m_Clothes = new DataClothesManager
            {
                m_Clothes = [.. names.Select(name => new Pattern(Sheet[name]).AsOutfit())],
                m_ClothesList = [.. names.Select(Toys.Template)],
            };
        });

    /// <summary>Lays an outfit on the floor, folded.</summary>
    public static Placement Put(this Floor floor, Outfit outfit, string at) => floor.Put(outfit.ToString(), at);

    /// <summary>A rail with three hangers, "Spot1" to "Spot3", which hold the given outfits at first.</summary>
    public static Prop HangerRail(this Floor floor, string at, params Outfit[] hanging)
    {
        var rail = floor.Prop(Art.Sheet("Wardrobe/Rail")["HangerRail"], at).HangsOutfits("Reach");
        foreach (var (outfit, spot) in hanging.Zip(rail.All("Spot")))
        {
            floor.Hang(outfit, spot);
        }

        return rail.Jolts(PickSounds.Metal);
    }

    /// <summary>An outfit starts on a hanger.</summary>
    public static void Hang(this Floor floor, Outfit outfit, Node spot) =>
        floor.Island.FirstState.Add(outfit.ToString(), spot, floor).Held();

    /// <summary>Outfits that are let go over a shape hang by the neck from the markers "Spot...".</summary>
    public static T HangsOutfits<T>(this T thing, string? shape = null)
        where T : Thing
    {
        thing.Add(() =>
            new ClothesSnapperHolder
            {
                m_ParameterObject = new DataSnapperHolder { m_SnapTags = [Tag], m_SnapSound = DropSounds.Clothes },
                m_SnapTransforms = [.. thing.All("Spot")],
                m_SnapTransformName = HangerMark,
            }
        );
        return thing.Body(PhysicsBodyType.SnapperHolder, shape);
    }

    /// <summary>Gives a manager the torsos and the skirt that all clothes are cut for.</summary>
    public static void Dress(ClothesManagerBase manager)
    {
        manager.m_WideBodyTexture = Sheet["WideTorso"].Sprite.Texture;
        manager.m_NarrowBodyTexture = Sheet["NarrowTorso"].Sprite.Texture;
        manager.m_InitialMesh = Pattern.SkirtMesh();
        manager.m_InitialMaterial = new Material();
    }

    /// <summary>Makes clothes of a toy whose drawing is "ClothesPacked".</summary>
    /// <returns>The node for the unfolded look, with its origin between the feet.</returns>
    public static Node Unfolds<TClothes>(Toy toy)
        where TClothes : Clothes, new()
    {
        var suit = new Node(Clothes.SuitName, toy) { LocalPosition = UnfoldedFeet };
        new Node(HangerMark, toy).LocalPosition = UnfoldedFeet + Neck;
        foreach (var role in (PhysicsBodyType[])[PhysicsBodyType.Click, PhysicsBodyType.StaticInteraction])
        {
            Bodies.Shaped(toy[Clothes.PackedName], toy.Art[Clothes.PackedName], role, toy);
            Bodies.Capsule(suit, new(0, 0.45f), new(0, 1.1f), 0.5f, role, toy);
        }

        Bodies.Capsule(suit, new(-0.3f, 0.85f), new(0.3f, 0.85f), 0.4f, PhysicsBodyType.Click, toy);
        Bodies.Circle(toy, new(0, 0.1f), 0.5f, PhysicsBodyType.Snapper, toy);
        toy.Tagged(Tag).Sounds(PickSounds.Clothes, DropSounds.Clothes).Add<Snapper>();
        toy.Add<TClothes>();
        return suit;
    }

    private static Toy Item(ArtPart drawing)
    {
        var toy = Toy.Of<StandardDynamicBehaviourModel>(drawing["Item"]);
        var suit = Unfolds<Clothes>(toy);
        new Pattern(drawing).Hang(suit);
        suit.SetActive(false);
        toy.Add<ObjectToGuiWithVars>(item =>
        {
            (item.m_SelectionWidth, item.m_SelectionHeight) = UnfoldedSize;
            item.m_SelectionBottom = UnfoldedFeet + Vec3.Up * (UnfoldedSize.Y / 2);
        });
        toy.Add<ClothesSelectificator>();
        return Enum.TryParse<Prize>(drawing.Name, out var prize) ? toy.Earns(prize) : toy;
    }
}
