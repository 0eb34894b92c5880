namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>A saved colour.</summary>
public class ColorMicroSaveData : StateMicroSaveData
{
    public Rgba ValueC;
}
