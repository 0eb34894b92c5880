namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>What the states of all jellies have in common.</summary>
internal static class JellySteps
{
    public static void SetWobbling(this PlacementModelBase model, bool wobbling) =>
        DynamicVerletSystem.SafeRunForSystem(model.GetTransform(), system => system.SetActivity(wobbling));
}
