/*
 * Paints dragon parts with a main and a second colour by routes that share m_Mesh and m_Color. A
 * sprite is turned into a mesh at creation, its main colour written to the vertex colours and its
 * second to two UV sets. A mesh with painted vertices keeps them as a mask, from which its colours
 * are mixed at the first frame and on later colour changes. Merge then joins such meshes into one,
 * which ignores later colours.
 */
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
    /// <summary>
    /// A UV pair holds two numbers, so the second colour is split: red and green here, blue and
    /// alpha in the next array.
    /// </summary>
    private Vec2[] m_Color21 = [];
    private Vec2[] m_Color22 = [];

    public override void OnCreate() => CreateMesh();

    public override void OnTearDown() => m_Mesh = null;

    public DragonViewType GetSecColorType() => m_SecColorType;

    /// <summary>
    /// Colours that arrive before the mesh exists are kept in the fields and painted once it is
    /// made.
    /// </summary>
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
        // Kept apart from m_Color, so that each repaint starts from the mask and not from the last
        // result.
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
            // A mask of red 0 and blue 1 gives the main colour, red 1 and blue 1 the second, and
            // red 0.25 with blue 1 three quarters main and one quarter second.
            var mix = m_Color2 * mask.R + m_Color1 * Maths.Clamp01(mask.B - mask.R);
            // The main colour's alpha is the strength of the paint: at 0.25, three quarters of the
            // mask's own colour shows. The mask's alpha is kept.
            m_Color[index] = Rgba.Lerp(mix, mask, 1 - m_Color1.A).WithAlpha(mask.A);
        }

        m_Mesh.Colours = m_Color;
    }

    public Rgba[] GetColors() => m_Color;
}

/// <summary>Bakes the painted meshes below it into one, once the dragon's colours are final.</summary>
public class DragonSvgMerge : DragonSpriteConverter
{
    public override void SetColors(Rgba main, Rgba second) { }

    public override void RefreshColor() { }

    public void Merge()
    {
        var vertices = new List<Vec3>();
        var colours = new List<Rgba>();
        var triangles = new List<int>();
        Material? material = null;
        foreach (var view in GetAllBelow<MeshView>().OrderByDescending(view => view.Node.Position.Z))
        {
            if (view.Mesh is not { } mesh || view.Get<DragonSvgConverter>() is not { } converter)
            {
                continue;
            }

            // Indices are shifted by the vertices gathered so far: after a mesh of 4, index 0 of
            // the next becomes 4.
            var first = vertices.Count;
            converter.OnFirstFrame();
            vertices.AddRange(mesh.Vertices.Select(vertex => Node.ToLocal(view.Node.ToWorld(vertex))));
            colours.AddRange(converter.GetColors());
            triangles.AddRange(mesh.Triangles.Select(index => first + index));
            material = view.Material;
            view.Enabled = false;
        }

        if (vertices.Count == 0)
        {
            return;
        }

        var merged = MeshShapes.Attach(Node, ref m_Mesh, material);
        merged.Vertices = [.. vertices];
        merged.Colours = [.. colours];
        merged.Triangles = [.. triangles];
        Log.Debug($"dragon {material}");
        // The children go after their vertices are copied, and those skipped in the loop go too.
        Array.ForEach(Node.ChildrenSnapshot(), child => child.Destroy());
    }
}
