namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The wall dragon's face, which is a colour dragon's.</summary>
public class WallDragonEmotions : ColorDragonEmotions;
