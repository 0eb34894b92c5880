namespace Marrowvale.Engine.Particles;

/// <summary>
/// Lets out small sprites that fly, fall and fade. Distances and sizes are in the node's units, so an effect grows
/// with its node. Playing, pausing, stopping, clearing and advancing reach the emitters below it too.
/// </summary>
public sealed partial class ParticleEmitter : Drawable
{
    private static readonly ActiveList<ParticleEmitter> Running = new();

    private Particle[] _particles = [];
    private bool _isRunning;
    private bool _isPaused;

    // When and how many.
    public bool PlaysOnActivate = true;

    /// <summary>The emission switch. While it is off the run goes on, and live particles live out their time.</summary>
    public bool Emitting = true;
    public float StartDelay;
    public float Duration = 0.1f;
    public bool Loops;

    /// <summary>Starts as if it had been running for a particle's lifetime.</summary>
    public bool StartsFull;

    /// <summary>Particles a second.</summary>
    public float Rate;
    public List<ParticleBurst> Bursts = [];
    public int MaxParticles = 300;

    // Where they start.
    public bool UsesWorldSpace = true;
    public Vec3 ShapePosition;
    public float ShapeRadius;

    /// <summary>Stretches the round shape: (1, 0) makes it a level line.</summary>
    public Vec2 ShapeStretch = Vec2.One;
    public bool StartsOnRim;

    /// <summary>Degrees counter-clockwise from the right. Without one, particles fly away from the shape's centre.</summary>
    public float? Heading;
    public float Spread;

    // What each starts with.
    public FloatRange Lifetime = 1;
    public FloatRange StartSpeed;

    /// <summary>The length of the sprite's longer side.</summary>
    public FloatRange StartSize = 0.3;
    public FloatRange StartAngle;
    public FloatRange Spin;
    public Rgba StartColourMin = Rgba.White;
    public Rgba StartColourMax = Rgba.White;

    /// <summary>Each particle multiplies its start colour by one of these.</summary>
    public Rgba[] Palette = [];

    // How they move.
    public float Gravity;

    /// <summary>How quickly they slow down, per second.</summary>
    public float Drag;

    /// <summary>Degrees a second by which their path bends.</summary>
    public float Curl;

    /// <summary>One colour for all new particles.</summary>
    public Rgba StartColour
    {
        get => StartColourMax;
        set => StartColourMin = StartColourMax = value;
    }

    public int Count { get; private set; }

    /// <summary>The live particles, oldest first. They can be changed in place.</summary>
    public Span<Particle> Live => _particles.AsSpan(0, Count);

    /// <summary>True until the run is over and the last particle is gone.</summary>
    public bool IsPlaying => !_isPaused && (_isRunning || Count > 0);

    /// <summary>Starts a run, or goes on after a pause. A run that is under way is left alone.</summary>
    public void Play() => WithNested(static emitter => emitter.Start());

    public void Pause() => WithNested(static emitter => emitter._isPaused = true);

    /// <summary>Ends the run. Live particles live out their time.</summary>
    public void Stop() => WithNested(static emitter => emitter._isRunning = emitter._isPaused = false);

    /// <summary>Lets seconds pass at once.</summary>
    public void Advance(float seconds) => WithNested(emitter => emitter.Skip(seconds));

    public override void OnActivate()
    {
        base.OnActivate();
        Running.Add(this);
        if (PlaysOnActivate)
        {
            Start();
        }
    }

    public override void OnDeactivate()
    {
        base.OnDeactivate();
        Running.Remove(this);
        Count = 0;
        // An endless stream is there again when its floor comes back; a burst is over.
        _isRunning &= Loops && !PlaysOnActivate;
    }

    internal static void StepAll()
    {
        foreach (var emitter in Running)
        {
            if (emitter.IsPlaying)
            {
                emitter.Step(Clock.Delta);
            }
        }
    }

    private void WithNested(Action<ParticleEmitter> action) => Array.ForEach(GetAllBelow<ParticleEmitter>(), action);
}
