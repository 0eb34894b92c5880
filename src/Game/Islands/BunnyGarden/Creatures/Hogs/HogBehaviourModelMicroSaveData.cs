namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The saved state of a walking animal or a complex bird.</summary>
public class HogBehaviourModelMicroSaveData : BehaviourModelBaseMicroSaveData
{
    /// <summary>Only birds set it.</summary>
    public bool HomeBoy;
}
