namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What all that is painted in the garden does with colours.</summary>
public static class PaintColours
{
    private const float SameWithin = 1e-10f;

    public static bool Matches(this Rgba colour, Rgba other)
    {
        var (r, g, b, a) = colour - other;
        return r * r + g * g + b * b + a * a < SameWithin;
    }

    /// <summary>Gives a start colour to every particle system on and below a node.</summary>
    public static void TintParticles(this Node node, Rgba colour) =>
        AdvancedBehaviour_Old.StaticRunChilds<ParticleEmitter>(node, emitter => Misc.SetStartColor(emitter, colour));

    public static void TintSprites(this SpriteView?[] views, Rgba colour)
    {
        foreach (var view in views)
        {
            view.OrNull()?.Tint = colour;
        }
    }
}
