namespace Marrowvale.Game.Foundation;

/// <summary>Keeps a material's clip rectangle fixed to this node as it moves.</summary>
public class UpdateMaskRect : Component
{
    public string m_RectParameter = MaterialKeys.ClipRect;

    /// <summary>How far left of and below the node the rectangle starts, then its width and height.</summary>
    public Vec4 m_Offset;
    public Drawable m_Renderer = null!;

    public override void OnFrame() =>
        m_Renderer.OwnMaterial.Set(
            m_RectParameter,
            m_Offset with
            {
                X = Node.Position.X - m_Offset.X,
                Y = Node.Position.Y - m_Offset.Y,
            }
        );
}
