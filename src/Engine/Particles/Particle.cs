namespace Marrowvale.Engine.Particles;

/// <summary>One live particle, in the world or in its emitter's space.</summary>
public struct Particle
{
    public Vec3 Position;
    public Vec2 Velocity;
    public float Age;
    public float Lifetime;
    public float Size;
    public float Angle;
    public float Spin;
    public Rgba StartColour;

    /// <summary>The emitter's scale at its birth, which its gravity and sway keep.</summary>
    internal float Scale;

    /// <summary>From 0 to 1: picks its sprite and the phase of its sway.</summary>
    internal float Seed;
}

/// <summary>A number of particles let out at once, some seconds into each run of an emitter.</summary>
public readonly record struct ParticleBurst(float Time, float Count);
