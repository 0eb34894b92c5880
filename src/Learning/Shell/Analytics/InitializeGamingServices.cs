namespace Marrowvale.Learning.Shell;

/// <summary>Starts the engine's online services. This engine has none, so the log only says that they stay off.</summary>
public sealed class InitializeGamingServices : Component
{
    public override void OnFirstFrame() => EngineLog.Info("The engine has no online services to start.");
}
