namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The ball's landing, and the ways in which it is sent home or away.</summary>
public class RovidavBallDownPlacementModel : StandardGravityPlacementModel
{
    public static bool IsBallOutsidePlayground(Vec3 position) =>
        !PhysicsBroadphase
            .Instance.Ray(position.XY, PhysicsBodyType.Others)
            .Exists(body => body.Node.Has<RovidavBallNoReturnMarker>());

    /// <returns>The flight home, or null where the ball has no home.</returns>
    public static PlacementModelBase? ReturnBall(bool clearInertion, BehaviourModelBase model) =>
        SendTo<RovidavBallStartMarker>(model, LeviathanInertionBehaviourModel.AutoFly, clearInertion);

    public static PlacementModelBase? ExitBall(BehaviourModelBase model) =>
        SendTo<RovidavBallExitMarker>(model, RovidavBallBehaviourModel.Exit, clearInertion: true);

    public static PlacementModelBase? PlayGroundTest(Vec3 position, BehaviourModelBase model, bool clearInertion) =>
        IsBallOutsidePlayground(position) ? ReturnBall(clearInertion, model) : null;

    public override void Construct()
    {
        if (PlayGroundTest(GetTransform().Position, m_Parent, clearInertion: true) is null)
        {
            base.Construct();
        }
    }

    private static PlacementModelBase? SendTo<TMarker>(BehaviourModelBase model, string state, bool clearInertion)
        where TMarker : RovidavBallMarker
    {
        if (Stage.FindAll<TMarker>(includeInactive: true).FirstOrDefault() is not { } marker)
        {
            return null;
        }

        model.Get<BodyMount>()?.GetTrigger()?.UnMountForcedAll();
        marker.Get<ColorDragonCallBase>()!.Send(model, state);

        // Its holder may have been in the tray, where nothing can be touched.
        model.Node.EnableBodies(true, CharacterSelection.BodyKey);

        // Only now, since a throw hands its speed back as it ends.
        if (clearInertion)
        {
            (model as LeviathanInertionBehaviourModel)?.SetInertionVector(Vec2.Zero);
        }

        return model.GetCurModel();
    }
}
