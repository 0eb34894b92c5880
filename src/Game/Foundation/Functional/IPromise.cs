namespace Tumbocraft.Services.Functional;

/// <summary>The side of a future that gives it its value.</summary>
public interface IPromise<in T>
{
    /// <summary>A second value is logged as an error and ignored.</summary>
    void Complete(T a);

    /// <summary>A second value is ignored.</summary>
    void TryComplete(T a);
}
