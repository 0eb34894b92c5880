/*
 * Draws the live particles and measures the box they fill. For each particle Draw works out its
 * share of life, picks a sprite, and asks PoseOf for the matrix and ColourOf for the tint. Sway,
 * flutter and fading are derived here from age and seed and are not written back, so drawing
 * leaves the motion alone.
 */
using System.Numerics;

namespace Marrowvale.Engine.Particles;

public sealed partial class ParticleEmitter
{
    /// <summary>
    /// Radians a second, so a full sway takes 2π / 4, about 1.6 seconds.
    /// </summary>
    private const float SwayRate = 4;
    private const float FlutterRate = 9;

    /// <summary>The switch for drawing alone: hidden particles still move.</summary>
    public bool Shown = true;

    /// <summary>Each particle shows one of these. White art takes its colour.</summary>
    public Sprite[] Sprites = [];
    public Curve? SizeOverLife;
    public Gradient? ColourOverLife;

    /// <summary>The shares of its life over which a particle fades in and out.</summary>
    public float FadeIn;
    public float FadeOut = 0.3f;

    /// <summary>How far they weave from side to side.</summary>
    public float Sway;

    /// <summary>They tumble like paper.</summary>
    public bool Flutters;

    /// <summary>The bottom of the sprite leads the way, as a drop falls.</summary>
    public bool FacesMotion;

    public override bool IsInWorldSpace => UsesWorldSpace;

    public override Box3 LocalBounds
    {
        get
        {
            // Starting from the source, in the particles' own space, gives an empty emitter a
            // valid box of no size.
            var source = UsesWorldSpace ? Node.ToWorld(ShapePosition) : ShapePosition;
            var min = source.XY;
            var max = source.XY;
            var margin = 0f;
            foreach (ref readonly var particle in Live)
            {
                min = Vec2.Min(min, particle.Position.XY);
                max = Vec2.Max(max, particle.Position.XY);
                // Size is the longer side, and half the diagonal of such a square is about 0.71 of
                // it, so a whole Size leaves room for any angle.
                margin = MathF.Max(margin, particle.Size + Sway * particle.Scale);
            }
            return new Box3(((min + max) / 2).WithZ(source.Z), max - min + Vec2.One * (2 * margin));
        }
    }

    public override void Draw(Painter painter)
    {
        // The length test also protects the remainder below from dividing by zero.
        if (!Shown || Sprites.Length == 0)
        {
            return;
        }
        var toWorld = ToWorld;
        foreach (ref readonly var particle in Live)
        {
            var life = Maths.DivideOrZero(particle.Age, particle.Lifetime);
            // The seed is fixed at birth, so a particle keeps its sprite: 0.5 gives 512, which
            // with three sprites picks index 2.
            var sprite = Sprites[(int)(particle.Seed * 1024) % Sprites.Length];
            var pose = PoseOf(particle, life, sprite);
            painter.DrawSprite(sprite, UsesWorldSpace ? pose : pose * toWorld, ColourOf(particle, life), Material);
        }
    }

    private Matrix4x4 PoseOf(in Particle particle, float life, Sprite sprite)
    {
        var phase = particle.Seed * MathF.Tau;
        // Dividing by the longer side makes that side Size long: a 2 by 1 sprite at size 0.3 is
        // scaled by 0.15.
        var size =
            particle.Size * (SizeOverLife?.Evaluate(life) ?? 1) / MathF.Max(sprite.Bounds.Width, sprite.Bounds.Height);
        // The cosine shrinks the width to nothing and on to negative, which mirrors the sprite as
        // if it turned over.
        var width = Flutters ? size * MathF.Cos(phase + particle.Age * FlutterRate) : size;
        // Falling straight down gives angle 0, and flying right gives a quarter turn, which swings
        // the bottom to the right.
        var (sine, cosine) = MathF.SinCos(
            FacesMotion ? MathF.Atan2(particle.Velocity.X, -particle.Velocity.Y) : particle.Angle * Maths.Deg2Rad
        );
        // Subtracting the sine of the phase makes the sway 0 at birth, so particles don't jump
        // from their starting place.
        var sway =
            Sway == 0 ? 0 : Sway * particle.Scale * (MathF.Sin(phase + particle.Age * SwayRate) - MathF.Sin(phase));
        var right = new Vec2(cosine, sine) * width;
        var up = new Vec2(-sine, cosine) * size;
        // Takes off the turned and scaled centre of the bounds, so the sprite's middle, not its
        // pivot, sits on the particle.
        var origin =
            particle.Position.XY + new Vec2(sway, 0) - right * sprite.Bounds.Center.X - up * sprite.Bounds.Center.Y;
        return new Matrix4x4(new Matrix3x2(right.X, right.Y, up.X, up.Y, origin.X, origin.Y))
        {
            M43 = particle.Position.Z,
        };
    }

    private Rgba ColourOf(in Particle particle, float life)
    {
        var colour =
            ColourOverLife == null ? particle.StartColour : particle.StartColour * ColourOverLife.Evaluate(life);
        // A fade of 0 fails the comparison and so is never divided by. With FadeOut at 0.3, a life
        // of 0.85 leaves half the alpha.
        var appearing = life < FadeIn ? life / FadeIn : 1;
        var vanishing = 1 - life < FadeOut ? (1 - life) / FadeOut : 1;
        return colour.WithAlpha(colour.A * appearing * vanishing);
    }
}
