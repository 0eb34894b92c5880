/*
 * Striking the gong sends the ball home, then calls everyone, and then calls each stand, in that
 * order. Pressing makes the calls, while releasing only strikes the animation again after the base
 * handling.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The playground's gong: it brings the ball back, a dragon to each stand, and all other fliers to watch.</summary>
public class RovidavGongCall : DirectCall
{
    public ColorDragonStandCall[] m_StandCalls = [];
    public PhysicsBody[] m_WatchersZones = [];
    public ClipPlayer m_Animation = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        Call();
        CallSteps.Strike(m_Animation);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallSteps.Strike(m_Animation);
    }

    public override void Call()
    {
        RovidavBallBehaviourModel.InScene()?.ReturnBall();
        this.CallEveryone();
        // An even or odd draw decides from which end the stands are called, so the same stand is
        // not always first.
        foreach (var stand in Rng.Range(0, 10_000) % 2 == 0 ? m_StandCalls : Enumerable.Reverse(m_StandCalls))
        {
            stand.Call();
        }
    }

    public override void FlyerStart(CallBaseParameters parameters)
    {
        // Each flier gets its own random point in the watchers' zones, with the gong as the
        // centre.
        parameters.Position = CallSteps.RandomPointIn(m_WatchersZones);
        parameters.Center = Node.Position;
    }

    public override string GetPlacementModelName() => ColorDragonBehaviourModel.AutoFly;
}
