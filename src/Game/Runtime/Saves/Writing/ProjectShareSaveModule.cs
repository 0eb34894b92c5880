/*
 * Supplies the ship's objects from ProjectShareSaveManager; a missing manager yields null lists,
 * which leave the stored document untouched.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Saves what travels between the islands.</summary>
public class ProjectShareSaveModule() : ShareSaveModuleBase(SaveKeys.ProjectShare)
{
    /// <summary>
    /// Things filtered out here are not claimed either, so the island does not skip them.
    /// </summary>
    protected override DynamicObject[]? GetDynamicObjects() =>
        Present(ProjectShareSaveManager.Instance)?.GetDynamicObjects().Where(thing => thing.IsSaved).ToArray();

    protected override StaticObject[]? GetStaticObjects() =>
        Present(ProjectShareSaveManager.Instance)?.GetStaticObjects();
}
