namespace Marrowvale.Workbench.Shots.Sources;

/// <summary>"effect:NAME": a particle effect at four moments side by side, in squares four units wide.</summary>
internal sealed class EffectTargets : ITargetSource
{
    private const float Cell = 4;

    private static readonly float[] Moments = [0.1f, 0.25f, 0.5f, 0.9f];

    public IEnumerable<Target> List() =>
        EffectLibrary
            .Parameters()
            .m_Particles.Select(entry => new Target($"effect:{entry.m_EffectType}", () => Open(entry.m_EffectType)));

    private static Staging Open(ParticleType type)
    {
        var world = Target.NewWorld();
        var template = EffectLibrary.Parameters().GetEffect(type)!;
        for (var i = 0; i < Moments.Length; i++)
        {
            template.Spawn(Vec3.Right * (i * Cell), Quat.Identity).Get<ParticleEmitter>()!.Advance(Moments[i]);
        }
        var staging = Staging.Showing(world, new Rect(-Cell / 2, -Cell / 2 + 0.4f, Cell * Moments.Length, Cell));
        // Many effects are white, which the usual paper would hide.
        staging.Camera!.Background = Rgba.Hex("#8aa5b8");
        return staging;
    }
}
