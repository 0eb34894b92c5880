/*
 * Names the garden's sounds for SoundManager, each value being the whole word "Gardens_" plus the
 * member's name, with no floor classes.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Names of the bunny garden's sounds.</summary>
public static class GardensSounds
{
    /// <summary>
    /// The Blob numbers start at 0, so in an ordered array index and number agree: a PlayOneOf draw
    /// of 10 gives 10 % 4 = 2, Blob2.
    /// </summary>
    public const string Blob0 = "Gardens_Blob0";
    public const string Blob1 = "Gardens_Blob1";
    public const string Blob2 = "Gardens_Blob2";
    public const string Blob3 = "Gardens_Blob3";
    public const string WaterSprinkler = "Gardens_WaterSprinkler";
    public const string CameraFlash = "Gardens_CameraFlash";
    public const string BeeFly = "Gardens_BeeFly";
    public const string BeeSlurp = "Gardens_BeeSlurp";
    public const string MoleDig = "Gardens_MoleDig";
    public const string ShovelDig = "Gardens_ShovelDig";
    public const string ScissorsCut = "Gardens_ScissorsCut";
    public const string SprayEnd = "Gardens_SprayEnd";
    public const string Run = "Gardens_Run";
    public const string LoudPop = "Gardens_LoudPop";
    public const string HoneyRun = "Gardens_HoneyRun";
    public const string BalloonPop = "Gardens_BalloonPop";
}
