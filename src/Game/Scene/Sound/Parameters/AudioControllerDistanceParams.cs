namespace Marrowvale.Game.Scene;

/// <summary>How far a sound carries, in world units.</summary>
public sealed class AudioControllerDistanceParams(float distance)
{
    public float m_Distance = distance;
}
