namespace Marrowvale.Game.Features;

/// <summary>Finds movable objects whose ids have foreign letters or no suffix, and can rename them.</summary>
public class DynamicObjectNameTest : ObjectTestBase
{
    public override void Do(bool fix)
    {
        var things = Stage.FindAll<DynamicObject>();
        foreach (var thing in things)
        {
            var id = FixName(thing.GetId());
            id = id.Contains('%') ? id : RegistratorNamesAndIds.GenerateId(id);
            if (id == thing.GetId())
            {
                continue;
            }

            EngineLog.Info($"Name fix {thing.GetId()} to {id}");
            if (fix)
            {
                thing.SetId(id);
            }
        }

        Sum($"Dynamic objects name test. {things.Length} transforms in scene tested");
    }
}
