namespace Marrowvale.Content.Characters;

/// <summary>Builds the heads of Heads.svg: tinted, with a mouth that plays expressions and markers for hats and glasses.</summary>
internal static class Heads
{
    private const string Folder = MagicAnimalCharacter.HeadsFolder;

    private static readonly Vec3 BetweenTheLips = new(0, -0.08f, -0.02f);

    private static ArtSheet Sheet => Art.Sheet("Characters/Heads");

    /// <summary>The lips in every shape that <see cref="Expressions"/> ask for.</summary>
    public static ArtPart MouthShapes => Sheet["mouth/Shapes"];

    /// <summary>Magic animals ask for their heads by name, on any island.</summary>
    public static void Install()
    {
        foreach (var name in Names)
        {
            Catalog.AddTemplate($"{Folder}/{name}", () => BuildTemplate(name));
        }
    }

    private static IEnumerable<string> Names =>
        Sheet.Root.Children.Where(part => part.Attribute("data-skin") is not null).Select(part => part.Name);

    public static Template Template(string name) =>
        Catalog.Load<Template>($"{Folder}/{name}")
        ?? throw new ContentException($"Heads.svg has no head named {name}.");

    public static Rgba SkinOf(string name) => Rgba.Hex(Sheet[name].Attribute("data-skin")!);

    /// <summary>The colour of the brows, which is near enough that of the hair.</summary>
    public static Rgba HairOf(string name) => Rgba.Hex(Sheet[name]["Mouth"].Attribute("color")!);

    /// <summary>The touch shapes of plaits, bows and whatever else stands out from a head.</summary>
    public static IEnumerable<ArtPart> TouchShapesOf(string name) =>
        Sheet[name].Children.Where(part => part.Name.StartsWith("Touch", StringComparison.Ordinal));

    /// <summary>Builds a head's parts below a template's root, or straight onto a head bone.</summary>
    /// <param name="head">The root or the bone.</param>
    /// <param name="name">Whose head it is.</param>
    /// <param name="size">The owner's size, since bodies do not grow with what they are on.</param>
    /// <param name="asTemplate">Whether the head can be taken off, and given to a magic animal.</param>
    public static Node BuildOn(Node head, string name, float size, bool asTemplate = false)
    {
        var skin = SkinOf(name);
        Sheet[name]
            .BuildOn(
                head,
                each: (node, part) =>
                {
                    if (part.HasClass("skin"))
                    {
                        node.Get<SpriteView>()!.Tint = skin;
                    }
                }
            );
        Sheet["Fittings"].BuildOn(head);
        if (asTemplate)
        {
            AddAnimalHead(head);
        }

        Sheet["HatMarkers"].BuildOn(head["NormalHead"]);
        head["EyesMarkers/Left"].Add(() => new EyesMarker { Name = EyesMarkerType.Left });
        head["EyesMarkers/Right"].Add(() => new EyesMarker { Name = EyesMarkerType.Right });

        var mouth = head["Mouth"];
        mouth.Add(() => new CharacterMouthTransformChanger { m_Transforms = [.. mouth["Shapes"].Children] });
        mouth.CanPlay(Expressions.All);
        mouth.AddMouth(
            Sheet[name].Attribute("data-eater") ?? "CharacterEater",
            mouth["Shapes"].LocalPosition + BetweenTheLips,
            reach: 0.3f * size
        );
        Dressing.FitHead(head, size);
        if (asTemplate)
        {
            head.Add(() => new CharacterHead { m_Parameters = Toys.Template(name).Get<CharacterBase>()!.Parameters });
        }

        return head;
    }

    /// <summary>Lets a head bone wear hats over whatever face it is given, and gives the mark for that face's top.</summary>
    public static Node PrepareForAnyFace(Node head)
    {
        var fittings = Sheet["Fittings"];
        Sheet["HatMarkers"].Build(head, "NormalHead").LocalPosition =
            Sheet["HatMarkers"].SheetPosition - fittings.SheetPosition;
        fittings["HatTrigger"].Build(head).LocalPosition = fittings.PositionOf("HatTrigger");
        Dressing.FitHat(head);
        return new Node("FaceTop", head) { LocalPosition = fittings.PositionOf("HeadCenterTopMark") };
    }

    private static Node BuildTemplate(string name) =>
        BuildOn(new Node(name), name, Toys.Template(name).Get<DynamicScaler>()!.m_DefaultScale, asTemplate: true);

    /// <summary>A magic animal has a face of its own; besides eyes and mouth, it keeps only the rosy cheeks.</summary>
    private static void AddAnimalHead(Node head) =>
        Sheet["cheeks"].Build(head, "AnimalHead").LocalPosition = head["NormalHead"].LocalPosition.WithZ(-0.002f);
}
