/*
 * Writes the node's position into one named material property every frame.
 */
namespace Marrowvale.Game.Foundation;

/// <summary>Keeps a GUI image's material told where a node is.</summary>
public class SetMaterialPositionToTransform : Component
{
    public UiImage m_Image = null!;
    public Material m_Material = null!;
    public Node m_Transform = null!;
    public string m_Property = "";

    /// <summary>
    /// Image and field must share the one copy, or the writes in OnFrame would not show on the
    /// image.
    /// </summary>
    public override void OnFirstFrame() => m_Image.Material = m_Material = m_Material.Copy();

    public override void OnFrame()
    {
        var (x, y, z) = m_Transform.Position;
        m_Material.Set(m_Property, new Vec4(x, y, z, 0));
    }
}
