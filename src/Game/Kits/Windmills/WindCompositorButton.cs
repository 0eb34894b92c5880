namespace Marrowvale.Game.Kits;

/// <summary>The button that opens the wind station.</summary>
public class WindCompositorButton : DragonHouseComposeButton;
