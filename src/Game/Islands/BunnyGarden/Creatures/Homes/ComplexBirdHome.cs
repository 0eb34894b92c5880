namespace Marrowvale.Game.Islands.BunnyGarden;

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
