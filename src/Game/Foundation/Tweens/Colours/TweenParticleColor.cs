namespace Marrowvale.Game.Foundation;

/// <summary>Recolours the particles that are already in the air. New ones keep the emitter's start colour.</summary>
public class TweenParticleColor : TweenColour
{
    private Span<Particle> mParticleParts => Get<ParticleEmitter>() is { } emitter ? emitter.Live : [];

    public override Rgba Colour
    {
        get => Get<ParticleEmitter>()?.StartColour ?? Rgba.White;
        set
        {
            var colour = InBytes(value);
            foreach (ref var particle in mParticleParts)
            {
                particle.StartColour = colour;
            }
        }
    }

    public static TweenParticleColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenParticleColor>(go, duration, color);
}
