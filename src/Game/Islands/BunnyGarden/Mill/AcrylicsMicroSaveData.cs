namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A paint pot's colour, as 0xAARRGGBB, and how full it is.</summary>
public class AcrylicsMicroSaveData : StateMicroSaveData
{
    public uint Color;
    public float FillRate;
}
