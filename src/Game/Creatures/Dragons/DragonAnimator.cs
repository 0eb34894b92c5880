/*
 * Supplies the table by which the inherited SetMainAnimation turns one name into a body clip and a
 * wing clip; a name missing here changes neither.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Moves the Dragon's body and, in step with it, its wings.</summary>
public class DragonAnimator : WingedAnimator
{
    public const string Sleep = "Sleep";

    /// <summary>Lying awake.</summary>
    public const string Spot = "Spot";

    /// <summary>
    /// Lay, Sleep and Spot share one body clip, so only the wings differ.
    /// </summary>
    private static readonly Dictionary<string, WingedPose> DragonPoses = new()
    {
        ["Fly"] = new("Fly", "WingsFly", TakeOffSeconds),
        ["Idle"] = new("Idle", "WingsIdle"),
        ["IdleStatic"] = new("IdleStatic", "WingsIdle"),
        ["Dancing"] = new("Dancing", "WingsIdle"),
        ["Lay"] = new("Lay", "WingsLay"),
        [Sleep] = new("Lay", "WingsSleep"),
        [Spot] = new("Lay", "WingsSpot"),
    };

    protected override IReadOnlyDictionary<string, WingedPose> Poses => DragonPoses;
}
