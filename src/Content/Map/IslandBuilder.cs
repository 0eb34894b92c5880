/*
 * Builds one island of the map from its MapIsland record. Add stands a root node at the island's
 * centre and hangs everything else below it: the picture, two touch areas, the badge, the label
 * and the level buttons. Chart's placing methods set world positions from chart points, so each
 * point passed to them includes the island's centre. The dock keys decide what shows together: the
 * touch areas and the badge share one key, and each island's level buttons have their own.
 */
using Marrowvale.Content.Main;
using Marrowvale.Content.Widgets;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Content.Map;

/// <summary>Sets an island on the sea like a page of a pop-up book, with its name and everything that can be tapped.</summary>
internal static class IslandBuilder
{
    private const float PressedIsland = 0.95f;
    private const float PressedBadge = 0.85f;
    private const float BadgeSize = 0.66f;
    private const float LetterSize = 0.4f;

    // The zoom adds fixed amounts to these scales, so they decide by what share a sign grows.
    private const float BadgeScale = 2.4f;
    /// <summary>
    /// Adding 0.036 to this scale makes a label a tenth larger, as adding 0.24 does for a badge.
    /// </summary>
    private const float LabelScale = 0.36f;

    /// <summary>
    /// Both offsets are in chart units from the middle of the near shore: the badge lies a little
    /// inland, the label out on the water.
    /// </summary>
    private static readonly Vec2 BadgeOffBeach = new(0, 0.16f);
    private static readonly Vec2 LabelOffBeach = new(0, -0.52f);

    public static void Add(MapIsland island, Node parent, Node routes)
    {
        var root = Chart.Stand(island.Name, parent, island.Centre);
        var picture = AddPicture(island, root);
        // The coast is laid flat on the sea and the skyline stands upright, but both shrink the
        // same picture when pressed.
        AddTouchArea(new Node("Ground", root).LyingAt(island.Centre), island.Sheet.Root.OutlineOf("Coast"), picture);
        AddTouchArea(new Node("Skyline", root), island.Sheet.Root.OutlineOf("Touch"), picture);

        var button = AddButton(island, root, AddBadge(island, root));
        button.m_ProjectIndex = island.Index;
        // Needs at least one floor, as an empty array would throw here. For [1] the ship lies at
        // floor 1.
        button.m_ShipFloor = island.Floors[0];
        button.m_ShipX = island.ShipX;
        button.m_CenterTransform = root;
        // Six tenths of the way from the mooring to the centre, then one chart unit further up.
        button.m_ShipTransform = Chart.Stand("Harbour", root, Vec2.Lerp(island.Mooring, island.Centre, 0.6f) + Vec2.Up);
        button.m_ShipPaths = MapRoutes.From(island, routes);

        AddLabel(island, root);
        AddLevelButtons(island, root);
    }

    /// <summary>
    /// The first matching case wins: birds, then flat parts, then whatever is not a marker. Markers
    /// without either class are not drawn.
    /// </summary>
    private static Node AddPicture(MapIsland island, Node root)
    {
        var picture = new Node("Picture", root);
        foreach (var part in island.Sheet.Root.Children)
        {
            var point = island.Centre + part.SheetPosition;
            if (part.HasClass("birds"))
            {
                SeaLife.AddGulls(picture, point);
            }
            else if (part.HasClass("flat"))
            {
                // A flat part must be named after a member of MapOrder, since the name is parsed:
                // "Foam" sorts at -5, and an unknown name throws.
                part.Alive(picture).LyingAt(point).Sorted(Enum.Parse<MapOrder>(part.Name));
            }
            else if (!part.IsMarker)
            {
                part.Alive(picture).StandingAt(point);
            }
        }
        return picture;
    }

    /// <summary>
    /// The order of the cases matters: an island with questions gets the advanced button whichever
    /// world it is.
    /// </summary>
    private static MapIslandButtonBase AddButton(MapIsland island, Node root, MapIslandButtonAdvancedSlave badge) =>
        island switch
        {
            { AsksQuestions: true } => root.Add(() => new MapIslandButtonAdvanced { m_AllPlay = badge }),
            // This island floats far off and by itself, so it can grow as a whole.
            { World: Worlds.SkySailorVillage } => root.Add<MapIslandButton>(),
            _ => root.Add(() => new MapIslandButtonCompleteFree { m_AllPlay = badge }),
        };

    private static void AddTouchArea(Node node, Vec2[] outline, Node picture)
    {
        var collider = node.Add(() => new PolygonCollider { Points = outline });
        node.Add(() => new GuiColliderBasedDock { m_Key = MapGui.IslandButtonsKey, m_Collider = collider });
        node.Add<MapIslandButtonAdvancedSlave>().Shrinks(picture, PressedIsland);
    }

