namespace Tumbocraft.Services.Utils;

public static partial class Misc
{
    /// <summary>Switches emission on the emitter and on those of its direct children, no deeper.</summary>
    public static void EnableEmission(ParticleEmitter particle, bool value)
    {
        particle.Emitting = value;
        foreach (var child in particle.Node.Children)
        {
            child.Get<ParticleEmitter>()?.Emitting = value;
        }
    }

    public static void EnableRenderer(ParticleEmitter particle, bool value) => particle.Shown = value;

    public static bool IsEnabledRenderer(ParticleEmitter particle) => particle.Shown;

    public static void EmitionRateOverTime(ParticleEmitter particle, float value) => particle.Rate = value;

    public static void SetStartColor(ParticleEmitter particle, Rgba color) => particle.StartColour = color;

    public static Rgba GetStartColor(ParticleEmitter particle) => particle.StartColour;

    public static void SetStartColorMin(ParticleEmitter particle, Rgba color) => particle.StartColourMin = color;

    public static void SetStartColorMax(ParticleEmitter particle, Rgba color) => particle.StartColourMax = color;

    public static void SetStartSize(ParticleEmitter particle, float min, float max) => particle.StartSize = (min, max);
}
