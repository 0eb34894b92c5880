namespace Marrowvale.Game.Foundation;

/// <summary>A tween of one colour. Without its target component it does nothing.</summary>
public abstract class TweenColour : TweenBetween<Rgba>
{
    protected TweenColour() => from = to = Rgba.White;

    /// <summary>The colour that the target shows now.</summary>
    public abstract Rgba Colour { get; set; }

    /// <summary>Starts from the present colour unless another is given.</summary>
    protected static T Towards<T>(
        Node go,
        float duration,
        Rgba to,
        Rgba? from = null,
        float? delay = null,
        OnFinished? finished = null
    )
        where T : TweenColour, new()
    {
        var tween = Begin<T>(go, duration);
        tween.from = from ?? tween.Colour;
        tween.to = to;
        tween.delay = delay ?? tween.delay;
        tween.onFinished = finished;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished) => Colour = Rgba.Lerp(from, to, factor);

    /// <summary>The nearest colour with 8 bits to a channel.</summary>
    internal static Rgba InBytes(Rgba colour)
    {
        var (r, g, b, a) = colour.ToBytes();
        return Rgba.FromBytes(r, g, b, a);
    }
}

/// <summary>Changes the main colour of the object's own material, as a hotplate starts to glow.</summary>
public class TweenMaterialColor : TweenColour
{
    public override Rgba Colour
    {
        get => Get<Drawable>()?.OwnMaterial.Colour ?? Rgba.Black;
        set => Get<Drawable>()?.OwnMaterial.Colour = value;
    }

    public static TweenMaterialColor Begin(Node go, float duration, Rgba color, float? delay = null) =>
        Towards<TweenMaterialColor>(go, duration, color, delay: delay);

    /// <summary>The curve is not used: the change is always even.</summary>
    public static TweenMaterialColor Begin(
        Node go,
        float duration,
        Rgba colorFrom,
        Rgba colorTo,
        Curve? curve,
        OnFinished? del
    ) => Towards<TweenMaterialColor>(go, duration, colorTo, colorFrom, finished: del);
}

/// <summary>Changes several named colours of the object's own material together, between 8-bit colours.</summary>
public class TweenMaterialPropertyColor : TweenBetween<Rgba[]>
{
    public string[] m_PropertyName = [];

    public static TweenMaterialPropertyColor Begin(
        Node go,
        string[] propertyName,
        float duration,
        Rgba[] colorFrom,
        Rgba[] colorTo,
        float? delay = null
    )
    {
        var tween = Between<TweenMaterialPropertyColor>(go, duration, colorFrom, colorTo);
        tween.m_PropertyName = propertyName;
        tween.delay = delay ?? tween.delay;
        return AtOnce(tween, duration);
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        for (var i = 0; i < m_PropertyName.Length; i++)
        {
            var colour = Rgba.Lerp(TweenColour.InBytes(from[i]), TweenColour.InBytes(to[i]), factor);
            Get<Drawable>()?.OwnMaterial.Set(m_PropertyName[i], colour);
        }
    }
}

/// <summary>Recolours the particles that are already in the air. New ones keep the emitter's start colour.</summary>
public class TweenParticleColor : TweenColour
{
    private Span<Particle> mParticleParts => Get<ParticleEmitter>() is { } emitter ? emitter.Live : [];

    public override Rgba Colour
    {
        get => Get<ParticleEmitter>()?.StartColour ?? Rgba.White;
        set
        {
            var colour = InBytes(value);
            foreach (ref var particle in mParticleParts)
            {
                particle.StartColour = colour;
            }
        }
    }

    public static TweenParticleColor Begin(Node go, float duration, Rgba color) =>
        Towards<TweenParticleColor>(go, duration, color);
}

/// <summary>Widens or narrows the area that the object's particles start in.</summary>
public class TweenParticleShapeRadius : TweenBetween<float>
{
    public static TweenParticleShapeRadius Begin(Node go, float duration, float start, float target) =>
        AtOnce(Between<TweenParticleShapeRadius>(go, duration, start, target), duration);

    protected override void OnUpdate(float factor, bool isFinished) =>
        Get<ParticleEmitter>()?.ShapeRadius = Maths.Lerp(from, to, factor);
}
