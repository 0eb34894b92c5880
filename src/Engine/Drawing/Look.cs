namespace Marrowvale.Engine.Drawing;

/// <summary>What a material does beyond tint, added colour and alpha, which all have. Looks can be combined.</summary>
[Flags]
public enum Look
{
    Plain = 0,

    /// <summary>Adds its light to what is behind.</summary>
    Glow = 1,

    /// <summary>Shows only inside "_Rect" or "_Rect2" (x, y, width, height in the world), unless "_UseMask" is 0.</summary>
    Clipped = 2,

    /// <summary>As <see cref="Clipped"/>, with rectangles in the node's own space.</summary>
    ClippedLocally = 4,

    /// <summary>
    /// Lays the main texture over "_BodyTexture", within the outline of the latter. The tint colours only the lower
    /// layer, and <see cref="ThreeColours"/> only the upper.
    /// </summary>
    Layered = 8,

    /// <summary>
    /// Red art takes the tint or vertex colour, green art the mesh's second colour or else "_Color2".
    /// A mesh has one pair of colours: those of its first vertex.
    /// </summary>
    TwoColours = 16,

    /// <summary>Red, green and blue art take "_Color1", "_Color2" and "_Color3". Greys stay grey.</summary>
    ThreeColours = 32,

    /// <summary>Turns to stone as "_Factor" goes from 0 to 1.</summary>
    Stone = 64,

    /// <summary>Turns to gold as "_Factor" goes from 0 to 1.</summary>
    Gold = 128,

    /// <summary>Is drawn as usual, and gives its shape to the <see cref="Stencilled"/> of equal "_StencilRef".</summary>
    Stencil = 256,

    /// <summary>Shows only where a <see cref="Stencil"/> of equal "_StencilRef" is.</summary>
    Stencilled = 512,
}
