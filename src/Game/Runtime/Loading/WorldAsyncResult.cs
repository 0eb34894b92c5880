namespace Marrowvale.Game.Runtime;

/// <summary>An island load to poll. Without a load it never finishes.</summary>
public class WorldAsyncResult
{
    private SceneChange? m_Operation;

    public void SetAsync(SceneChange operation) => m_Operation = operation;

    public bool IsFinished() => m_Operation is { IsDone: true };

    /// <summary>The load is finished, and there is no island.</summary>
    public bool HasFailed() => m_Operation is { IsDone: true, HasFailed: true };
}
