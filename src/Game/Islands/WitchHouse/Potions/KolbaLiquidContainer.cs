namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The flask (kolba) that a potion is drunk from.</summary>
public class KolbaLiquidContainer : LiquidContainerVisual;
