namespace Marrowvale.Game.Objects;

/// <summary>The states of a fixed prop that reacts to a finger in place; nothing of them is saved.</summary>
public class StandardStaticBehaviourModel : BehaviourModelBase
{
    private static readonly Dictionary<string, Type> StaticStates = new()
    {
        [PlacementStates.InputDown] = typeof(StandardStaticPlacementModelBase),
    };

    public StandardStaticBehaviourModel() => m_Creators = StaticStates;

    public override void Add(string key, Type t, PlacementModelBaseParams? prm = null)
    {
        StopSharing(StaticStates);
        base.Add(key, t, prm);
    }

    public override StateMicroSaveData? GetState() => null;
}
