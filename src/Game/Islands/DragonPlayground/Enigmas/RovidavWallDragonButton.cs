namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The key that calls the dragon out of its wall; each time it goes back in, it fetches a gift.</summary>
public class RovidavWallDragonButton : PeepingButton
{
    public RovidavWallDragonController m_Controller = null!;
    public WallDragonMouthObject m_MouthObject = null!;

    private bool _isWithdrawing;

    protected override float WideEnough => 0.95f;

    public override void OnActivate()
    {
        base.OnActivate();

        // A door that was shutting when the floor was left never reports its end.
        if (_isWithdrawing)
        {
            StartRoutine(Delayed(() => RefreshColliders(m_On), 0));
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (!m_On)
        {
            m_MouthObject.AddObjectIfNeeded();
        }
    }

    public override void StartClose()
    {
        base.StartClose();
        _isWithdrawing = true;
    }

    public override void RefreshColliders(bool direction)
    {
        base.RefreshColliders(direction);
        _isWithdrawing = false;
        m_MouthObject.GetParentObject()?.RunChilds<PhysicsBody>(body => body.Refresh());
        if (!direction)
        {
            m_MouthObject.AddObjectIfNeeded();
        }
    }

    protected override void Peep(bool outside) =>
        m_Controller.SetTransform(outside ? m_Controller.m_AnimationTransform : m_Controller.m_StartTransform);
}

/// <summary>A key behind whose door somebody lives, who comes out when it is nearly open and goes in before it shuts.</summary>
public abstract class PeepingButton : EnigmaButton
{
    private float m_PrevF;

    /// <summary>How far the door must be open for somebody to come out.</summary>
    protected abstract float WideEnough { get; }

    public override void Init()
    {
        base.Init();
        m_Animation.SetAnimationProcessMethod(ProcessAnimation);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        if (silent)
        {
            Peep(on);
        }
    }

    public override void StartClose() => Peep(false);

    public void ProcessAnimation(float f)
    {
        if (m_On && f > WideEnough && m_PrevF <= WideEnough)
        {
            Peep(true);
        }

        m_PrevF = f;
    }

    protected abstract void Peep(bool outside);
}

/// <summary>The wall dragon's head, which turns with the end of its neck.</summary>
public class RovidavWallDragonController : StalkController
{
    /// <summary>Where the head looks about while it is out; a clip moves this.</summary>
    public Node m_AnimationTransform = null!;

    /// <summary>The head's angles in the wall.</summary>
    public Vec3 m_AutoRotationValue;

    /// <summary>The end of the neck.</summary>
    public Node m_To = null!;
    public float m_AngleSpeed;
    public LineOnTransforms m_Line = null!;

    public static float Angle(Vec2 vector) => Vectors.Angle(vector);

    public override void SetAuto() => SetTransform(m_AnimationTransform);

    public override void OnLateFrame()
    {
        m_RotationTransform.Position = m_To.Position;
        TurnTowards(m_ActiveTransform == m_StartTransform ? m_AutoRotationValue : new(0, 0, AlongNeck()));
    }

    private float AlongNeck() =>
        Maths.MoveTowardsAngle(
            m_RotationTransform.LocalAngles.Z,
            -Angle((m_To.Position - m_Line.GetPreEndPosition()).XY),
            m_AngleSpeed * Clock.Delta
        );
}

/// <summary>The wall dragon's hoard, which it gives away once, gift by gift.</summary>
public class WallDragonMouthObject : ObjectInstanceCreator
{
    public WallDragonSnapperHolder m_Holder = null!;

    /// <returns>Null when all are given.</returns>
    public override Node CreateObject() => m_Index < m_PossibleObjectsToCreate.Count ? CreateObject(m_Index++) : null!;

    /// <summary>A pile would wrap round, and start the list again at the next visit.</summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is ObjectInstanceCreatorMicroSaveData saved)
        {
            m_Index = Math.Max(saved.Index, 0);
        }
    }

    public void AddObjectIfNeeded()
    {
        if (m_Holder.GetSnappedCount() > 0 || CreateObject() is not { } gift)
        {
            return;
        }

        StaticRun<Snapper>(gift, m_Holder.FastSnap);
        gift.Get<Diamond>()?.CreateRandomDiamond();
    }
}

/// <summary>The wall dragon's mouth, which holds a gift and is surprised to lose it.</summary>
public class WallDragonSnapperHolder : SnapperHolder
{
    private const float SurpriseDelay = 0.5f;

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

/// <summary>The wall dragon's face, which is a colour dragon's.</summary>
public class WallDragonEmotions : ColorDragonEmotions;
