namespace Marrowvale.Game.Islands.Mountain.Workshops;

/// <summary>A little cloud from the bubble machine, which keeps its depth while it drifts.</summary>
public class Cloud : InteractableObject
{
    public float m_OriginalZ;

    public void SaveOriginalZ() => m_OriginalZ = Node.LocalPosition.Z;

    public float GetOriginalZ() => m_OriginalZ;
}
