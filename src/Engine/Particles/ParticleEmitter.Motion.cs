/*
 * Runs the emitter's time: Start arms a run, and Step then moves the live particles and lets out
 * new ones. Run turns elapsed time into a stream and bursts, both of which go through Emit and
 * NewParticle. Live particles fill the front of the array up to Count; Emit appends there and Move
 * closes the gaps left by the dead, which keeps them oldest first. Skip covers a longer time in
 * short steps.
 */
using System.Numerics;

namespace Marrowvale.Engine.Particles;

public sealed partial class ParticleEmitter
{
    private const float SkipStep = 1 / 30f;

    // Even a slow stream answers at once with its first particle.
    private const float HeadStart = 0.999f;

    // Apart from the game's chance, so that adding a sparkle never changes what a seeded game does.
    private static readonly Random Chance = new(1);

    /// <summary>
    /// Seconds into the run, with StartDelay included.
    /// </summary>
    private float _elapsed;
    /// <summary>
    /// The fraction of a particle that the stream has earned but not yet let out, carried from step
    /// to step.
    /// </summary>
    private float _owed;
    private bool _isFillDue;

    /// <summary>Lets particles out now, whatever the emission switch says.</summary>
    public void Emit(int count)
    {
        // What does not fit under MaxParticles is dropped, not queued.
        count = Math.Min(count, MaxParticles - Count);
        if (count <= 0)
        {
            return;
        }
        if (_particles.Length < Count + count)
        {
            // Grows with room to spare: from 0 live, 10 new ones ask for 18 and get 32. A span
            // taken from Live earlier still points at the old array.
            Array.Resize(ref _particles, (int)BitOperations.RoundUpToPowerOf2((uint)(Count + count + 8)));
        }
        // In world space a particle takes the node's matrix at birth and no longer follows it.
        // Otherwise the identity leaves it in the node's units, with a scale of 1.
        var toSpace = UsesWorldSpace ? Node.WorldMatrix : Matrix4x4.Identity;
        // The geometric mean of both axes: a node scaled by 2 and 8 gives 4.
        var scale = MathF.Sqrt(toSpace.X.AsVector3().Length() * toSpace.Y.AsVector3().Length());
        var turn = Chance.NextSingle();
        for (var i = 0; i < count; i++)
        {
            // Each has its own slice of the circle, so that a burst has no bald side.
            _particles[Count++] = NewParticle((turn + (i + Chance.NextSingle()) / count) % 1, toSpace, scale);
        }
    }

    private void Start()
    {
        _isPaused = false;
        // Playing a run that is under way lifts the pause but keeps its clock.
        if (!_isRunning)
        {
            _isRunning = true;
            _isFillDue = true;
            _elapsed = 0;
            _owed = HeadStart;
        }
    }

    private void Skip(float seconds)
    {
        // A skip of 0.05 seconds takes one step of 1/30 and one of the rest; zero or less takes
        // none.
        for (; seconds > 0; seconds -= SkipStep)
        {
            Step(MathF.Min(seconds, SkipStep));
        }
    }

    // Nothing is let out before the first step: whoever spawns an effect still places, scales and colours it.
    private void Step(float seconds)
    {
        if (_isFillDue)
        {
            // Must be cleared before Skip, which calls Step again and would otherwise recurse
            // without end.
            _isFillDue = false;
            Skip(StartsFull ? Lifetime.Max : 0);
        }
        // Moving first means that new particles are first seen at age 0, where they were born.
        Move(seconds);
        if (_isRunning)
        {
            Run(seconds);
        }
    }

    private void Run(float seconds)
    {
        var from = _elapsed - StartDelay;
        _elapsed += seconds;
        var to = _elapsed - StartDelay;
        if (to <= 0)
        {
            return;
        }
        if (Emitting)
        {
            // Counts only time after the delay and, without looping, before the end. At a rate of
            // 20, a first step of 1/60 adds 0.333 to the head start of 0.999: one particle leaves
            // and 0.332 stays owed.
            _owed += Rate * ((Loops ? to : MathF.Min(to, Duration)) - MathF.Max(from, 0));
            Emit((int)_owed);
            _owed %= 1;
            EmitBursts(from, to);
        }
        if (to < Duration)
        {
            return;
        }
        _isRunning = Loops;
        // Going back to the delay, not to 0, means later rounds do not wait again.
        _elapsed = StartDelay;
    }

    private void EmitBursts(float from, float to)
    {
        foreach (var burst in Bursts)
        {
            // The start is included and the end is not, so a burst on the border of two steps goes
            // off once.
            if (burst.Time >= from && burst.Time < to)
            {
                Emit(Maths.RoundToInt(burst.Count));
            }
        }
    }

    private void Move(float seconds)
    {
        var (sine, cosine) = MathF.SinCos(Curl * seconds * Maths.Deg2Rad);
        // Exponential decay does not depend on the step length: two half steps slow a particle as
        // much as one whole step.
        var keep = MathF.Exp(-Drag * seconds);
        sine = sine * keep;
        cosine = cosine * keep;
        var fall = Gravity * seconds;
        var live = Live;
        var kept = 0;
        for (var i = 0; i < live.Length; i++)
        {
            ref var particle = ref live[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
            {
                continue;
            }
            // Both old values are needed after X is overwritten.
            var x = particle.Velocity.X;
            var y = particle.Velocity.Y;
            particle.Velocity.X = x * cosine - y * sine;
            particle.Velocity.Y = x * sine + y * cosine - fall * particle.Scale;
            particle.Position.X += particle.Velocity.X * seconds;
            particle.Position.Y += particle.Velocity.Y * seconds;
            particle.Angle += particle.Spin * seconds;
            // Survivors slide down over the dead in order: if the second of three dies, the third
            // moves to slot 1. The copy is skipped while nothing has died.
            if (kept++ != i)
            {
                live[kept - 1] = particle;
            }
        }
        Count = kept;
    }

    private Particle NewParticle(float slice, in Matrix4x4 toSpace, float scale)
    {
        // The even slices go to the starting place when particles fly outwards, but to the fan of
        // directions when there is a heading; the place is then random.
        var outward = Vec2.FromAngle(360 * (Heading == null ? slice : Chance.NextSingle()));
        // The square root spreads particles evenly over the area; without it they would crowd the
        // centre.
        var offset = outward * ShapeStretch * ShapeRadius * (StartsOnRim ? 1 : MathF.Sqrt(Chance.NextSingle()));
        // A heading of 90 with a spread of 30 covers 75 to 105 degrees.
        var way = Heading is { } heading ? Vec2.FromAngle(heading + Spread * (slice - 0.5f)) : outward * ShapeStretch;
        var colour = Rgba.Lerp(StartColourMin, StartColourMax, Chance.NextSingle());
        // The position takes the matrix's translation, while the velocity takes just its turn and
        // scale.
        return new Particle
        {
            Position = (Vec3)Vector3.Transform(ShapePosition + (Vec3)offset, toSpace),
            Velocity = ((Vec3)Vector3.TransformNormal((Vec3)way * Draw(StartSpeed), toSpace)).XY,
            Lifetime = Draw(Lifetime),
            Size = Draw(StartSize) * scale,
            Angle = Draw(StartAngle),
            Spin = Draw(Spin),
            StartColour = Palette.Length == 0 ? colour : colour * Palette[Chance.Next(Palette.Length)],
            Scale = scale,
            Seed = Chance.NextSingle(),
        };

        static float Draw(FloatRange range) => range.At(Chance.NextSingle());
    }
}
