namespace Marrowvale.Game.Runtime;

/// <summary>The saved states of one object's components.</summary>
public class ObjectsStatesSaveData
{
    public string Id = "";
    public List<StateSaveData> States = [];
}
