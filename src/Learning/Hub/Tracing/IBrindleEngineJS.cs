namespace Marrowvale.Learning.Hub;

/// <summary>What the game does about one message of the tracing page.</summary>
public interface IBrindleEngineJS
{
    void DoBridgeAction(Dictionary<string, string> arguments);
}
