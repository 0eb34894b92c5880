namespace Marrowvale.Game.Runtime;

/// <summary>What the writers and readers of one document share: the store, and a list of what went wrong.</summary>
public abstract class SaveManagerModuleBase(string logPrefix)
{
    public readonly List<SaveLoadException> m_Exceptions = [];

    protected static RegistryTypeBase Store => RegistryManager.Instance.Registry;

    /// <summary>Records and logs a failure; the work goes on.</summary>
    public void ThrowException(string name, string objName = "", string message = "")
    {
        var failure = new SaveLoadException(name, objName, message);
        m_Exceptions.Add(failure);
        failure.Print(logPrefix);
    }

    /// <summary>The island's registrator of a kind, or null with a record of what is missing.</summary>
    protected T? Require<T>()
        where T : Component
    {
        var registrator = RegisterManager.Find<T>();
        if (registrator == null)
        {
            ThrowException(
                $"{(RegisterManager.Instance == null ? nameof(RegisterManager) : typeof(T).Name)} not found"
            );
        }

        return registrator;
    }

    /// <summary>Runs a step whose failure must not cost the rest of the document.</summary>
    protected bool Attempt(string name, string objName, Action step, Func<string>? detail = null)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception failure)
        {
            ThrowException(name, objName, detail is null ? failure.Message : $"{detail()} {failure.Message}");
            return false;
        }
    }

    /// <summary>Where the authoring modules keep an island's documents.</summary>
    protected static string AuthoringFolder(string world, string path) => $"Assets/Resources/Save/{world}/{path}";
}

/// <summary>One thing that a save or a load had to skip. It is logged, never thrown.</summary>
public record SaveLoadException(string Name, string Object, string Message)
{
    public void Print(string prefix) => EngineLog.Error($"{prefix}. {Name} {Object} {Message}");
}

/// <summary>Marks the scene that saving belongs to; the work is done by <see cref="SinglePlayerRoutine"/>.</summary>
public class SaveManager : AdvancedBehaviour_Old
{
    public static SaveManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
