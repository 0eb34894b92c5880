namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Switches a whole effect.</summary>
public static class Emission
{
    /// <summary>Switches every emitter on and below a node, but for those on one of them.</summary>
    public static void SetEmitting(this Node effect, bool on, Node? except = null)
    {
        foreach (var emitter in effect.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            if (emitter.Node != except)
            {
                emitter.Emitting = on;
            }
        }
    }
}
