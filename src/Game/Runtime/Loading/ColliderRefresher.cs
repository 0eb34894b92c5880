namespace Marrowvale.Game.Runtime;

/// <summary>Brings the ground's colliders up to date with their nodes once every physics step.</summary>
public class ColliderRefresher : Component
{
    public override void OnPhysicsStep() => ColliderQuery.FollowNodes();
}
