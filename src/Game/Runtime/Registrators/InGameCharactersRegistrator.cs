namespace Marrowvale.Game.Runtime;

/// <summary>The characters that are out in the world, and not in the tray.</summary>
public class InGameCharactersRegistrator : CharacterRegistratorBase
{
    /// <summary>Nobody signs out when destroyed, so a successor with the same id takes the entry over.</summary>
    public override bool Register(CharacterBase character)
    {
        if (GetObjectByKey(character.Name) is { } known && known != character && (known == null || known.Node.IsDoomed))
        {
            Unregister(character);
        }

        return base.Register(character);
    }
}
