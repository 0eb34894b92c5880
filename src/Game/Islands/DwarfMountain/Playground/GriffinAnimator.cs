namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Moves the griffin's body and, in step with it, its wings.</summary>
public class GriffinAnimator : WingedAnimator
{
    private static readonly Dictionary<string, WingedPose> GriffinPoses = new()
    {
        ["Fly"] = new("Fly", "GriffinFly", TakeOffSeconds),
        ["Idle"] = new("Idle", "GriffinIdle"),
        ["IdleStatic"] = new("IdleStatic", "GriffinIdle"),
        ["Dancing"] = new("Dancing", "GriffinIdle"),
        ["Lay"] = new("Lay2", "GriffinLay"),
        ["Lay2"] = new("Lay2", "GriffinLay"),
        ["CompactIdle"] = new("Idle", "GriffinCompactIdle"),
    };

    protected override IReadOnlyDictionary<string, WingedPose> Poses => GriffinPoses;
}
