/*
 * Records the colour in m_Color, then passes it to each listed mesh through OwnMaterial, skipping
 * entries that are null.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Shows an object's paint on its meshes.</summary>
public class SimpleMultiMeshColoring : SimpleMultiColoring
{
    public MeshView?[] m_MeshesToColor = [];

    public override void SetColor(Rgba c)
    {
        m_Color = c;
        foreach (var view in m_MeshesToColor)
        {
            view.OrNull()?.OwnMaterial.Colour = c;
        }
    }
}
