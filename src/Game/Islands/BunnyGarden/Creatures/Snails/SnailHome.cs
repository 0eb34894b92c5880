namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A log or stone with a track along its surface, for snails to sit on.</summary>
public class SnailHome : AutomaticsGardensHome
{
    /// <summary>The track runs to the right.</summary>
    public bool m_Flip;

    public bool GetFlip() => m_Flip;

    /// <summary>The angle of a snail that lies on the stretch from a track point to the next.</summary>
    public float LeanAfter(int index) =>
        90 - TrackHops.Heading(m_Track[index], m_Track[index + 1]) - (m_Flip ? 0 : 180);
}
