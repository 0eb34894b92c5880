namespace Marrowvale.Game.Foundation;

/// <summary>The pose of a whole rope, as a document.</summary>
public class VerletSaveData
{
    public List<VerletSaveEntity> Data = [];
}

/// <summary>One part's state, and where in the rope that part is.</summary>
public class VerletSaveEntity
{
    public int SequenceIndex;
    public string Path = "";
    public string State = "";
}
