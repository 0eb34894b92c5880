namespace Marrowvale.Game.Characters;

/// <summary>The saved decisions of a character: class names, and at the same indices their states.</summary>
public class ListMicroSaveData : StateMicroSaveData
{
    public List<string> Type = [];
    public List<string> Data = [];
}
