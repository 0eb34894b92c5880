namespace Marrowvale.Content.Characters;

/// <summary>Builds the heads of Heads.svg: tinted, with a mouth that plays expressions and markers for hats and glasses.</summary>
internal static class Heads
{
    private const string Folder = "CharactersHeads";

    private static ArtSheet Sheet => Art.Sheet("Characters/Heads");

    /// <summary>Magic animals ask for their heads by name, on any island.</summary>
    public static void Install()
    {
        foreach (var name in Names)
        {
            Catalog.AddTemplate($"{Folder}/{name}", () => BuildOn(new Node(name), name, asTemplate: true));
        }
    }

    private static IEnumerable<string> Names =>
        Sheet.Root.Children.Where(part => part.Attribute("data-skin") is not null).Select(part => part.Name);

    public static Template Template(string name) =>
        Catalog.Load<Template>($"{Folder}/{name}")
        ?? throw new ContentException($"Heads.svg has no head named {name}.");

    public static Rgba SkinOf(string name) => Rgba.Hex(Sheet[name].Attribute("data-skin")!);

    /// <summary>Builds a head's parts below a template's root, or straight onto a head bone.</summary>
    public static Node BuildOn(Node head, string name, bool asTemplate = false)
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
        Sheet["HatMarkers"].BuildOn(head["NormalHead"]);
        head["EyesMarkers/Left"].Add<EyesMarker>(marker => marker.Name = EyesMarkerType.Left);
        head["EyesMarkers/Right"].Add<EyesMarker>(marker => marker.Name = EyesMarkerType.Right);

        var mouth = head["Mouth"];
        mouth.Add<CharacterMouthTransformChanger>(changer => changer.m_Transforms = [.. mouth["Shapes"].Children]);
        mouth.CanPlay(Expressions.All);
        Dressing.FitHead(head);
        if (asTemplate)
        {
            head.Add<CharacterHead>();
        }

        return head;
    }
}
