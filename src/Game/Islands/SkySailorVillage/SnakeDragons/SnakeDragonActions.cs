/*
 * Holds the keys under which SnakeDragonDynamicBehaviour registers its placement models and
 * CreatePlacementModel later starts them, so a new name also needs an Add there.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The names of the snake dragon's states.</summary>
public static class SnakeDragonActions
{
    /// <summary>
    /// Reuses the common ground-idle name, which PreSave enters so that held things drop before
    /// saving.
    /// </summary>
    public const string Idle = PlacementStates.IdleGround;
    /// <summary>
    /// Idles 1 to 2 seconds instead of 3 to 6; entered after loading and after a drag.
    /// </summary>
    public const string FastIdle = "IdleGroundFast";
    public const string Prison = "Prison";
    public const string Fire = "Fire";
    public const string SmallTree = "SmallTree";
    public const string Unmount = "Unmount";
    public const string Mount = "Mount";
    public const string FruitGive = "FruitGive";
    public const string EatFood = "EatFood";
    public const string EarthQuake = "EarthQuake";
    public const string PrisonQuake = "PrisonQuake";
    public const string Screem1 = "Screem1";
    public const string Screem2 = "Screem2";
    public const string EatFruit = "EatFruit";
    public const string SmallTreeHang = "SmallTreeHang";
    public const string Sleep = "Sleep";
    public const string Boat = "Boat";
    public const string PrisonWater = "PrisonWater";
}
