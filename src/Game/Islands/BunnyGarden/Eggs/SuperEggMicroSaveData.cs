namespace Marrowvale.Game.Islands.Gardens.Eggs;

/// <summary>A super egg's colour, as 0xAARRGGBB.</summary>
public class SuperEggMicroSaveData : UIntMicroSaveData;
