using System.Diagnostics.CodeAnalysis;

namespace Tumbocraft.Services.Utils;

public static partial class Misc
{
    public static void TransformIdentity(Node t)
    {
        t.LocalPosition = Vec3.Zero;
        t.LocalAngles = Vec3.Zero;
        t.LocalScale = Vec3.One;
    }

    [return: NotNullIfNotNull(nameof(t))]
    public static Node[]? GetChildTransforms(Node? t) => t == null ? null : [.. t.Children];

    /// <summary>The shallowest node of this name, starting with the parent itself.</summary>
    public static Node? FindDeepChild(Node parent, string name)
    {
        var waiting = new Queue<Node>([parent]);
        while (waiting.TryDequeue(out var node))
        {
            if (node.Name == name)
            {
                return node;
            }

            foreach (var child in node.Children)
            {
                waiting.Enqueue(child);
            }
        }

        return null;
    }

    /// <summary>The first node of this name in tree order, starting with <paramref name="dest"/> itself.</summary>
    public static Node? FindByName(Node? dest, string? name, bool includeInactive = false) =>
        dest == null || string.IsNullOrEmpty(name)
            ? null
            : Subtree(dest, includeInactive).FirstOrDefault(node => node.Name == name);

    /// <summary>A node and its descendants, depth first.</summary>
    public static IEnumerable<Node> Subtree(Node root, bool includeInactive) =>
        root
            .Children.Where(child => includeInactive || child.IsActiveSelf)
            .SelectMany(child => Subtree(child, includeInactive))
            .Prepend(root);

    public static string GetPath(Node t) => t.Path;

    public static void SetGlobalScale(Node t, Vec3 globalScale)
    {
        t.LocalScale = Vec3.One;
        t.LocalScale = Vectors.DivVector(globalScale, t.WorldScale);
    }

    /// <summary>A remembered local pose.</summary>
    public class TransformCopy
    {
        public Vec3 m_Position;
        public Quat m_Rotation = Quat.Identity;
        public Vec3 m_Scale;

        public void TakeCopy(Node t)
        {
            m_Position = t.LocalPosition;
            m_Rotation = t.LocalRotation;
            m_Scale = t.LocalScale;
        }

        public void GiveCopy(Node t)
        {
            t.LocalPosition = m_Position;
            t.LocalRotation = m_Rotation;
            t.LocalScale = m_Scale;
        }
    }
}
