namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The steps that all of the snake dragon's errands share: go somewhere, take hold, and be done.</summary>
public abstract class SnakeDragonCarryingPlacementModel : SnakeDragonAnimationPlacementModelBase
{
    protected const int Finished = int.MaxValue;
    protected const int StepsBetweenLooks = 15;
    protected const float HeadSpeed = 3.5f;
    private const float CloseEnough = 0.01f;
    private const float SecondsToReact = 0.5f;

    /// <summary>Where the dragging point must go.</summary>
    protected Vec3 m_EndPosition;

    /// <summary>Where the thing is gripped, seen from its pivot.</summary>
    protected Vec3 m_ObjectOffset;
    protected int m_AnimationState;
    protected float m_StateTime;

    /// <summary>From the head's own point to its mouth.</summary>
    protected Vec3 MouthOffset =>
        (Dragon.GetParentizeSnapPositionTransform().Position - Dragon.GetProcessingTransform().Position).WithZ(0);

    protected static bool IsDue(int everySteps) => AdvancedTime.Instance.GetFixedFrame() % everySteps == 0;

    protected static bool IsLyingAbout(ObjectBase thing) =>
        thing != null && thing.Node.Parent?.Has<PositionHub>() == true;

    protected static void React(DynamicObject thing, ExpressionType type) =>
        thing.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(type, SecondsToReact));

    protected bool IsOnIsland(Component? character) =>
        character != null && Logic.m_SnakeIslandReg.GetCharacters().Exists(it => it.Node == character.Node);

    protected void MeasureGrip(ObjectBase thing) =>
        thing.Run<ObjectBottom>(bottom =>
            m_ObjectOffset = bottom.GetOffset(ObjectBottomType.Ground) + Vec3.Up * bottom.GetDrawnHeight()
        );

    /// <returns>Whether the dragging point was there already.</returns>
    protected bool MoveHead(float speed)
    {
        var point = Dragon.GetDraggingTransform();
        var from = point.Position;
        point.Position = Vec2.MoveTowards(from.XY, m_EndPosition.XY, speed * Clock.Delta).WithZ(from.Z);
        return Vec2.Distance(from.XY, m_EndPosition.XY) < CloseEnough;
    }

    protected void TakeInMouth(ObjectBase thing)
    {
        var grip = new StandardSnapPlacementModelParams(
            Dragon.GetParentizeTransform(),
            -m_ObjectOffset,
            instantZet: true,
            Vec3.Zero,
            Vec3.One,
            null
        );
        thing.Run<BehaviourModelBase>(behaviour =>
            behaviour.CreatePlacementModel(PlacementStates.Snap, parameters: grip)
        );
    }

    /// <summary>Asks for the next action, once, however many checks fail in one frame.</summary>
    protected void End(int state = Finished)
    {
        m_AnimationState = state;
        if (!m_Destructed)
        {
            Logic.StartNewAction(false);
        }
    }
}
