namespace Marrowvale.Game.Creatures;

/// <summary>Recolours a mesh whose blue takes the main colour and whose magenta takes the second.</summary>
public class DragonSvgConverter : DragonSpriteConverter
{
    private Rgba[] m_InitialColor = [];

    public override void OnFirstFrame()
    {
        // A merge may have asked already, and the mask is painted over by now.
        if (m_Mesh is not null)
        {
            return;
        }

        m_Mesh = Get<MeshView>()!.OwnMesh;
        m_InitialColor = m_Mesh.Colours;
        m_Color = new Rgba[m_InitialColor.Length];
        RefreshColor();
    }

    public override void RefreshColor()
    {
        if (m_Mesh is null)
        {
            return;
        }

        foreach (var (index, mask) in m_InitialColor.Index())
        {
            var mix = m_Color2 * mask.R + m_Color1 * Maths.Clamp01(mask.B - mask.R);
            m_Color[index] = Rgba.Lerp(mix, mask, 1 - m_Color1.A).WithAlpha(mask.A);
        }

        m_Mesh.Colours = m_Color;
    }

    public Rgba[] GetColors() => m_Color;
}
