namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>It holds things by their handles, well away from the face. A glass would tip over.</summary>
internal sealed class BatBabyHand : CharacterTriggerHand
{
    public override bool CanMount(Mount? mount) =>
        base.CanMount(mount) && FindInObjectScope(mount!.Node, Mark) is { LocalAngles.Z: not 0 };
}
