/*
 * Lists the strings that SnakeDragonDynamicBehaviour.AnimationKeyFrame passes to the current
 * state, which compares them and ignores those it does not handle; a misspelt key therefore does
 * nothing and raises no error.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The key frames by which the snake dragon's clips set things off.</summary>
public static class SnakeDragonKeys
{
    public const string Quake = "Quake";
    /// <summary>
    /// Matches a state name too, but here it opens the jaw and starts the flames.
    /// </summary>
    public const string Fire = "Fire";
    public const string NoFire = "NoFire";
    public const string FireDestroy = "FireDestroy";
    public const string PrisonQuake = "PrisonQuake";
    public const string WaterGetStart = "WaterGetStart";
    public const string WaterGetEnd = "WaterGetEnd";
    public const string WaterPreStart = "WaterPreStart";
    public const string WaterStart = "WaterStart";
    public const string WaterEnd = "WaterEnd";
    public const string Sleep1 = "Sleep1";
    public const string Sleep2 = "Sleep2";
    public const string Screem = "Screem";
}
