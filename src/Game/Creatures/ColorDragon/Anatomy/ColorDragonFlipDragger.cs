namespace Marrowvale.Game.Creatures;

/// <summary>Turns the assembled dragon round, and keeps its pieces in their order of depth.</summary>
public class ColorDragonFlipDragger : FlipObjectDragger
{
    /// <summary>Holds the assembled body.</summary>
    public Node m_CompositionTransform = null!;

    private readonly OrderedDictionary<Node, float> m_Z = [];
    private readonly Dictionary<Node, bool> m_ZetFlip = [];
    private Node? m_SitSh;
    private Vec3 m_LocalSitSh;

    /// <summary>Measures the dragon, which must not be flipped now.</summary>
    public void PostCharacterCreate()
    {
        foreach (var piece in m_CompositionTransform.GetAllBelow<ColorDragonFlipZetBase>())
        {
            m_Z[piece.Node] = m_CompositionTransform.ToLocal(piece.Node.Position).Z;
            m_ZetFlip[piece.Node] = piece.ZetInverse;
        }

        m_SitSh = FindInObjectScope("SHTransSit");
        if (m_SitSh != null)
        {
            m_LocalSitSh = m_SitSh.LocalPosition;
            m_SitSh.SetParent(Node, keepWorldPose: false);
        }
    }

    public override void SetFlip(bool flip)
    {
        if (flip == m_Flip)
        {
            return;
        }

        base.SetFlip(flip);
        var body = m_CompositionTransform;
        var sign = flip ? -1 : 1;
        body.LocalScale = new(sign, 1, 1);
        body.LocalAngles = new(0, flip ? 180 : 0, 0);
        foreach (var (piece, z) in m_Z.Where(entry => entry.Key != null))
        {
            piece.Position = body.ToWorld(body.ToLocal(piece.Position).WithZ(sign * z));
            if (m_ZetFlip[piece])
            {
                piece.LocalScale = piece.LocalScale.WithZ(sign * MathF.Abs(piece.LocalScale.Z));
            }
        }

        m_SitSh.OrNull()?.LocalPosition = m_LocalSitSh.WithX(-sign * m_LocalSitSh.X);
    }
}

/// <summary>A piece of the colour dragon whose depth must follow when the dragon turns round.</summary>
public class ColorDragonFlipZetBase : AdvancedBehaviour_Old
{
    public bool ZetInverse;
}
