/*
 * Adapts the shared take-and-place errand to things that may be worn: the target is unmounted
 * before the base snaps it, and worn or loose will both do.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon pinches a hat or the like for its lair.</summary>
public class SnakeDragonUnmountPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "Lair";

    public SnakeDragonUnmountPlacementModel() => m_IniAnimationName = Clip;

    public override void SnapObject()
    {
        foreach (var mount in Target.GetAll<Mount>().Where(mount => mount.IsMounted()))
        {
            mount.GetTrigger()?.UnMountForcedAll();
        }

        base.SnapObject();
    }

    public override void PlayExpresionForObject(DynamicObject thing) { }

    /// <summary>
    /// Being worn within a registered island object is allowed because SnapObject frees the thing;
    /// otherwise its parent must carry a PositionHub.
    /// </summary>
    public override bool IsObjectStillAvailable() => GiveUpUnless(IsWornOnIsland() || IsLyingAbout(Target));

    private bool IsWornOnIsland() =>
        Target != null
        && Target.GetAll<Mount>().Any(mount => mount.IsMounted())
        && Logic.m_SnakeIslandReg.GetObjects().Values.Any(Target.Node.IsWithin);
}
