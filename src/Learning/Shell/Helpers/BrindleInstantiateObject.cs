namespace Marrowvale.Learning.Shell;

/// <summary>Makes and removes the splash's copies.</summary>
public sealed class BrindleInstantiateObject : Component
{
    public static BrindleInstantiateObject? instance;

    /// <summary>An active copy under the parent; none for anything but a node.</summary>
    public static T? Clone<T>(T source, Node parent)
        where T : class
    {
        var copy = (source as Node)?.Copy(parent);
        copy?.SetActive(true);
        return copy as T;
    }

    public static void DestroyClonesObject(IEnumerable<Node> clones)
    {
        foreach (var clone in clones)
        {
            clone.Destroy();
        }
    }

    public override void OnCreate() => instance = instance.OrNull() ?? this;
}
