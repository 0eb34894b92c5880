namespace Marrowvale.Game.Kits.Tailoring;

/// <summary>The button that opens the tailor's station.</summary>
public class ClothesCompositorButton : DragonHouseComposeButton;
