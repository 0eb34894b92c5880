namespace Tumbocraft.Services.Utils;

/// <summary>The callback type of the library's broadcasts over <typeparamref name="T"/>, and their shared buffer.</summary>
public static class ComponentRunnerDelegate<T>
{
    /// <summary>Valid only until the next broadcast over the same type.</summary>
    public static readonly List<T> List = [];

    public delegate void Run(T component);
}

/// <summary>Holds the callback type of the library's broadcast by a type known only at run time.</summary>
public static class ComponentRunnerDelegate2
{
    public delegate void Run(Component component);
}
