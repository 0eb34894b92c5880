namespace Marrowvale.Game.Runtime;

/// <summary>The one place that loads and unloads island scenes.</summary>
public class World : AdvancedBehaviour_Old
{
    private const string LogKey = "World";

    public static World Instance = null!;

    private string m_WorldName = "";

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>The scene name of the island that is loaded or loading, or the empty text.</summary>
    public string GetWorld() => m_WorldName;

    /// <summary>Unloads the island at once and starts loading another, unless the name is empty.</summary>
    public WorldAsyncResult SetWorld(string world)
    {
        HintsManager.Instance.OrNull()?.Reset();
        AchievementManager.Instance.OrNull()?.Reset();
        OptimizationManager.Instance.OrNull()?.Reset();
        if (m_WorldName != "")
        {
            Log.SetCustomKey(LogKey, "None");
            Log.Info("UnLoadingMap " + m_WorldName);
            Stage.Unload(m_WorldName);
        }

        var result = new WorldAsyncResult();
        if (world != "")
        {
            Log.SetCustomKey(LogKey, world);
            Log.Info("LoadingMap " + world);
            result.SetAsync(Stage.Load(world, additive: true));
        }

        m_WorldName = world;
        return result;
    }
}

/// <summary>An island load to poll. Without a load it never finishes.</summary>
public class WorldAsyncResult
{
    private SceneChange? m_Operation;

    public void SetAsync(SceneChange operation) => m_Operation = operation;

    public bool IsFinished() => m_Operation is { IsDone: true };

    /// <summary>The load is finished, and there is no island.</summary>
    public bool HasFailed() => m_Operation is { IsDone: true, HasFailed: true };
}

/// <summary>Brings the ground's colliders up to date with their nodes once every physics step.</summary>
public class ColliderRefresher : Component
{
    public override void OnPhysicsStep() => ColliderQuery.FollowNodes();
}

/// <summary>Marks the root of the loaded island.</summary>
public class WorldRoot : AdvancedBehaviour_Old
{
    public static WorldRoot Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
