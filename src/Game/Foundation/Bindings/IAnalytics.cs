namespace Tumbocraft.Services.Bindings;

/// <summary>A service that takes the game's named events.</summary>
public interface IAnalytics
{
    void LogEvent(string eventName);

    void LogEvent(string eventName, params Analytics.IParameter[] parameters);
}
