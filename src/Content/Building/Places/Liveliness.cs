namespace Marrowvale.Content.Building;

/// <summary>Sets moving every part of a drawing that has one of these classes, on the map and on the islands.</summary>
internal static class Liveliness
{
    private const string Loop = "Loop";
    private const float EmitterScale = 0.42f;

    private static readonly (string Class, Func<MotionClip> Clip)[] Motions =
    [
        ("sway", () => Every(3.4f).Sway("", 6)),
        ("rock", () => Every(2.6f).Sway("", 4)),
        ("nod", () => Every(4.2f).Sway("", 3.5)),
        ("wave", () => Every(1.5f).Sway("", 13)),
        ("flap", () => Every(1.1f).Sway("", 14)),
        ("spin", () => Every(9).Spin("", -1)),
        ("breathe", () => Every(3.2f).Scale("", 1, 1.04, 1)),
        ("flicker", () => Every(0.9f).Squash("", 1, 1.14, 0.9, 1)),
        ("flutter", () => Every(1.3f).ScaleX("", 1, 0.78, 1).Sway("", 5)),
        ("beam", () => Every(5).ScaleX("", 1, 0.15, 1)),
        ("bob", () => Every(1.2f).Bob("", 0.07)),
        ("hover", () => Every(3.8f).Bob("", 0.08)),
        ("drift", () => Every(11).MoveX("", 0, 0.25, 0, -0.25, 0)),
        ("roll", () => Every(5).MoveX("", 0, 0.18, 0, -0.18, 0)),
        ("bounce", () => Every(1.1f).MoveY("", 0, (0.5, 0.45, Ease.OutQuad), (1, 0, Ease.InQuad))),
        ("lap", () => Every(3.6f).Scale("", 0.985, 1.03, 0.985)),
    ];

    private static readonly (string Class, Action<Node> Add)[] Emitters =
    [
        ("smoke", node => node.Steam().Stream(2.5)),
        ("bubbles", node => node.Bubbles().Stream(4)),
        ("sparkles", node => node.Sparkles().Stream(3)),
    ];

    /// <summary>A node of the part's name, free to be placed, with the moving picture below it.</summary>
    public static Node Alive(this ArtPart part, Node parent, string? name = null)
    {
        var place = new Node(name ?? part.Name, parent);
        part.Build(place, "Art", each: Enliven);
        return place;
    }

    /// <summary>Plays a loop out of step with every other.</summary>
    public static void Loops(this Node node, MotionClip clip) =>
        node.Add(() =>
            new RandomAnimationTimeAndSpeed
            {
                m_Animation = node.Plays(clip),
                m_AnimationName = clip.Name,
                m_RandomSpeed = new(0.9f, 1.1f),
            }
        );

    public static MotionClip Every(float seconds) => new MotionClip(Loop, seconds).Looping();

    /// <summary>Starts the loop that a part's class asks for, if any.</summary>
    public static void SetMoving(Node node, ArtPart part)
    {
        foreach (var motion in Motions.Where(motion => part.HasClass(motion.Class)))
        {
            node.Loops(motion.Clip());
        }
    }

    /// <summary>Starts the loops of parts of a drawing that is built already.</summary>
    public static void SetMoving(this Piece piece, IEnumerable<ArtPart> parts)
    {
        foreach (var part in parts)
        {
            SetMoving(piece.NodeOf(part), part);
        }
    }

    private static void Enliven(Node node, ArtPart part)
    {
        SetMoving(node, part);
        foreach (var emitter in Emitters.Where(emitter => part.HasClass(emitter.Class)))
        {
            node.LocalScale = Vec3.One * EmitterScale;
            emitter.Add(node);
        }
    }
}
