namespace Marrowvale.Engine.Particles;

/// <summary>The chain in which content describes an emitter. A range is a number or a pair: <c>(0.2, 0.4)</c>.</summary>
public static class ParticleSetup
{
    [ProcessWide]
    private static readonly Curve Pop = Curve.Eased((0, 0.3f), (0.15f, 1), (0.6f, 0.9f), (1, 0));

    [ProcessWide]
    private static readonly Curve Swell = Curve.Smooth((0, 0.35f), (0.3f, 0.8f), (1, 1.1f));

    [ProcessWide]
    private static readonly Curve Twinkle = Curve.Eased((0, 0), (0.2f, 1), (0.45f, 0.55f), (0.7f, 0.9f), (1, 0));

    [ProcessWide]
    private static readonly Material Glow = new(Look.Glow);

    /// <summary>Adds an emitter whose particles pop into sight and shrink away.</summary>
    public static ParticleEmitter Emits(this Node node, params Sprite[] sprites) =>
        node.Add<ParticleEmitter>(emitter =>
        {
            emitter.Sprites = sprites;
            emitter.SizeOverLife = Pop;
        });

    extension(ParticleEmitter emitter)
    {
        public ParticleEmitter Burst(int count, double at = 0)
        {
            emitter.Bursts.Add(new ParticleBurst((float)at, count));
            return emitter.With(emitter.Duration = MathF.Max(emitter.Duration, (float)at + 0.1f));
        }

        /// <summary>One burst in place of whatever it let out before.</summary>
        public ParticleEmitter Once(int count)
        {
            emitter.Bursts.Clear();
            return emitter.Stream(0, 0).Burst(count);
        }

        /// <summary>So many a second, without end unless a time is given.</summary>
        public ParticleEmitter Stream(double perSecond, double? seconds = null) =>
            emitter.With(
                (emitter.Rate, emitter.Loops, emitter.Duration) = (
                    (float)perSecond,
                    seconds == null,
                    (float)(seconds ?? 1)
                )
            );

        /// <summary>Is in full flow from its first frame.</summary>
        public ParticleEmitter Full() => emitter.With(emitter.StartsFull = true);

        /// <summary>Lets nothing out until code switches its emission on.</summary>
        public ParticleEmitter Off() => emitter.With(emitter.Emitting = false);

        /// <summary>Does not run until code plays it.</summary>
        public ParticleEmitter Waiting()
        {
            emitter.Stop();
            return emitter.With(emitter.PlaysOnActivate = false);
        }

        /// <summary>Its particles move along with the node.</summary>
        public ParticleEmitter Carried() => emitter.With(emitter.UsesWorldSpace = false);

        public ParticleEmitter At(double x, double y) =>
            emitter.With(emitter.ShapePosition = new Vec3((float)x, (float)y));

        /// <summary>They start anywhere in a disc, or in an oval whose height is this many times its width.</summary>
        public ParticleEmitter Within(double radius, double tall = 1) =>
            emitter.With((emitter.ShapeRadius, emitter.ShapeStretch) = ((float)radius, new Vec2(1, (float)tall)));

        public ParticleEmitter OnRing(double radius, double tall = 1) =>
            emitter.Within(radius, tall).With(emitter.StartsOnRim = true);

        public ParticleEmitter Living(FloatRange seconds) => emitter.With(emitter.Lifetime = seconds);

        public ParticleEmitter Sized(FloatRange size) => emitter.With(emitter.StartSize = size);

        /// <summary>They fly away from the centre, or towards it at a negative speed.</summary>
        public ParticleEmitter Outwards(FloatRange speed) =>
            emitter.With((emitter.StartSpeed, emitter.Heading) = (speed, null));

        /// <summary>They fly in a fan of <paramref name="spread"/> degrees; a heading of 0 is right and 90 up.</summary>
        public ParticleEmitter Towards(float heading, FloatRange speed, float spread = 0) =>
            emitter.With((emitter.Heading, emitter.StartSpeed, emitter.Spread) = (heading, speed, spread));

        public ParticleEmitter Upwards(FloatRange speed, float spread = 0) => emitter.Towards(90, speed, spread);

        /// <summary>A negative pull makes them rise.</summary>
        public ParticleEmitter Falling(double pull = 10) => emitter.With(emitter.Gravity = (float)pull);

        public ParticleEmitter Slowing(double drag = 3) => emitter.With(emitter.Drag = (float)drag);

        public ParticleEmitter Curling(float degreesPerSecond) => emitter.With(emitter.Curl = degreesPerSecond);

        public ParticleEmitter Swaying(double distance) => emitter.With(emitter.Sway = (float)distance);

        /// <summary>They start at any angle and turn either way, at up to this many degrees a second.</summary>
        public ParticleEmitter Spinning(float fastest = 180) =>
            emitter.With((emitter.StartAngle, emitter.Spin) = ((0, 360), (-fastest, fastest)));

        public ParticleEmitter Tilted(float degrees) => emitter.With(emitter.StartAngle = (-degrees, degrees));

        public ParticleEmitter Fluttering() => emitter.Spinning().With(emitter.Flutters = true);

        public ParticleEmitter Streaking() => emitter.With(emitter.FacesMotion = true);

        /// <summary>One colour is the start colour, which code may replace; several are a palette that it multiplies.</summary>
        public ParticleEmitter Coloured(params Rgba[] colours) =>
            colours.Length == 1
                ? emitter.With((emitter.StartColour, emitter.Palette) = (colours[0], []))
                : emitter.With((emitter.StartColour, emitter.Palette) = (Rgba.White, colours));

        /// <summary>They pass through these colours in their life.</summary>
        public ParticleEmitter Turning(params Rgba[] colours) =>
            emitter.With(emitter.ColourOverLife = Gradient.Even(colours));

        /// <summary>They swell and thin out, like smoke.</summary>
        public ParticleEmitter Swelling() =>
            emitter.With((emitter.SizeOverLife, emitter.FadeIn, emitter.FadeOut) = (Swell, 0.08f, 0.6f));

        public ParticleEmitter Twinkling() => emitter.With((emitter.SizeOverLife, emitter.FadeOut) = (Twinkle, 0.1f));

        /// <summary>They keep their size to the end.</summary>
        public ParticleEmitter Solid() => emitter.With((emitter.SizeOverLife, emitter.FadeOut) = (null, 0.15f));

        /// <summary>They add their light to what is behind.</summary>
        public ParticleEmitter Glowing() => emitter.With(emitter.Material = Glow);

        private ParticleEmitter With<T>(T _) => emitter;
    }
}