    private static MapIslandButtonAdvancedSlave AddBadge(MapIsland island, Node root)
    {
        var holder = new Node("Badge", root).FacingAt(island.Beach + BadgeOffBeach);
        // The root already carries the chart's scale, so 1 / 2.4 here and 2.4 on the button cancel
        // out. The badge keeps its drawn size while the button's own scale reads 2.4.
        holder.LocalScale = Vec3.One / BadgeScale;
        var node = new Node("Button", holder) { LocalScale = Vec3.One * BadgeScale };
        var face = island.AsksQuestions
            ? AddRoundFace(node, MapGui.IslandButtonsKey, Tone.Violet, WidgetArt.Of(Icon.Maths))
            : AddRoundFace(node, MapGui.IslandButtonsKey, Tone.Orange, WidgetArt.Of(Icon.Play));
        return node.Add(() => new MapIslandButtonAdvancedSlave { m_AutoScaleTransform = node })
            .Shrinks(face, PressedBadge);
    }

    private static void AddLevelButtons(MapIsland island, Node root)
    {
        foreach (var (place, floor) in island.Floors.Index())
        {
            // Centres the row on the mooring in steps of 0.66 * 1.2 = 0.792: three floors lie at
            // -0.792, 0 and 0.792, two at -0.396 and 0.396. A step is twice the collider's radius
            // of 0.396, so neighbouring circles just touch. The pips count places and not floors,
            // so the single floor 2 of Santa's Workshop shows "Pips1".
            var along = (place - (island.Floors.Length - 1) / 2f) * BadgeSize * 1.2f;
            var node = new Node($"Floor{floor}", root).FacingAt(island.Mooring + new Vec2(along, -0.7f));
            var face = AddRoundFace(
                node,
                MapGui.LevelButtonsKey(island.Index),
                Tone.Teal,
                Art.Sheet("Map/Prompts")[$"Pips{place + 1}"].Sprite
            );
            var button = node.Add<MapLevelButton>().Shrinks(face, PressedBadge);
            button.m_ProjectIndex = island.Index;
            button.m_Floor = floor;
            button.m_Side = island.ShipX;
        }
    }

    /// <summary>A round picture and its collider, which come and go with a key.</summary>
    private static Node AddRoundFace(Node node, string key, Tone tone, Sprite icon)
    {
        var face = new Node("Face", node);
        face.AddSprite("Disc", WidgetArt.Round(tone), BadgeSize);
        // Disc and icon end up with the same sorting order, so this small step towards the camera
        // keeps the icon in front.
        face.AddSprite("Icon", icon, BadgeSize / 2).Node.LocalPosition = Vec3.Back * ArtPart.DefaultZStep;
        // The collider sits on the node and not on the face, so shrinking the face leaves the
        // touch area as it is.
        var collider = node.Add(() => new CircleCollider { Radius = BadgeSize * 0.6f });
        node.Add(() =>
            new GuiColliderSpritesBasedDock
            {
                m_Key = key,
                m_Collider = collider,
                m_SpritesTransform = face,
            }
        );
        return face.Sorted(MapOrder.Signs);
    }

    private static void AddLabel(MapIsland island, Node root)
    {
        var node = new Node("Label", root).FacingAt(island.Beach + LabelOffBeach);
        node.Add(() =>
            new MapLabel
            {
                m_ShadowMesh = AddWords("Shadow", Palette.Ink.WithAlpha(0.25f), new(0, -0.05f, 0.05f)),
                m_TextMesh = AddWords("Text", Palette.Cream, Vec3.Zero),
            }
        );
        // Sorted reaches only the drawables already below the node, so it must follow the making
        // of the words.
        node.Sorted(MapOrder.Signs);

        WorldText AddWords(string name, Rgba colour, Vec3 offset)
        {
            var words = new Node(name, node)
            {
                LocalPosition = offset,
                LocalScale = Vec3.One * LabelScale,
            }.Add<WorldText>();
            words.Text = GameTexts.IslandKey(island.Index);
            words.Colour = colour;
            words.Bold = true;
            // Dividing by the label's scale cancels it: 0.4 / 0.36 is about 1.11, and the letters
            // still come out 0.4 high.
            words.CharacterSize = LetterSize / LabelScale;
            words.Outline = new(Palette.Ink, 0.11f);
            words.Node.Add<MapLocalizedText>();
            return words;
        }
    }

    private static T Shrinks<T>(this T button, Node picture, float pressedScale)
        where T : MapClickCollider
    {
        button.m_ScaleTransform = picture;
        button.m_MinScale = pressedScale;
        button.m_MaxScale = 1;
        return button;
    }
}
