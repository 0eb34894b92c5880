namespace Marrowvale.Engine.Drawing.Batching;

/// <summary>A material's named properties, read once after each change into the form that drawing needs.</summary>
internal readonly struct Shading
{
    public Rgba Tint { get; private init; }
    public ColourEffect Effect { get; private init; }
    public bool HasEffect { get; private init; }
    public TextureSlot Main { get; private init; }
    public TextureSlot Under { get; private init; }

    /// <summary>The colouring of the two layers apart, so that a shirt and the skin under it do not share one.</summary>
    public (ColourEffect Top, Rgba Under) LayerColours { get; private init; }

    /// <summary>Whether even a sprite must take the general road, since its texture is moved or layered.</summary>
    public bool NeedsTriangles => Main.IsMoved || Under.Texture is not null;

    public static Shading Of(Material material)
    {
        var factor = Maths.Clamp01(material.GetNumber(MaterialKeys.Factor));
        var effect = ColourEffect.None with
        {
            Added = material.GetColour(MaterialKeys.AddedColour).WithAlpha(0),
            Stone = Has(Look.Stone) ? factor : 0,
            Gold = Has(Look.Gold) ? factor : 0,
        };
        var top = ColourEffect.None;
        if (Has(Look.TwoColours | Look.ThreeColours))
        {
            ref var recoloured = ref Has(Look.Layered) ? ref top : ref effect;
            recoloured = recoloured with
            {
                ForRed = material.GetColour(MaterialKeys.Colour1),
                ForGreen = material.GetColour(MaterialKeys.Colour2),
                ForBlue = material.GetColour(MaterialKeys.Colour3),
            };
        }
        var tint = Has(Look.Layered) ? Rgba.White.WithAlpha(material.Colour.A) : material.Colour;
        return new Shading
        {
            Tint = tint * Rgba.White.WithAlpha(material.GetNumber(MaterialKeys.Alpha)),
            LayerColours = (top, material.Colour.WithAlpha(1)),
            Effect = effect,
            HasEffect = effect != ColourEffect.None,
            Main = material.GetTexture(MaterialKeys.MainTexture),
            Under = Has(Look.Layered) ? material.GetTexture(MaterialKeys.UnderTexture) : default,
        };

        bool Has(Look looks) => (material.Look & looks) != 0;
    }
}
