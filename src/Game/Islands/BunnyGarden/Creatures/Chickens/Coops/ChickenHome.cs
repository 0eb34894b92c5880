namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A coop on the ground, which the chicks of one kind walk into.</summary>
public class ChickenHome : ComplexBirdHome;
