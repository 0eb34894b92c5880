namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The rows in which a bed's seed places were laid out; the running game reads nothing of it.</summary>
public class GardensRedistribution : Component
{
    /// <summary>The place that the others are like.</summary>
    public Node m_Template = null!;
    public SeedPlaceLine[] m_Line = [];
}

/// <summary>A row of evenly spaced seed places, both ends included.</summary>
public class SeedPlaceLine
{
    public Node m_StartPos = null!;
    public Node m_EndPos = null!;
    public int m_Count;
}
