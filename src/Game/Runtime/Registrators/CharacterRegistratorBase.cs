namespace Marrowvale.Game.Runtime;

/// <summary>A table of characters by their ids.</summary>
public class CharacterRegistratorBase : RegisterManagerModuleBase<CharacterBase>
{
    public virtual bool Register(CharacterBase character) => Register(character.Name, character);

    public virtual bool Unregister(CharacterBase character) => Unregister(character.Name);
}
