/*
 * Restricts the parent object's bodies through LeaveOnlyTouch while a gift is held, then enables
 * them again and plays a delayed expression on release.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The wall dragon's mouth, which holds a gift and is surprised to lose it.</summary>
public class WallDragonSnapperHolder : SnapperHolder
{
    private const float SurpriseDelay = 0.5f;

    /// <summary>
    /// Searched anew at each use, so the holder needs a parent object whenever a gift is snapped or
    /// released.
    /// </summary>
    private List<PhysicsBody> OwnBodies =>
        SceneObjectHelper.FindComponentsWithTreeException<PhysicsBody, ObjectBase>(GetParentObject()!.Node);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.LeaveOnlyTouch(OwnBodies);
    }

    public override void Release(Snapper snapper)
    {
        OwnBodies.ForEach(body => body.EnableBy(true, this.HashKey()));
        base.Release(snapper);
        GetParentObject()!
            .Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Wow, SurpriseDelay));
    }
}
