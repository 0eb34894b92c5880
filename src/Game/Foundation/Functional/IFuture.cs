namespace Tumbocraft.Services.Functional;

/// <summary>A value that will be known later.</summary>
public interface IFuture<T>
{
    Option<T> CurrentValue { get; }

    /// <summary>Calls the action with the value, at once if it is known already.</summary>
    void Subscribe(Action<T> action);
}
