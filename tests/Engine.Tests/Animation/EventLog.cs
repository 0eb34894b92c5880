namespace Marrowvale.Engine.Tests.Animation;

/// <summary>Notes the clip events that reach its node.</summary>
public sealed class EventLog : Component
{
    public float Level;

    public string Marks { get; private set; } = "";

    public void Mark(string text) => Marks = $"{Marks} {text}".Trim();
}
