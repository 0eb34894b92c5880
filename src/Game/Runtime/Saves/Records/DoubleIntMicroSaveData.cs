namespace Marrowvale.Game.Runtime;

/// <summary>Two saved whole numbers.</summary>
public class DoubleIntMicroSaveData : StateMicroSaveData
{
    public int Value1;
    public int Value2;
}
