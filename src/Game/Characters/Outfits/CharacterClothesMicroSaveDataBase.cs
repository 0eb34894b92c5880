namespace Marrowvale.Game.Characters;

/// <summary>A saved set of clothes that knows how to go on a character, come off, and become a thing again.</summary>
public class CharacterClothesMicroSaveDataBase : StateMicroSaveData
{
    public virtual bool Equivalent(CharacterClothesMicroSaveDataBase data) => false;

    public virtual void ApplyClothes(CharacterClothes c) { }

    public virtual void RemoveClothes(CharacterClothes c) { }

    public virtual Node? CreateObject(Node destination) => null;
}
