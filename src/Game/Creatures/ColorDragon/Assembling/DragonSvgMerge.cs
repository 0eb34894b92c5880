/*
 * Collects the vertices, colours and triangles of the converted meshes below its node into one
 * mesh, then destroys the children. Merge has to come after the colours are set, since SetColors
 * and RefreshColor do nothing here.
 */
namespace Marrowvale.Game.Creatures;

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
        // Greater Z goes in first, so the triangles of lower Z come later in the merged list.
        foreach (var view in GetAllBelow<MeshView>().OrderByDescending(view => view.Node.Position.Z))
        {
            if (view.Mesh is not { } mesh || view.Get<DragonSvgConverter>() is not { } converter)
            {
                continue;
            }

            var first = vertices.Count;
            // Makes sure that the colours are mixed before they are read; it returns at once if
            // the converter has its mesh already.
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
        Array.ForEach(Node.ChildrenSnapshot(), child => child.Destroy());
    }
}
