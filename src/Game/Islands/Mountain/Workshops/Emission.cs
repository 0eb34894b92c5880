namespace Marrowvale.Game.Islands.Mountain.Workshops;

/// <summary>Switches a whole effect.</summary>
public static class Emission
{
    /// <summary>Switches every emitter on and below a node.</summary>
    public static void SetEmitting(this Node effect, bool on)
    {
        foreach (var emitter in effect.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            emitter.Emitting = on;
        }
    }
}
