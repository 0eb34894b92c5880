namespace Marrowvale.Game.Runtime;

/// <summary>A saved colour.</summary>
public class ColorMicroSaveData : StateMicroSaveData
{
    public Rgba ValueC;
}
