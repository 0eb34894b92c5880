namespace Marrowvale.Game.Scene;

/// <summary>One piece of scenery's triangles on their way into a packed mesh.</summary>
public class OptimizationMeshContainer
{
    public Vec3[] Vectors = [];
    public Vec3[]? Normals;
    public int[] Triangles = [];
    public Rgba[] Colors = [];
    public Vec2[] uv = [];

    /// <summary>A piece is taken apart once it has been read.</summary>
    public bool AutoDestroy = true;

    /// <summary>A piece's mesh is read as it is, without first giving the piece a copy of its own.</summary>
    public bool SharedMeshes;

    /// <summary>Vector art is a mesh whose picture is all in its vertex colours, and that no polygon component made.</summary>
    public static bool IsVectorArt(Node t) =>
        t.Get<MeshView>() is { Mesh: { Texture: null, Colours.Length: > 0 } }
        && !t.Has<ColorPolygon>()
        && !t.Has<PolygonBuilding>();

    public void ConspectSvg(Node t)
    {
        if (IsVectorArt(t) && Read(t) is var (mesh, tint))
        {
            Normals = mesh.Normals.Length == 0 ? new Vec3[Vectors.Length] : [.. mesh.Normals];
            Colors = Array.ConvertAll(mesh.Colours, colour => (colour * tint).ToEightBits());
            TakeApart(t, null);
            DestroyTransform(t);
        }
    }

    public void ConspectPolygon(Node t)
    {
        if (t.TryGet<PolygonBuilding>(out var polygon) && Read(t) is var (_, colour))
        {
            Normals = new Vec3[Vectors.Length];
            Colors = Array.ConvertAll(Vectors, _ => colour.ToEightBits());
            TakeApart(t, polygon);
            DestroyTransform(t);
        }
    }

    public OptimizationMeshContainer? ConspectColorPolygon(Node t)
    {
        if (!t.TryGet<ColorPolygon>(out var polygon))
        {
            return null;
        }
        var data = polygon.BuildData();
        TakeApart(t, polygon);
        return data;
    }

    /// <summary>Removes a node of which nothing is left.</summary>
    public void DestroyTransform(Node t)
    {
        if (AutoDestroy && t is { Components: [], Children: [] })
        {
            t.DestroyNow();
        }
    }

    private (Mesh Mesh, Rgba Tint)? Read(Node t)
    {
        if (t.Get<MeshView>() is not { Mesh: not null } view)
        {
            return null;
        }
        var mesh = SharedMeshes ? view.Mesh : view.OwnMesh;
        Vectors = [.. mesh.Vertices];
        Triangles = [.. mesh.Triangles];
        return (mesh, view.Material?.Colour ?? Rgba.White);
    }

    private void TakeApart(Node t, Component? maker)
    {
        if (AutoDestroy)
        {
            maker?.DestroyNow();
            t.Get<MeshView>()?.DestroyNow();
        }
    }
}
