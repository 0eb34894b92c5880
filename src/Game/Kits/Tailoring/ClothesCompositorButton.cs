namespace Marrowvale.Game.Kits;

/// <summary>The button that opens the tailor's station.</summary>
public class ClothesCompositorButton : DragonHouseComposeButton;
