namespace Marrowvale.Game.Runtime;

/// <summary>One thing that a save or a load had to skip. It is logged, never thrown.</summary>
public record SaveLoadException(string Name, string Object, string Message)
{
    public void Print(string prefix) => EngineLog.Error($"{prefix}. {Name} {Object} {Message}");
}
