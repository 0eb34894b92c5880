namespace Marrowvale.Game.Characters;

/// <summary>The pose of a seated character. Nothing writes it: the seat poses its guest again after a load.</summary>
public class CharacterSnapperMicroSaveData : StateMicroSaveData
{
    public string Animation = "";
}
