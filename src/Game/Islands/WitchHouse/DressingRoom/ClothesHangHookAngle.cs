namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Marks a hook of the spinning clothes rack.</summary>
public class ClothesHangHookAngle : Component;
