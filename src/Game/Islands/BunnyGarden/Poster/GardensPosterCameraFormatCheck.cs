namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Gives the poster a plainer picture on a device that cannot draw into the usual one.</summary>
public class GardensPosterCameraFormatCheck : Component
{
    public TargetTexture m_OriginalTexture = null!;
    public TargetTexture m_SecondaryTexture = null!;
    public Camera m_Camera = null!;
    public Node m_Particles = null!;
    public Material m_Material2 = null!;
    public MeshView m_Renderer2 = null!;

    public override void OnCreate()
    {
        if (m_OriginalTexture.IsSupported)
        {
            return;
        }
        m_Camera.Target = m_SecondaryTexture;
        m_Particles.SetActive(false);
        m_Renderer2.Material = m_Material2;
    }
}
