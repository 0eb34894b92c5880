/*
 * Steers a character towards a flying ball, mounts the ball on its arms once it is within reach,
 * and glides back to the starting place. Construct records that place, and Update then aims and
 * moves until it either catches the ball or finds it no longer flying. Both outcomes go through
 * ReturnToPlace, whose tween ends by creating the Stand model. InstantFinalization and Destruct
 * cut the leap short, and both put the character back at the recorded position.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Creatures;

/// <summary>The ball to catch.</summary>
public class LeviathanInertionCatchPlacementModelParams(DynamicObject ball) : PlacementModelBaseParams
{
    public DynamicObject m_Object = ball;
}

/// <summary>A character leaps at a flying ball, and goes back to its place with it or without.</summary>
public class UniversalCatchPlacementModel : PlacementModelBase
{
    private const float Reach = 0.85f;
    private const float Speed = 90;
    private const float AboveBall = 0.4f;
    private const float ReturnSeconds = 0.4f;
    private const float ExpressionDelay = 0.5f;

    private Vec3 m_GamePosition;
    private bool m_Returning;
    private CharacterTriggerBody? _arms;

    private DynamicObject? Ball => ((LeviathanInertionCatchPlacementModelParams)m_Parameters!).m_Object.OrNull();
    private DynamicPosition Depth => m_Parent.Get<DynamicPosition>()!;
    private CharacterTriggerBody Arms => _arms ??= OwnPart<CharacterTriggerBody>(m_Parent);

    /// <summary>
    /// Worked out afresh at each use, so Update gives up as soon as the ball is gone or its current
    /// model is no longer the flying one.
    /// </summary>
    private DynamicObject? FlyingBall =>
        Ball?.Get<BehaviourModelBase>()?.GetCurModel() is RovidavBallFlyPlacementModel ? Ball : null;

    public override void Construct()
    {
        m_GamePosition = Depth.GetGamePosition();
        SetProcessing(true);
        LeviathanInertionAutoFlyPlacementModel.FlyScaleAndRotation(GetTransform());
    }

    public override void Update()
    {
        if (m_Returning)
        {
            return;
        }
        if (FlyingBall is not { } ball)
        {
            Express(ExpressionType.Mad);
            ReturnToPlace();
            return;
        }

        // The arms' own Z is swapped for the character's, so the step closes the depth between
        // character and ball, while the reach test looks at X and Y alone.
        var way = AimAt(ball) - Arms.Node.Position.WithZ(GetTransform().Position.Z);
        if (way.XY.Length < Reach)
        {
            Catch(ball);
            return;
        }
        // Starting from zero caps the step without overshooting: at 0.02 seconds the cap is 1.8,
        // so a way of 1.2 is covered whole.
        Depth.SetGamePosition(Depth.GetGamePosition() + Vec3.MoveTowards(Vec3.Zero, way, Speed * Clock.Delta));
    }

    public override void RefreshActionAnimation() => this.PlayDragAnimation();

    public override void InstantFinalization()
    {
        // A ball caught earlier is already mounted, so only empty arms take one here.
        if (Arms.GetMounted() == null)
        {
            FlyingBall?.Run<BodyMount>(Arms.FastMount);
        }
        Depth.SetGamePosition(m_GamePosition);
        m_Parent.CreatePlacementModel(CharacterBehaviourModel.Stand)?.InstantFinalization();
    }

    public override void Destruct()
    {
        base.Destruct();
        // Left running, the way back would end by taking the catcher out of whatever state came next.
        m_Parent.OrNull()?.Get<TweenAdaptive>()?.Stop();
        m_Parent.Get<DynamicPosition>().OrNull()?.SetGamePosition(m_GamePosition);
        SetProcessing(false);
    }

    /// <summary>The last part of a kind on a catcher, leaving out those of its rider.</summary>
    internal static T OwnPart<T>(BehaviourModelBase catcher)
        where T : class
    {
        // Each part found overwrites the one before; with no part at all the result is null,
        // despite the type.
        T last = null!;
        catcher.RunChildsObjectScope<T>(part => last = part);
        return last;
    }

    internal static Vec3 AimAt(DynamicObject ball)
    {
        var bottom = ball.Get<ObjectBottom>()!;
        var offset = bottom.GetOffset(ObjectBottomType.Ground) + Vec3.Up * (bottom.GetDrawnHeight() + AboveBall);
        return ball.Node.Position + offset.WithZ(0);
    }

    private void Catch(DynamicObject ball)
    {
        Express(ExpressionType.Laugh);
        ball.Run<BodyMount>(Arms.Mount);
        ball.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        RefreshActionAnimation();
        GetTransform().PlaySound(RovidavSounds.BallBounce);
        ReturnToPlace();
    }

    private void Express(ExpressionType type) =>
        Run<CharacterEmotions>(emotions => emotions.PlayExpressionDelayed(type, ExpressionDelay));

    private void ReturnToPlace()
    {
        // Set before the tween starts, so that Update neither steers against it nor catches a
        // second time.
        m_Returning = true;
        TweenAdaptive
            .Begin(GetTransform())
            .Stop()
            .Position(m_GamePosition, ReturnSeconds, Depth)
            .FinishMethod(() => m_Parent.CreatePlacementModel(CharacterBehaviourModel.Stand))
            .Go();
    }
}
