namespace Marrowvale.Game.Scene;

/// <summary>Sets how far a sound carries.</summary>
public sealed class AudioDistancePrm(AudioControllerDistanceParams? prm) : AudioParameter(0)
{
    public AudioControllerDistanceParams? m_Prm = prm;
}
