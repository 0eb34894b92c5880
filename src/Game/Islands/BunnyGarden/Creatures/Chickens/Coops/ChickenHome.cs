namespace Marrowvale.Game.Islands.GardenCreatures.Chickens.Coops;

/// <summary>A coop on the ground, which the chicks of one kind walk into.</summary>
public class ChickenHome : ComplexBirdHome;
