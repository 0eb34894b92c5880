/*
 * Re-aims a chick at its hen, but only when it has no path or she has moved.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick runs to its resting hen and stays beside her.</summary>
public class VikingsChickenChildMasterIdlePlacementModel : ChickFollowingPlacementModel
{
    protected override void Follow(int step)
    {
        // The interrupt check stands first, so it runs on each call, even between target steps.
        if (
            VikingsChickenChildBehviourModel.InterruptIdleMasterGotOutFromPerimeter(Chick, m_Hash)
            || step % StepsPerTarget != 0
        )
        {
            return;
        }

        var hen = Chick.GetMasterIdlePosition();
        if (m_Path is null || hen != m_MasterPosition)
        {
            RunNear(hen);
        }
    }
}
