namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A row of points that an animal hops along, from outside a home to its innermost place.</summary>
public class AutomaticsGardensTrack : InteractableObject
{
    public Node[] m_Track = [];

    public Node[] GetTrack() => m_Track;
}
