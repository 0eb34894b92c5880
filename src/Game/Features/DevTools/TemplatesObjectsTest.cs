/*
 * Runs the inherited Check over the templates in the order of GetListing, so of two with the same
 * id the later path is reported; a path that loads nothing is only noted.
 */
namespace Marrowvale.Game.Features;

/// <summary>Checks that every template is a sound movable object.</summary>
public class TemplatesObjectsTest : ObjectTest
{
    public override void Do()
    {
        StartAfresh();
        foreach (var path in GetListing(TemplatesFolder))
        {
            if (Catalog.Load<Template>(path) is not { } template)
            {
                EngineLog.Info(path + " skipped");
            }
            else if (template.Get<DynamicObject>() is { } movable)
            {
                Check(movable);
            }
            else
            {
                EngineLog.Warning($"Template name = {path} has no dynamic object");
            }
        }
    }
}
