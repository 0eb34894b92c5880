namespace Marrowvale.Game.Foundation;

/// <summary>Steps that the shapes made from child nodes have in common.</summary>
internal static class MeshShapes
{
    public static Vec3[] ChildPositions(Node node) => [.. node.Children.Select(child => child.LocalPosition)];

    public static int[] Triangulate(Vec3[] corners) => new PolygonTriangulator2D(corners).TriangulateCopy();

    /// <summary>Shows a generated mesh on a node, making the mesh first if there is none.</summary>
    public static Mesh Attach(Node node, ref Mesh? mesh, Material? material)
    {
        var view = node.GetOrAdd<MeshView>();
        view.Material = material;
        return view.Mesh = mesh ??= new() { Name = "Dynamic_generated_mesh " + node.Name };
    }

    /// <summary>Texture coordinates that stretch one picture over the points' bounding rectangle.</summary>
    public static Vec2[] PlanarUvs(Vec3[] points)
    {
        var area = Rect.Around(Array.ConvertAll(points, point => point.XY));
        return Array.ConvertAll(
            points,
            point => new Vec2(
                Maths.InverseLerp(area.Left, area.Right, point.X),
                Maths.InverseLerp(area.Bottom, area.Top, point.Y)
            )
        );
    }

    /// <summary>The unit vector to the left of the way from one point to another.</summary>
    public static Vec2 LeftOf(Vec3 from, Vec3 to) => (to - from).XY.Perpendicular.Normalized;

    /// <summary>How far along the way from one point to another a third lies, from 0 to 1.</summary>
    public static float Along(Vec3 point, Vec3 from, Vec3 to, float lengthSquared) =>
        Maths.Clamp01(Maths.DivideOrZero(Vec2.Dot((point - from).XY, (to - from).XY), lengthSquared));
}
