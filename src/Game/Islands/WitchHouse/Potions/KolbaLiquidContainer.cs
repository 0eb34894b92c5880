namespace Marrowvale.Game.Islands.WitchHouse.Potions;

/// <summary>The flask (kolba) that a potion is drunk from.</summary>
public class KolbaLiquidContainer : LiquidContainerVisual;
