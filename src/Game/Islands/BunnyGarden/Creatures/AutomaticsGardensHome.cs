namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Where a ground animal lives: the point it walks to, its way in, and how far it roams and looks for food.</summary>
public class AutomaticsGardensHome : AutomaticsGardensTrack
{
    public Node m_Home = null!;
    public Node m_HomeRangeTransform = null!;
    public float m_HomeRange = 6;
    public Node? m_FruitRangeTransform;

    /// <summary>Measured from the animal, not from the home.</summary>
    public float m_FruitRange = 18;
    public Node? m_DynamicObjects;

    /// <summary>The island's first home of a kind, whichever floor is shown.</summary>
    public static T? First<T>()
        where T : AutomaticsGardensHome => Stage.FindAll<T>(includeInactive: true).FirstOrDefault();

    public Vec3 GetHomePosition() => m_Home.Position;

    public virtual bool IsInHomeRange(Vec2 point) =>
        Vec2.Distance(m_HomeRangeTransform.Position.XY, point) < m_HomeRange;

    public float GetTargetRange() => m_FruitRange;

    public Node? GetTargetsHubTransform() => m_DynamicObjects;

    /// <summary>Authoring: puts the home point at the start of the track.</summary>
    public void HomePositionFix() => m_Home.Position = m_Track[0].Position.WithZ(m_Home.Position.Z);
}

/// <summary>A row of points that an animal hops along, from outside a home to its innermost place.</summary>
public class AutomaticsGardensTrack : InteractableObject
{
    public Node[] m_Track = [];

    public Node[] GetTrack() => m_Track;
}

/// <summary>The home of one kind of bird, with up to three tracks that its chicks share out among them.</summary>
public class ComplexBirdHome : AutomaticsGardensHome
{
    public VikingsChickenType m_Type;
    public Node[]? m_TrackAlt1;
    public Node[]? m_TrackAlt2;

    /// <summary>It is reached on foot, and not up in a tree.</summary>
    public bool m_Ground = true;

    private List<Node[]>? m_Tracks;

    /// <summary>The last home of a kind on the island, unless the known one is still of that kind.</summary>
    public static ComplexBirdHome? Of(VikingsChickenType type, ComplexBirdHome? known) =>
        known != null && known.m_Type == type ? known : LastOf(type);

    /// <summary>The track of the chick with that number.</summary>
    public Node[] GetTrack(int index)
    {
        // Gathered when first asked for, since a home on another floor may not have been created yet.
        m_Tracks ??= [m_Track, .. new[] { m_TrackAlt1, m_TrackAlt2 }.OfType<Node[]>().Where(track => track.Length > 0)];
        return m_Tracks[index % m_Tracks.Count];
    }

    public VikingsChickenType GetChickenType() => m_Type;

    public void SetChickenType(VikingsChickenType type) => m_Type = type;

    public bool IsGroundHome() => m_Ground;

    private static ComplexBirdHome? LastOf(VikingsChickenType type) =>
        Stage.FindAll<ComplexBirdHome>(includeInactive: true).LastOrDefault(home => home.m_Type == type);
}
