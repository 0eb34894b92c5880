namespace Marrowvale.Content.Dragons;

// The parts in the kit: a ghost for each type, and the pictures in the selector.
internal static partial class DragonParts
{
    private const float DashWidth = 0.07f;
    private const float DashLength = 0.18f;

    private static readonly Vec2 PictureRoom = new(2.1f, 1.7f);

    public static string GhostOf(DragonViewType type) => $"Dragon{type}Ghost";

    public static IEnumerable<ToyRecipe> Ghosts() =>
        Kinds.Keys.Select(type => new ToyRecipe(GhostOf(type), () => Ghost(type)));

    /// <summary>Lets a selector's picture of a part take the kit's colours, and gives it its neck or tail.</summary>
    public static void Portray(Thing picture, DragonViewType type)
    {
        picture.Add(() => new DragonObjectType { m_Type = type });
        picture.Add<DragonMaterialColor>();
        var skin = picture.Find("Skin");
        var hasStrip = skin != null;
        skin?.DestroyNow();
        MakePaintable(picture, picture.Art);
        if (hasStrip)
        {
            AddStrip(picture);
            SelectorRow.Fit(picture, Rect.Around(GhostSheet[GhostOf(type)].OutlineOf("Picture")), PictureRoom);
        }
    }

    private static KitPart Ghost(DragonViewType type)
    {
        var ghost = Part(type, GhostSheet[GhostOf(type)]);
        ghost.Get<DragonObjectType>().m_TemplatePart = true;
        var dashes = ghost.AsGhost();
        dashes.Width = DashWidth;
        dashes.TextureLength = DashLength;
        ghost.Add(() => new ColorDragonTemplatePartMaterial { m_Line = dashes });
        return ghost;
    }
}
