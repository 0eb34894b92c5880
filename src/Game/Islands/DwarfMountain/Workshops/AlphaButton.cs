namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A marker for buttons, without behaviour.</summary>
public class AlphaButton : Component;
