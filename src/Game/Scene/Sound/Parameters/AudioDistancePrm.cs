namespace Marrowvale.Game.Scene.Sound.Parameters;

/// <summary>Sets how far a sound carries.</summary>
public sealed class AudioDistancePrm(AudioControllerDistanceParams? prm) : AudioParameter(0)
{
    public AudioControllerDistanceParams? m_Prm = prm;
}
