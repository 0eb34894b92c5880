/*
 * Collects the capsules of the open scene and the templates, and warns of each with either end
 * null.
 */
namespace Marrowvale.Game.Features;

/// <summary>Finds capsules that lack an end.</summary>
public class PhysicsTest : ObjectTestBase
{
    public override void Do() =>
        GetAllComponents<PhysicsCapsule>()
            .ForEach(body =>
                WarnIf(body.m_AObject == null || body.m_BObject == null, "Physics capsule a or b == null" + body.Name)
            );
}
