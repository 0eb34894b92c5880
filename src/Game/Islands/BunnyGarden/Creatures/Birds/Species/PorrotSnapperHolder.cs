namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The parrot's perch.</summary>
public class PorrotSnapperHolder : OwlSnapperHolder;
