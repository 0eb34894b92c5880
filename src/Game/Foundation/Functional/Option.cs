namespace Tumbocraft.Services.Functional;

/// <summary>A value that may be absent, as it is by default.</summary>
public readonly struct Option<T>(T value)
{
    public readonly T unsafeGet = value;
    public readonly bool isSome = true;

    public bool isNone => !isSome;

    public bool ValueOut(out T result)
    {
        result = unsafeGet;
        return isSome;
    }

    public TResult Fold<TResult>(Func<TResult> ifNone, Func<T, TResult> ifSome) =>
        isSome ? ifSome(unsafeGet) : ifNone();
}

/// <summary>Makes options.</summary>
public static class Option
{
    public static Option<T> Some<T>(T a) => new(a);

    public static Option<T> None<T>() => default;
}
