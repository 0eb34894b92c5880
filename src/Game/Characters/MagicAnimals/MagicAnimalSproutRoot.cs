namespace Marrowvale.Game.Characters;

/// <summary>On a sprout: gives it the two colours of the animal that it grows on.</summary>
public class MagicAnimalSproutRoot : AdvancedBehaviour_Old
{
    public MeshView[] m_NormalRenderer = [];
    public MeshView[] m_LightingRenderer = [];

    private Material? m_NormalMaterial;
    private Material? m_LightMaterial;

    public override void OnTearDown() => m_NormalMaterial = m_LightMaterial = null;

    public void SetColors(Rgba body, Rgba light)
    {
        SharedTint.Apply(m_NormalRenderer, ref m_NormalMaterial, body.WithAlpha(1));
        SharedTint.Apply(m_LightingRenderer, ref m_LightMaterial, light.WithAlpha(1));
    }
}
