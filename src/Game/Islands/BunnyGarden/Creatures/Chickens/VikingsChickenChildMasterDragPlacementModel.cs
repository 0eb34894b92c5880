/*
 * Keeps a chick running near its dragged hen: Follow switches to IdleGround once she is outside
 * the drag perimeter, and otherwise replans through RunNear on some steps only.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick runs after its hen while she is carried about.</summary>
public class VikingsChickenChildMasterDragPlacementModel : ChickFollowingPlacementModel
{
    private const int TargetOffset = 2;
    private const float NoticeableMove = 0.6f;

    protected override void Follow(int step)
    {
        if (
            VikingsChickenChildBehviourModel.InterruptDragMasterGotOutFromPerimeter(Chick, m_Hash)
            || (step + TargetOffset) % StepsPerTarget != 0
        )
        {
            return;
        }

        var hen = Chick.GetMasterDragPosition();
        // A hen 0.5 from m_MasterPosition leaves the path alone; at 0.7 the chick replans.
        if (m_Path is null || Vec2.Distance(hen, m_MasterPosition) > NoticeableMove)
        {
            RunNear(hen);
        }
    }
}
