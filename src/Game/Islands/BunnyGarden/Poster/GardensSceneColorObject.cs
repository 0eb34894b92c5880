namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A part of a poster scene that is white until paint hits it.</summary>
public class GardensSceneColorObject : AdvancedBehaviour_Old
{
    private MeshView m_Renderer = null!;
    private Material m_Material = null!;

    public override void OnCreate()
    {
        m_Renderer = Get<MeshView>()!;
        m_Material = m_Renderer.OwnMaterial;
        Clear();
    }

    public void SetColor(Rgba c)
    {
        m_Material.Colour = c;
        m_Renderer.Enabled = true;
    }

    public void Clear() => SetColor(Rgba.White);
}
