using System.Reflection;
using Marrowvale.Workbench.Visiting;

/// <summary>
/// Runs inside the real executable before its entry point. It either swaps the first scene for one that holds a test's
/// component, or posts a lookout. The runtime finds this class by its name, which must have no namespace.
/// </summary>
internal static class StartupHook
{
    public const string ProbeVariable = "WINDOW_TEST_PROBE";
    public const string LookoutVariable = "WINDOW_TEST_LOOKOUT";

    public static void Initialize()
    {
        // The executable knows nothing of the workbench, which lies beside it.
        AppDomain.CurrentDomain.AssemblyResolve += (_, wanted) =>
            Path.Combine(AppContext.BaseDirectory, $"{new AssemblyName(wanted.Name).Name}.dll") is var file
            && File.Exists(file)
                ? Assembly.LoadFrom(file)
                : null;

        if (Environment.GetEnvironmentVariable(LookoutVariable) is { } pipe)
        {
            Lookout.Post(pipe);
            return;
        }
        MainThread.Post(() =>
        {
            var probe = Type.GetType(Environment.GetEnvironmentVariable(ProbeVariable)!, throwOnError: true)!;
            Stage.Register(probe.Name, () => new Node(probe.Name).Add(probe));
            Stage.Load(probe.Name);
        });
    }
}
