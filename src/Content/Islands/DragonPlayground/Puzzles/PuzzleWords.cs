using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>What several of the playground's puzzles have in common.</summary>
internal static class PuzzleWords
{
    private const float Outline = 0.06f;
    private const int CurvePoints = 16;

    private static readonly Template GuideLine = new("GuideLine", BuildGuideLine);

    /// <summary>A pot in which two diamonds of any kind grow, and grow again.</summary>
    public static void GemFlower(this Floor floor, string at)
    {
        var flower = floor.Prop(PuzzleToys.Sheet["GemFlower"], at);
        flower.Answers(new MotionClip("Sway", 0.9f).Squash("", 1, 0.92, 1.05, 0.98, 1), PickSounds.Clay);
        foreach (var bud in Spots.MakeRoom(flower, flower.All("Fruit"), Spots.Room))
        {
            bud.Bears<GemBud>([Toys.Template(Diamonds.CutDiamond)]);
        }
    }

    /// <summary>A knock makes a shut door rattle.</summary>
    public static T Rattles<T>(this T door, SoundType knock)
        where T : Thing =>
        door.Answers(new MotionClip("Rattle", 0.8f).MoveX("", 0, 0.2, -0.17, 0.14, -0.09, 0.05, 0), knock);

    /// <summary>The key leaves its attraction time to open and shut, and puts these parts out of reach while it is shut.</summary>
    public static T Waits<T>(this EnigmaButton key, params Node[] parts)
        where T : EnigmaButtonActionWait, new()
    {
        var wait = key.Node.Add(() => new T { m_PhysicsTransforms = parts });
        key.m_ActionWait = wait;
        return wait;
    }

    /// <summary>Shows a node's picture as a mesh, for code that works on a mesh's material.</summary>
    public static MeshView AsMesh(this Node node)
    {
        var picture = node.Get<SpriteView>()!;
        var view = node.Add(() => new MeshView { Mesh = picture.Sprite!.ToMesh() });
        picture.DestroyNow();
        return view;
    }

    /// <summary>An outlined curve between the middle two of four markers.</summary>
    public static LineOnTransforms Curves(this Node node, Node[] markers, Rgba colour, Rgba outline, float width)
    {
        Stroke("Outline", outline, width + Outline);
        return Stroke("Fill", colour, width);

        LineOnTransforms Stroke(string name, Rgba paint, float thickness)
        {
            var line = node.Then(name);
            var view = line.Add(() => new LineView { Colour = paint, Width = thickness });
            return line.Add(() =>
                new LineOnTransforms
                {
                    m_LineRenderer = view,
                    m_Transforms = markers,
                    m_HermitePointsCount = CurvePoints,
                }
            );
        }
    }

    /// <summary>Makes the part "End" spring after the marker "Goal", on a line from the thing's origin.</summary>
    public static LineOnTransforms Stretches(this Thing thing, Rgba colour, Rgba outline, float width)
    {
        thing["End"].Add(() => new Springy { Goal = thing["Goal"] });
        return thing["Line"].Curves([thing, thing, thing["End"], thing["End"]], colour, outline, width);
    }

    /// <summary>Repeats a picture of one stripe along a line.</summary>
    public static void Striped(this LineView line, string pattern, int stripes) =>
        line.Material = new() { Texture = PuzzleToys.Sheet[pattern].Sprite.Texture, TextureScale = new(stripes, 1) };

    /// <summary>Draws dashes to a holder, which must be there already, from a dragged thing that would go in.</summary>
    public static void Guides(this Thing holder) =>
        holder.Add(() => new SHDynamicLine { m_LineStartFromSH = holder, m_LineTemplate = GuideLine });

    private static Node BuildGuideLine()
    {
        var line = Connections.AddDashes(new Node());
        CompositorConnectionMarker[] dots =
        [
            Connections.AddDot<CompositorConnectionMarker>(line.Then("Thing"), "PlugDot"),
            Connections.AddDot<CompositorConnectionMarker>(line.Then("Holder"), "SlotDot"),
        ];
        return line.Add(() => new SHDynamicLineUpdater { m_Markers = dots }).Node;
    }
}
