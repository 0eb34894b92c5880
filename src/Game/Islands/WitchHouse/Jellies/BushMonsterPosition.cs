namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The jelly monster's place in the depth order.</summary>
public class BushMonsterPosition : DynamicPosition;
