namespace Marrowvale.Engine.Loop;

/// <summary>Calls into game code so that a failure is logged and ends only that call.</summary>
public static class Guard
{
    public static void Run(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception exception)
        {
            EngineLog.Exception(exception, action?.Target);
        }
    }

    /// <summary>With a static lambda this allocates nothing.</summary>
    public static void Run<T>(T subject, Action<T>? action)
    {
        try
        {
            action?.Invoke(subject);
        }
        catch (Exception exception)
        {
            EngineLog.Exception(exception, subject as Entity);
        }
    }
}
