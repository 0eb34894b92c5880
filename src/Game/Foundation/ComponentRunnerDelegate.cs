namespace Marrowvale.Game.Foundation;

/// <summary>Holds the callback type of a broadcast to components of type <typeparamref name="T"/>.</summary>
public static class ComponentRunnerDelegate<T>
{
    public delegate void Run(T component);
}

/// <summary>Holds the callback type of a broadcast by a type known only at run time.</summary>
public static class ComponentRunnerDelegate2
{
    public delegate void Run(Component component);
}
