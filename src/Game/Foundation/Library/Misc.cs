using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Tumbocraft.Services.Utils;

/// <summary>The utility library's odds and ends: random values, lists, reflection, dates and memory.</summary>
public static partial class Misc
{
    public const float Epsilen = 0.0001f;

    private const string RandomCharacters = "qwertyuiopasdfghjklzxcvbnm123456789";
    private const BindingFlags AnyField =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    public static float Random(float f, float t) => Rng.Range(f, t);

    /// <summary>A whole number from <paramref name="f"/> to <paramref name="t"/>, both included.</summary>
    public static int Random(int f, int t) => Rng.Range(f, t + 1);

    /// <summary>An index into a list of this length.</summary>
    public static int RandomL(int length) => Rng.Range(0, length);

    public static string RandomString(int count) =>
        string.Concat(Enumerable.Range(0, count).Select(_ => RandomCharacters[RandomL(RandomCharacters.Length)]));

    public static void RandomSeed(int s) => Rng.Seed(s);

    public static void RandomSeed(string s) => Rng.Seed(TextHash.Of(s));

    public static Vec2 RandomNormal2(bool insidePoint = false)
    {
        var direction = new Vec2(Random(-1f, 1f), Random(-1f, 1f)).Normalized;
        return insidePoint ? direction * Random(0f, 1f) : direction;
    }

    public static Vec3 RandomNormal3(bool insidePoint = false) => Vectors.RandomNormal(insidePoint);

    public static FieldInfo[] GetClassFields<T>(object obj) =>
        [.. obj.GetType().GetFields(AnyField).Where(field => field.FieldType == typeof(T))];

    public static FieldInfo? GetClassField<T>(object obj) => GetClassFields<T>(obj).FirstOrDefault();

    public static void RunClassFields<T>(object obj, Action<T?> f)
    {
        foreach (var field in GetClassFields<T>(obj))
        {
            f((T?)field.GetValue(obj));
        }
    }

    /// <summary>The entry at an index that a damaged save may have given; one past either end comes round again.</summary>
    public static T Cyclic<T>(IReadOnlyList<T> table, int index) =>
        table[(index % table.Count + table.Count) % table.Count];

    public static T[] Splice<T>(T[] source, int start) => source[start..];

    public static void Shuffle<T>(IList<T> list)
    {
        for (var n = list.Count; n > 1; n--)
        {
            var picked = RandomL(n);
            (list[picked], list[n - 1]) = (list[n - 1], list[picked]);
        }
    }

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>Today's local date as the number yyyymmdd.</summary>
    public static int GetTimeInt()
    {
        var today = Clock.Now;
        return today.Year * 10000 + today.Month * 100 + today.Day;
    }

    public static void FreeUpMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        Catalog.ReleaseUnused();
    }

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

    /// <summary>Switches emission on the emitter and on those of its direct children, no deeper.</summary>
    public static void EnableEmission(ParticleEmitter particle, bool value)
    {
        particle.Emitting = value;
        foreach (var child in particle.Node.Children)
        {
            child.Get<ParticleEmitter>()?.Emitting = value;
        }
    }

    public static void EnableRenderer(ParticleEmitter particle, bool value) => particle.Shown = value;

    public static bool IsEnabledRenderer(ParticleEmitter particle) => particle.Shown;

    public static void EmitionRateOverTime(ParticleEmitter particle, float value) => particle.Rate = value;

    public static void SetStartColor(ParticleEmitter particle, Rgba color) => particle.StartColour = color;

    public static Rgba GetStartColor(ParticleEmitter particle) => particle.StartColour;

    public static void SetStartColorMin(ParticleEmitter particle, Rgba color) => particle.StartColourMin = color;

    public static void SetStartColorMax(ParticleEmitter particle, Rgba color) => particle.StartColourMax = color;

    public static void SetStartSize(ParticleEmitter particle, float min, float max) => particle.StartSize = (min, max);
}
