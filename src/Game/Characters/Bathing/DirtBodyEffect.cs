/*
 * Lets one set of emitters serve all patches of a kind. BubblesEffect switches it through
 * SetParticles and then calls ParticlesUpdate each frame, which moves every emitter to a randomly
 * picked patch and sets its rate by the number of patches.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A kind of patch that gives off particles, from wherever on the body it shows.</summary>
public class DirtBodyEffect<T>(PutosSpriteType kind) : BodyEffect
    where T : ParticlesController
{
    private const float Scatter = 0.3f;
    private const float InFront = 0.2f;
    private const int RatePerPatch = 2;

    private readonly PutosSpriteType m_ConcreteType = kind;

    public override void SetParticles(bool e, BubblesEffect body)
    {
        base.SetParticles(e, body);
        body.RunChildsObjectScope<T>(particles => particles.Enable(e, silent: false));
    }

    public override void ParticlesUpdate(BubblesEffect body, Putos[] slots)
    {
        if (m_ParticlesOn)
        {
            var patches = Array.FindAll(slots, slot => slot.GetSpriteType() == m_ConcreteType);
            body.RunChildsObjectScope<T>(particles =>
                particles.Run<ParticleEmitter>(emitter => Follow(emitter, patches))
            );
        }
    }

    private static void Follow(ParticleEmitter emitter, Putos[] patches)
    {
        if (patches.Length > 0)
        {
            var patch = Rng.Pick(patches).Node.Position;
            // The direction is normalized, so the emitter sits a full 0.3 away from the patch
            // centre, not somewhere within that distance.
            var way = (new Vec3(Rng.Range(-1000, 1000), Rng.Range(-1000, 1000)) / 1000).Normalized;
            emitter.ShapePosition = emitter.Node.ToLocal(patch + way * Scatter + Vec3.Back * InFront);
        }

        // Three patches give a rate of 6; with none the rate falls to 0 and the emitter stays
        // where it was.
        Misc.EmitionRateOverTime(emitter, RatePerPatch * patches.Length);
    }
}
