namespace Marrowvale.Game.Runtime;

/// <summary>One component's state record as text, with what is needed to find the component again.</summary>
public class StateSaveData
{
    /// <summary>The component's node below its object; empty for the root.</summary>
    public string Path = "";

    /// <summary>Counts only the node's interactable components.</summary>
    public int ComponentIndex;
    public string Type = "";
    public string Json = "";
}
