namespace Marrowvale.Game.Creatures;

/// <summary>Lets the harpy perch on seats and beds.</summary>
public class HarpySnapper : CharacterSnapper;
