/*
 * Holds one palette per diamond colour for lookups, and prepares coloured meshes from drawn
 * diamonds while authoring. GetColor and ExportAll both choose palettes through PaletteOf.
 * ExportAll goes colour by colour: CopyIn paints and copies each drawing, then ExportCopies gives
 * each copy a DiamondMeshExporter and destroys it. That component's BeforeSetMesh rewrites the
 * mesh data in its container.
 */
namespace Marrowvale.Game.Props;

/// <summary>The palettes of the six kinds of diamond, from which lamps and locks take their light.</summary>
public class MultiDiamondMeshExporter : AdvancedBehaviour_Old
{
    private const int LightEntry = 1;
    private const int PartsPerDrawing = 6;

    public static MultiDiamondMeshExporter? Instance;

    public Rgba[] m_ColorsPurple = [];
    public Rgba[] m_ColorsGreen = [];
    public Rgba[] m_ColorsYellow = [];
    public Rgba[] m_ColorsRed = [];
    public Rgba[] m_ColorsBlue = [];
    public Rgba[] m_ColorsTurq = [];
    public List<Node> m_Diamonds = [];
    public List<Node> m_DiamondCopies = [];
    public List<Rgba[]> m_Colors = [];
    public List<string> m_ColorNames = [];

    public override void OnCreate() => Instance = this;

    public override void OnTearDown() => Instance = null;

    /// <summary>
    /// A colour without a palette gives white; a palette that exists needs at least two entries,
    /// since entry 1 is read.
    /// </summary>
    public Rgba GetColor(Diamond.DiamondColors c) => PaletteOf(c)?[LightEntry] ?? Rgba.White;

    /// <summary>For authoring: hands each drawing below it, in each colour, to a packer.</summary>
    public void ExportAll()
    {
        var colours = Enum.GetValues<Diamond.DiamondColors>();
        m_Colors = [.. colours.Select(colour => PaletteOf(colour)!)];
        m_ColorNames = [.. colours.Select(colour => colour.ToString())];
        m_DiamondCopies.Clear();
        // Listed before any copying, because the copies are made under this same node and would
        // otherwise be taken for drawings.
        m_Diamonds = [.. Node.Children];
        EngineLog.Info($"MAIN DIAMONDS COUNT: {m_Diamonds.Count}");

        foreach (var (palette, name) in m_Colors.Zip(m_ColorNames))
        {
            m_DiamondCopies.AddRange(m_Diamonds.Select(drawing => CopyIn(palette, drawing)));
            ExportCopies();
            EngineLog.Info($"Created {name} assets!");
        }

        EngineLog.Info("Done creating assets");
    }

    private Rgba[]? PaletteOf(Diamond.DiamondColors c) =>
        c switch
        {
            Diamond.DiamondColors.Purple => m_ColorsPurple,
            Diamond.DiamondColors.Green => m_ColorsGreen,
            Diamond.DiamondColors.Yellow => m_ColorsYellow,
            Diamond.DiamondColors.Red => m_ColorsRed,
            Diamond.DiamondColors.Blue => m_ColorsBlue,
            Diamond.DiamondColors.Turq => m_ColorsTurq,
            _ => null,
        };

    private Node CopyIn(Rgba[] palette, Node drawing)
    {
        for (var i = 1; i <= PartsPerDrawing; i++)
        {
            // Part p1 takes palette entry 0 and p6 entry 5; a missing part is skipped. The drawing
            // itself is painted before it is copied, so it keeps the last palette after the
            // export.
            drawing.Find($"p{i}")?.Get<Drawable>()?.OwnMaterial.Colour = palette[i - 1];
        }

        var copy = drawing.Copy(Node);
        copy.Name = drawing.Name;
        return copy;
    }

    private void ExportCopies()
    {
        // Runs backwards so that RemoveAt shifts no index still to come; the list ends empty for
        // the next colour.
        for (var i = m_DiamondCopies.Count - 1; i >= 0; i--)
        {
            m_DiamondCopies[i].Add<DiamondMeshExporter>();
            m_DiamondCopies[i].DestroyNow();
            m_DiamondCopies.RemoveAt(i);
        }
    }
}

/// <summary>For authoring: packs a diamond's facets, grown a hair so that no seam shows, with like vertices welded.</summary>
public class DiamondMeshExporter : InstantSvgPolygonToMeshOptimization
{
    /// <summary>
    /// Square of 0.00001, the distance below which two vertices count as being in one place.
    /// </summary>
    private const float SamePlaceSquared = 1e-10f;

    public static readonly float NormalLength = 0.0085f;

    // Diamonds are drawn from their art, so there are no packed meshes to store or to load.
    public static bool LoadMesh() => false;

    public static void PrepareMeshRenderer() { }

    public void Pack() { }

    public override void BeforeSetMesh(OptimizationMeshContainer container)
    {
        var kept = new List<(Vec3 Position, Rgba Colour)>();
        var newIndex = new int[container.Vectors.Length];
        for (var i = 0; i < newIndex.Length; i++)
        {
            var position = container.Vectors[i] + (container.Normals?[i] ?? Vec3.Zero) * NormalLength;
            var colour = container.Colors[i].ToEightBits();
            // Compared after growing, so corners whose normals push them apart stay separate. For
            // corners A, B, C, A of one colour, newIndex becomes 0, 1, 2, 0, and a triangle's
            // index 3 turns into 0.
            newIndex[i] = kept.FindIndex(earlier =>
                (earlier.Position - position).LengthSquared < SamePlaceSquared && earlier.Colour == colour
            );
            if (newIndex[i] < 0)
            {
                newIndex[i] = kept.Count;
                kept.Add((position, colour));
            }
        }

        container.Vectors = [.. kept.Select(vertex => vertex.Position)];
        container.Colors = [.. kept.Select(vertex => vertex.Colour)];
        container.Triangles = Array.ConvertAll(container.Triangles, index => newIndex[index]);
        // After welding, the old normals no longer line up with the vertices.
        container.Normals = null;
    }
}
