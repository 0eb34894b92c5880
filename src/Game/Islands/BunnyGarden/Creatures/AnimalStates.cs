namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The names of the states that the garden's animals share; saves hold them as they stand.</summary>
public static class AnimalStates
{
    public const string IdleGroundAlt = "IdleGroundAlt";
    public const string Home = "Home";
    public const string HomeIdle = "HomeIdle";
    public const string HomeOut = "HomeOut";
    public const string RandomPoint = "RandomPoint";
    public const string RandomPointIdle = "RandomPointIdle";
    public const string TakeFruit = "TakeFruit";
}
