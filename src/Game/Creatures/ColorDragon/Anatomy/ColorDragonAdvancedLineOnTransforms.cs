namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's neck or tail in two colours. The second travels in the mesh's spare texture coordinates.</summary>
public class ColorDragonAdvancedLineOnTransforms : AdvancedLineOnTransforms
{
    /// <summary>The part of the dragon whose colour is the second one.</summary>
    public DragonViewType m_SecColorType;
    public Rgba m_Color2;
    public bool m_InvertColors;
    public bool m_DisableColoring1;
    public bool m_DisableColoring2;

    private Vec2[] m_ColorB1 = [];
    private Vec2[] m_ColorB2 = [];

    public DragonViewType GetSecColorType() => m_SecColorType;

    public void SetColors(Rgba c1, Rgba c2)
    {
        var (first, second) = m_InvertColors ? (c2, c1) : (c1, c2);
        m_Color1 = m_DisableColoring1 ? m_Color1 : first;
        m_Color2 = m_DisableColoring2 ? m_Color2 : second;
        BuildColors();
    }

    public override void ReserveArrays()
    {
        base.ReserveArrays();
        m_Mesh!.Uvs2 = m_ColorB1 = new Vec2[m_Mesh.Vertices.Length];
        m_Mesh.Uvs3 = m_ColorB2 = new Vec2[m_Mesh.Vertices.Length];
    }

    public override void BuildColors()
    {
        base.BuildColors();
        Array.Fill(m_ColorB1, new(m_Color2.R, m_Color2.G));
        Array.Fill(m_ColorB2, new(m_Color2.B, m_Color2.A));
    }
}

/// <summary>Marks a part as a tail.</summary>
public class ColorDragonTail : AdvancedBehaviour_Old;
