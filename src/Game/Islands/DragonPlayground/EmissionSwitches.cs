namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Starts and stops all the particles of a branch together.</summary>
public static class EmissionSwitches
{
    /// <summary>Switches every emitter on and below a node, but for those on one of them.</summary>
    public static void SetEmission(this Node below, bool on, Node? except = null)
    {
        foreach (var emitter in below.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            if (emitter.Node != except)
            {
                emitter.Emitting = on;
            }
        }
    }
}
