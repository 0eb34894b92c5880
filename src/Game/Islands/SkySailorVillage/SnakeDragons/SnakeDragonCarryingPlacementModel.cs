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

/// <summary>The snake dragon fetches a thing with a clip, carries it to a character and puts it on them.</summary>
public class SnakeDragonTakeAndGivePlacementModelBase : SnakeDragonCarryingPlacementModel
{
    private const int Taking = 0;
    private const int Carrying = 1;
    private const int StepsBetweenAims = 5;

    protected string m_TakeAnimationName = "";

    protected SnakeDragonTakeAndGivePlacementModelParams Errand =>
        (SnakeDragonTakeAndGivePlacementModelParams)m_Parameters!;

    private CharacterTrigger Trigger => (CharacterTrigger)Errand.GiveComponent;

    public override void Construct()
    {
        StartAnimation(m_TakeAnimationName, QuickFade);
        Neck.OpenJaw();
    }

    public override void Update()
    {
        if (m_AnimationState == Carrying)
        {
            Carry();
        }
        else if (m_AnimationState == Taking && IsObjectStillAvailable() & IsTargetStillAvailable())
        {
            base.Update();
        }
    }

    public override void AnimationFinished()
    {
        Neck.SetAnimationAsTarget(false);
        Neck.CloseJaw();
        SnapObject();
        m_AnimationState = Carrying;
        CalcEndPosition();
    }

    public virtual Vec3 GetGivePosition() => Trigger.Node.Position;

    public virtual void SnapObject()
    {
        MeasureGrip(Errand.Object!);
        TakeInMouth(Errand.Object!);
    }

    public virtual void PlayExpresionForObject(DynamicObject thing) => React(thing, ExpressionType.Mad);

    /// <summary>A no also ends the action.</summary>
    public virtual bool IsObjectStillAvailable() =>
        FinalUnless(
            Errand.Object != null && Logic.m_SnakeLairReg.GetObjects().Values.Contains(Errand.Object.Node),
            drop: false
        );

    /// <inheritdoc cref="IsObjectStillAvailable"/>
    public virtual bool IsTargetStillAvailable() =>
        FinalUnless(Trigger != null && IsOnIsland(Trigger.GetParentCharacter()), drop: true);

    public virtual void MountObject()
    {
        // A finger may have taken the gift on the way.
        if (
            Errand.ObjectComponent is Mount gift
            && Dragon.IsInMouth(gift)
            && Trigger.CanMount(gift)
            && gift.CanBeMounted(Trigger)
        )
        {
            Trigger.Mount(gift);
            return;
        }

        ExtraFinal(true);
    }

    public void CalcEndPosition() => m_EndPosition = GetGivePosition() - MouthOffset + m_ObjectOffset;

    public void ExtraFinal(bool drop)
    {
        Neck.CloseJaw();
        if (drop && Dragon.IsInMouth(Errand.Object))
        {
            Dragon.LetFall(Errand.Object!.Node);
        }

        End();
    }

    private void Carry()
    {
        if (IsDue(StepsBetweenAims) && Trigger != null)
        {
            CalcEndPosition();
        }

        var arrived = MoveHead(HeadSpeed);
        if ((arrived || IsDue(StepsBetweenLooks)) && IsTargetStillAvailable() && arrived)
        {
            MountObject();
            End();
        }
    }

    private bool FinalUnless(bool available, bool drop)
    {
        if (!available)
        {
            ExtraFinal(drop);
        }

        return available;
    }
}

/// <summary>The snake dragon picks a fruit and eats it.</summary>
public class SnakeDragonEatFruitPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public const string Clip = "FruitTake";
    private const float ChewSeconds = 2;

    public SnakeDragonEatFruitPlacementModel() => m_TakeAnimationName = Clip;

    public override bool IsObjectStillAvailable() => true;

    public override bool IsTargetStillAvailable() => true;

    public override void AnimationFinished()
    {
        Neck.CloseJaw();
        Dragon.GetAnimation().Play(SnakeDragonIdlePlacementModel.Clip, QuickFade);
        SnapObject();
        m_AnimationState = Finished;
        SetLongTime(ChewSeconds);
    }

    public override void SnapObject()
    {
        var fruit = Dragon.GetFruitCreator().CreateObject();
        fruit.LocalScale = Vec3.One;
        Dragon.GetEater().EatFood(fruit, 0);
    }
}

/// <summary>What the snake dragon brings, and to whom.</summary>
public class SnakeDragonTakeAndGivePlacementModelParams : PlacementModelBaseParams
{
    /// <summary>Null while the gift is yet to be picked.</summary>
    public ObjectBase? Object;

    /// <summary>The trigger that gets it.</summary>
    public InteractableObject GiveComponent = null!;

    /// <summary>The gift's mount.</summary>
    public InteractableObject? ObjectComponent;
}

/// <summary>The snake dragon picks a fruit and puts it in somebody's hand.</summary>
public class SnakeDragonGiveFruitPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public SnakeDragonGiveFruitPlacementModel() => m_TakeAnimationName = SnakeDragonEatFruitPlacementModel.Clip;

    public override bool IsObjectStillAvailable() => true;

    public override void SnapObject()
    {
        var fruit = Dragon.GetFruitCreator().CreateObject();
        Errand.Object = fruit.Get<DynamicObject>();
        Errand.ObjectComponent = fruit.Get<ArmsUpMount>();
        base.SnapObject();
    }
}

/// <summary>The snake dragon dresses somebody in a thing from its lair.</summary>
public class SnakeDragonMountPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public const string Clip = "LairTake";

    public SnakeDragonMountPlacementModel() => m_TakeAnimationName = Clip;
}
