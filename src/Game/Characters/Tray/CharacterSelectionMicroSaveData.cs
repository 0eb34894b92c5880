namespace Marrowvale.Game.Characters;

/// <summary>Which things are in the tray, from left to right.</summary>
public class CharacterSelectionMicroSaveData : StateMicroSaveData
{
    public List<string> Characters = [];
    public float WindowPosition;
}
