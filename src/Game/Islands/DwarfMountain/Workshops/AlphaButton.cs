namespace Marrowvale.Game.Islands.Mountain.Workshops;

/// <summary>A marker for buttons, without behaviour.</summary>
public class AlphaButton : Component;
