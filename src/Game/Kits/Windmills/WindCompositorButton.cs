namespace Marrowvale.Game.Kits.Windmills;

/// <summary>The button that opens the wind station.</summary>
public class WindCompositorButton : DragonHouseComposeButton;
