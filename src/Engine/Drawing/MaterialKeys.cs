/*
 * Keys into the two stores of a Material: the first two name texture slots, the others vectors. An
 * unset vector reads as Material's default for it, or as zeros where there is none, as with Factor
 * and Stencil.
 */
namespace Marrowvale.Engine.Drawing;

/// <summary>The names of the material properties that drawing reads; see <see cref="Look"/>.</summary>
public static class MaterialKeys
{
    public const string MainTexture = "_MainTex";
    public const string UnderTexture = "_BodyTexture";
    public const string Tint = "_Color";
    public const string AddedColour = "_AddColor";
    public const string Alpha = "_Alpha";
    public const string Colour1 = "_Color1";
    public const string Colour2 = "_Color2";
    public const string Colour3 = "_Color3";
    public const string Factor = "_Factor";
    public const string ClipRect = "_Rect";
    public const string SecondClipRect = "_Rect2";
    public const string UseClip = "_UseMask";
    public const string Stencil = "_StencilRef";
}
