namespace Marrowvale.Game.Scene;

/// <summary>Chooses how a sound fades with its distance from the view.</summary>
public sealed class AudioDistanceMethod(AudioControllerDistanceMethod? method) : AudioParameter(0)
{
    public AudioControllerDistanceMethod? m_Method = method;
}
