namespace Marrowvale.Game.Islands.WitchHouse.DressingRoom;

/// <summary>Marks a hook of the spinning clothes rack.</summary>
public class ClothesHangHookAngle : Component;
