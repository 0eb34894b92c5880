namespace Marrowvale.Game.Islands.Castle;

/// <summary>A snapper that holders can tell from all others as a piece of vegetable.</summary>
public class VegetableSnapper : Snapper;
