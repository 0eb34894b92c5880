/// <summary>
/// Runs inside the real executable before its entry point, and swaps the first scene for one that holds a test's
/// component. The runtime finds this class by its name, which must have no namespace.
/// </summary>
internal static class StartupHook
{
    public const string ProbeVariable = "WINDOW_TEST_PROBE";

    public static void Initialize() =>
        MainThread.Post(() =>
        {
            var probe = Type.GetType(Environment.GetEnvironmentVariable(ProbeVariable)!, throwOnError: true)!;
            Stage.Register(probe.Name, () => new Node(probe.Name).Add(probe));
            Stage.Load(probe.Name);
        });
}
