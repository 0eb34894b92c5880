namespace Marrowvale.Game.Creatures;

/// <summary>Turns a sprite drawn in red and green into a mesh that takes a main and a second colour.</summary>
public class DragonSpriteConverter : ColorDragonFlipZetBase
{
    public Rgba m_Color1 = Rgba.White;
    public Rgba m_Color2 = Rgba.White;
    public bool m_BypassColoring;

    /// <summary>Where the second colour comes from.</summary>
    public DragonViewType m_SecColorType;
    public bool m_InvertColors;

    protected Rgba[] m_Color = [];
    protected Mesh? m_Mesh;
    private Vec2[] m_Color21 = [];
    private Vec2[] m_Color22 = [];

    public override void OnCreate() => CreateMesh();

    public override void OnTearDown() => m_Mesh = null;

    public DragonViewType GetSecColorType() => m_SecColorType;

    public virtual void SetColors(Rgba main, Rgba second)
    {
        if (!m_BypassColoring)
        {
            (m_Color1, m_Color2) = m_InvertColors ? (second, main) : (main, second);
            RefreshColor();
        }
    }

    public virtual void RefreshColor()
    {
        if (m_Mesh is not null)
        {
            RenRefreshMesh();
        }
    }

    public void RenRefreshMesh()
    {
        Array.Fill(m_Color, m_Color1);
        Array.Fill(m_Color21, new(m_Color2.R, m_Color2.G));
        Array.Fill(m_Color22, new(m_Color2.B, m_Color2.A));
        m_Mesh!.Colours = m_Color;
        m_Mesh.Uvs2 = m_Color21;
        m_Mesh.Uvs3 = m_Color22;
    }

    public void CreateMesh()
    {
        if (Get<SpriteView>() is not { } view)
        {
            return;
        }

        if (view.Sprite is not { } sprite)
        {
            Log.Info(Name);
            return;
        }

        m_Mesh = sprite.ToMesh();
        var count = m_Mesh.Vertices.Length;
        m_Color = new Rgba[count];
        m_Color21 = new Vec2[count];
        m_Color22 = new Vec2[count];
        RenRefreshMesh();
        view.DestroyNow();
        var material = OptimizationManager.Instance.GetMaterial(OptimizedSpriteMaterialType.ColorDragon_Material);
        MeshShapes.Attach(Node, ref m_Mesh, material);
    }
}
