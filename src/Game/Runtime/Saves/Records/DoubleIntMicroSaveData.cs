namespace Marrowvale.Game.Runtime.Saves.Records;

/// <summary>Two saved whole numbers.</summary>
public class DoubleIntMicroSaveData : StateMicroSaveData
{
    public int Value1;
    public int Value2;
}
