namespace Marrowvale.Learning.Hub;

/// <summary>Says which topic, level or subtopic a row of the hub's lists stands for.</summary>
public sealed class BrindleTopic : Component
{
    public new string Name = "";

    /// <summary>Only level rows are named by a number.</summary>
    public int? LevelNumber => int.TryParse(Name, out var number) ? number : null;
}
