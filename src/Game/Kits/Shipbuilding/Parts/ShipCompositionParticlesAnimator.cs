namespace Marrowvale.Game.Kits;

/// <summary>Lets a part smoke or flame only while the ship runs.</summary>
public class ShipCompositionParticlesAnimator : ShipCompositorAnimatorBase
{
    public override void SetStatic(bool isStatic) =>
        RunChilds<ParticleEmitter>(emitter =>
        {
            if (!emitter.Node.Has<ConstructableShipParticlesSkip>())
            {
                Misc.EnableEmission(emitter, !isStatic);
            }
        });
}
