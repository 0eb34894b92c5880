namespace Marrowvale.Game.Scene;

/// <summary>Names of the winter workshop's sounds.</summary>
public static class XmasMarketSounds
{
    public const string JacuzziBoil = "XM_JacuzziBoil";
    public const string JacuzziMeltingLoop = "XM_JacuzziMeltingLoop";
}
