namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>How the garden's machines take a thing over, whoever has it locked.</summary>
internal static class ForcedStates
{
    public static void Force(
        this BehaviourModelBase behaviour,
        string state,
        PlacementModelBaseParams? parameters = null
    )
    {
        behaviour.UnLockForced();
        behaviour.CreatePlacementModel(state, "", parameters);
    }
}
