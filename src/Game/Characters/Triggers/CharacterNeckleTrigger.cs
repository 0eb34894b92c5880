namespace Marrowvale.Game.Characters;

/// <summary>The neck, which wears a necklace ("neckle").</summary>
public class CharacterNeckleTrigger : CharacterTrigger
{
    public const string Mark = "MNeckleTrans";

    public override bool CanMount(Mount? mount) => mount is NeckleMount && base.CanMount(mount);

    public override string GetTriggerTransformName() => Mark;
}
