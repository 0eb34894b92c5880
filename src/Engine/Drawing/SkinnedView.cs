using System.Numerics;

namespace Marrowvale.Engine.Drawing;

/// <summary>Shows a mesh that bends with a few bones, such as a body or a skirt.</summary>
public sealed class SkinnedView : MeshView
{
    private Vec3[] _posed = [];

    public Node[] Bones { get; set; } = [];

    /// <summary>For each bone, from the mesh's space to the bone's while at rest.</summary>
    public Matrix4x4[] RestPoses { get; set; } = [];

    public override bool IsInWorldSpace => true;

    public override Box3 LocalBounds => Mesh.BoundsOf(Pose());

    /// <summary>Ties the view to bones as they stand now. A mesh without blends is given some by <see cref="Weigh"/>.</summary>
    public void Bind(params Node[] bones)
    {
        Bones = bones;
        RestPoses = [.. bones.Select(bone => Node.WorldMatrix * Inverse(bone.WorldMatrix))];
        if (Mesh is { Blends: [] })
        {
            Weigh(Mesh);
        }
    }

    /// <summary>Makes each vertex follow the nearest stretch of the chain of bones, fading from joint to joint.</summary>
    public void Weigh(Mesh mesh)
    {
        Vec2[] joints = [.. RestPoses.Select(pose => ((Vec3)Inverse(pose).Translation).XY)];
        mesh.Blends = [.. mesh.Vertices.Select(vertex => NearestBlend(joints, vertex.XY))];
    }

    /// <summary>Where the vertices are in the world now. The next call overwrites them.</summary>
    public ReadOnlySpan<Vec3> Pose()
    {
        var vertices = Mesh?.Vertices ?? [];
        var blends = Mesh?.Blends ?? [];
        if (_posed.Length != vertices.Length)
        {
            _posed = new Vec3[vertices.Length];
        }
        var unbent = Node.WorldMatrix;
        Span<Matrix4x4> skins = stackalloc Matrix4x4[Math.Min(Bones.Length, RestPoses.Length)];
        for (var i = 0; i < skins.Length; i++)
        {
            skins[i] = Bones[i] == null ? unbent : RestPoses[i] * Bones[i].WorldMatrix;
        }
        for (var i = 0; i < vertices.Length; i++)
        {
            var matrix =
                i < blends.Length && Math.Max(blends[i].First, blends[i].Second) < skins.Length
                    ? Matrix4x4.Lerp(skins[blends[i].First], skins[blends[i].Second], blends[i].Share)
                    : unbent;
            _posed[i] = (Vec3)Vector3.Transform(vertices[i], matrix);
        }
        return _posed;
    }

    public override void Draw(Painter painter)
    {
        if (Mesh is not null)
        {
            painter.DrawMesh(Mesh, Pose(), Matrix4x4.Identity, Material);
        }
    }

    private static BoneBlend NearestBlend(Vec2[] joints, Vec2 point)
    {
        var best = new BoneBlend(0);
        var least = float.MaxValue;
        for (var i = 1; i < joints.Length; i++)
        {
            var start = joints[i - 1];
            var along = joints[i] - joints[i - 1];
            var share = Maths.Clamp01(Maths.DivideOrZero(Vec2.Dot(point - start, along), along.LengthSquared));
            var distance = Vec2.Distance(point, start + along * share);
            if (distance < least)
            {
                best = new(i - 1, i, share);
                least = distance;
            }
        }
        return best;
    }

    private static Matrix4x4 Inverse(Matrix4x4 matrix) =>
        Matrix4x4.Invert(matrix, out var inverse) ? inverse : Matrix4x4.Identity;
}
