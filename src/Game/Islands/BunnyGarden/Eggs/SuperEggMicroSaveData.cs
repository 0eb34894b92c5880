namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg's colour, as 0xAARRGGBB.</summary>
public class SuperEggMicroSaveData : UIntMicroSaveData;
