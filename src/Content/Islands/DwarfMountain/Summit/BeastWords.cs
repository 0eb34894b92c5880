namespace Marrowvale.Content.Islands.DwarfMountain;

/// <summary>What the summit's beaked and snouted creatures have in common: a voice, a face with a jaw, soft chains.</summary>
internal static class BeastWords
{
    private const int PointsPerLink = 5;

    /// <summary>For each face, how far the jaw drops, and the seconds of one bite if the jaw keeps moving.</summary>
    private static readonly (ExpressionType Face, double Degrees, float Beat)[] Jaws =
    [
        (ExpressionType.Smile, 8, 0),
        (ExpressionType.Open, 28, 0),
        (ExpressionType.Eat, 18, 0.3f),
        (ExpressionType.Laugh, 24, 0.32f),
        (ExpressionType.Wow, 22, 0),
        (ExpressionType.Mad, 3, 0),
        (ExpressionType.Drink, 10, 0.32f),
        (ExpressionType.Talk, 16, 0.36f),
        (ExpressionType.Warcry, 30, 0),
        (ExpressionType.Pleasure, 6, 0.9f),
        (ExpressionType.Fire, 30, 0),
    ];

    public static ArtSheet Sheet => SummitWing.Sheet("Creatures");

    public static T AddCharacter<T>(this Toy beast, Voice voice, float widthInTray, float scaleInTray)
        where T : CharacterBase, new()
    {
        var character = beast.Sounds(PickSounds.Clothes, DropSounds.Clothes).Add<T>();
        character.SetParameters(
            new DataCharacterBase
            {
                m_ScaleInGUI = scaleInTray,
                m_WidthInGUI = widthInTray,
                m_EmotionSound = voice.Takes(),
            }
        );
        beast.Add<CharacterSound>();
        beast.Add<CharacterGroundSubLayerComponent>();
        beast.Bottom.m_DrawnHeight *= 0.35f;
        return character;
    }

    /// <summary>Blinking "Eyes", and a "Mouth" that eats and moves its "Jaw" for all expressions, or only for some.</summary>
    public static void AddFace<T>(this Toy beast, string eater, params ExpressionType[] only)
        where T : CharacterEmotions, new()
    {
        var clips = Jaws.Where(jaw => only is [] || only.Contains(jaw.Face))
            .Select(jaw =>
                jaw.Beat > 0
                    ? new MotionClip($"{jaw.Face}", jaw.Beat).Looping().Turn("Jaw", 2, jaw.Degrees, 2)
                    : new MotionClip($"{jaw.Face}", 0.2f).Ending(ClipEnd.Hold).Turn("Jaw", 0, jaw.Degrees)
            );
        beast["Mouth"].AddMouth(eater, reach: 0.75f);
        beast.Add(() => new T { m_Animation = beast["Mouth"].CanPlay([new("Neutral"), .. clips]) });
        beast.Add(() => new CharacterEyes { m_Eyes = beast["Eyes"] });
        beast.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
    }

    /// <summary>A chain with an atom at each corner of a marker line, of which the first few go with the body.</summary>
    public static Node[] AddChain(this Toy beast, string line, int pinned, Vec2 gravity, float inertia)
    {
        var root = beast[line];
        var corners = beast.Art[line].Outline;
        root.Add(() =>
            new DynamicVerletSystem
            {
                m_Gravity = gravity,
                m_Compensation = 0.8f,
                m_InitialScaleOne = true,
            }
        );
        Node[] atoms = [.. corners.Select((corner, i) => new Node($"Atom{i}", root) { LocalPosition = corner })];
        foreach (var (i, node) in atoms.Index())
        {
            node.Add(() =>
                new VerletAtom
                {
                    Stable = i < pinned,
                    TransformPositioning = i < pinned,
                    m_Inertion = inertia,
                }
            );
            if (i >= pinned)
            {
                node.Add(() =>
                    new VerletDistanceConstrain
                    {
                        m_TA = atoms[i - 1],
                        m_TB = node,
                        m_Tensile = 0.5f,
                    }
                );
            }
        }
        return atoms;
    }

    /// <summary>Draws a curve through points, of which the first and the last only steer it.</summary>
    public static LineOnVerlet AddCurve(this Node chain, Node[] points, Action<LineView> look)
    {
        var node = new Node(chain.FreeName("Line"), chain);
        return node.Add(() =>
            new LineOnVerlet
            {
                m_LineRenderer = node.Add(look),
                m_Transforms = points,
                m_HermitePointsCount = PointsPerLink,
            }
        );
    }
}
