namespace Marrowvale.Game.Props;

/// <summary>A picture in the selector that wears the colour of its type of part.</summary>
public class CompositorMaterialColor : AdvancedBehaviour_Old
{
    public Drawable? m_Renderer;

    public virtual int GetGetObjectType() => 0;

    public virtual void SetColor(Rgba color) => m_Renderer.OrNull()?.OwnMaterial.Colour = color;
}
