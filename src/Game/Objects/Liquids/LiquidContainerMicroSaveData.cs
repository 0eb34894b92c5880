namespace Marrowvale.Game.Objects;

/// <summary>What a container holds.</summary>
public class LiquidContainerMicroSaveData : StateMicroSaveData
{
    /// <summary>The level, in thousandths of a unit.</summary>
    public int ValueI;
    public uint Color;
    public string LiquidParameters = "";
    public string LiquidParametersType = "";
}
