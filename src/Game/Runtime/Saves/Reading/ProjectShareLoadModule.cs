namespace Marrowvale.Game.Runtime;

/// <summary>Brings along what the child took on the ship.</summary>
public class ProjectShareLoadModule() : ShareLoadModuleBase(SaveKeys.ProjectShare)
{
    protected override Node? FindShore(Vec3 lastSeen) =>
        ProjectShareSaveManager.Instance.OrNull()?.m_DestinationTransform;

    // It was last seen on another island.
    protected override void Land(Node castaway)
    {
        castaway.LocalPosition = Vec3.Up;
        base.Land(castaway);
    }
}
