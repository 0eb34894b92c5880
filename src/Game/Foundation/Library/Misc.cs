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
}
