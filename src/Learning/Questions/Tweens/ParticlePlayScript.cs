namespace Marrowvale.Learning.Questions;

/// <summary>Starts its node's particles shortly after they are shown.</summary>
public sealed class ParticlePlayScript : Component
{
    private const float Delay = 0.6f;

    private ParticleEmitter? particle;

    public override void OnCreate() => particle = Get<ParticleEmitter>();

    public override void OnActivate() => ScreenTween.CallLater(this, Delay, () => particle.OrNull()?.Play());
}
