/*
 * Drives the head through one sequence in Update: approach a target, hold it briefly, swing it
 * with a clip, then let it fall and end. While approaching, the goal is measured again at
 * intervals and IsObjectStillAvailable is asked, which itself ends the action when the answer is
 * no. The variants override the hooks around that sequence: where the head goes, what happens on
 * arrival, which clip swings the thing and how its arrival is greeted. The boat and food variants
 * finish without a swing. Progress between updates lives in m_AnimationState and m_StateTime.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon goes to a thing, takes it in its mouth, swings it somewhere and lets it fall.</summary>
public class SnakeDragonTakeAndPlacementModelBase : SnakeDragonCarryingPlacementModel
{
    protected const int Approaching = 0;
    private const int Holding = 1;
    protected const int Swinging = 2;
    private const int GivenUp = 3;
    private const float HoldSeconds = 0.4f;
    private const float SwingFade = 1.5f;
    private const float SwingSpread = 0.15f;

    protected string m_IniAnimationName = "";
    protected float m_IniAnimationTime = 1.75f;

    protected ObjectBase Target => ((SnakeDragonTakeAndPlacePlacementModelParams)m_Parameters!).Object;

    public override void Construct()
    {
        SetOff();
        Neck.OpenJaw();
    }

    public override void Update()
    {
        // The guards do work as well as test: Approach moves the head and the others count
        // m_StateTime down. The state is matched first, so only the current step's guard runs.
        switch (m_AnimationState)
        {
            case Approaching when Approach(HeadSpeed):
                Neck.CloseJaw();
                SnapObject();
                // An override of SnapObject may have ended the action already, as eating does. A
                // destructed model must not go on to hold and swing.
                m_AnimationState = m_Destructed ? Finished : Holding;
                m_StateTime = HoldSeconds;
                break;
            case Holding when (m_StateTime -= Clock.Delta) <= 0:
                StartAnimation(m_IniAnimationName, SwingFade);
                // With the default 1.75 and a spread of 0.15, the swing is cut off after 1.6 to
                // 1.9 seconds; the clip's own end is not consulted.
                m_StateTime = Rng.Range(m_IniAnimationTime - SwingSpread, m_IniAnimationTime + SwingSpread);
                m_AnimationState = Swinging;
                break;
            case Swinging when (m_StateTime -= Clock.Delta) <= 0:
                Deliver();
                End();
                break;
        }
    }

    public virtual void CalcEndPosition()
    {
        // The grip is measured before the offset is used. The goal is for the head, not the mouth:
        // a thing at x 5 with an object offset of 1 and a mouth offset of 2 puts it at x 4.
        MeasureGrip(Target);
        m_EndPosition = Target.Node.Position + m_ObjectOffset - MouthOffset;
    }

    public virtual void SnapObject()
    {
        // Locks on the thing are forced open before the mouth takes it.
        Target.Run<BehaviourModelBase>(behaviour => behaviour.UnLockForced());
        TakeInMouth(Target);
    }

    public virtual void PlayExpresionForObject(DynamicObject thing) => React(thing, ExpressionType.Mad);

    /// <summary>A no also ends the action.</summary>
    public virtual bool IsObjectStillAvailable() => FinalizeUnless(IsOnIsland(Target));

    public void ExtraFinalize()
    {
        Neck.CloseJaw();
        End();
    }

    protected void SetOff()
    {
        // The target must exist here, since the first measurement is made without a null check.
        CalcEndPosition();
        Neck.SetAnimationAsTarget(false);
        SetProcessing(true);
    }

    /// <returns>Whether the head has arrived, and found the thing there.</returns>
    protected bool Approach(float speed)
    {
        var looks = IsDue(StepsBetweenLooks);
        if (looks && Target != null)
        {
            CalcEndPosition();
        }

        var arrived = MoveHead(speed);
        // Availability is asked on arrival and at each look, before arrived is tested again, so a
        // lost target ends the action while the head is still on its way. Between looks the
        // question is skipped.
        return (arrived || looks) && IsObjectStillAvailable() && arrived;
    }

    protected bool FinalizeUnless(bool available)
    {
        if (!available)
        {
            ExtraFinalize();
        }

        return available;
    }

    /// <summary>
    /// Like FinalizeUnless, but it passes GivenUp to End and does not touch the jaw.
    /// </summary>
    protected bool GiveUpUnless(bool available)
    {
        if (!available)
        {
            End(GivenUp);
        }

        return available;
    }

    private void Deliver()
    {
        // A finger may have rescued it on the way.
        if (Target is DynamicObject thing && Dragon.IsInMouth(thing))
        {
            Dragon.LetFall(thing.Node);
            PlayExpresionForObject(thing);
        }
    }
}

/// <summary>What the snake dragon is after.</summary>
public class SnakeDragonTakeAndPlacePlacementModelParams : PlacementModelBaseParams
{
    public ObjectBase Object = null!;
}

/// <summary>The snake dragon gives the boat a shove with its nose.</summary>
public class SnakeDragonBoatPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Mark = "BoatPos";
    private const float AboveMark = 0.4f;
    private const float LungeSpeed = 8.5f;
    private const float SecondsToSulk = 1;

    public override void Construct() => SetOff();

    public override void Update()
    {
        switch (m_AnimationState)
        {
            case Approaching when Approach(LungeSpeed):
                Target.RunChilds<SnakeDragonBoat>(boat => boat.Hit());
                m_AnimationState = Swinging;
                // Swinging serves here only as a pause: with no time left, the next Update ends
                // the action.
                m_StateTime = 0;
                Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Mad, SecondsToSulk));
                break;
            case Swinging when (m_StateTime -= Clock.Delta) <= 0:
                End();
                break;
        }
    }

    /// <summary>
    /// The boat must have a node named by Mark in its object scope, because the result is used
    /// unchecked. Approach calls this again at each look, so the head follows a drifting boat.
    /// </summary>
    public override void CalcEndPosition() =>
        m_EndPosition = Target.FindInObjectScope(Mark)!.Position + Vec3.Up * AboveMark;

    public override bool IsObjectStillAvailable() => GiveUpUnless(!Target.IsPressed());
}

/// <summary>The snake dragon gobbles food that was left lying or floating.</summary>
public class SnakeDragonEatFoodPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public override void SnapObject()
    {
        // Eating replaces the grip, so the thing never enters the mouth and Deliver is not
        // reached.
        Dragon.GetEater().EatFood(Target.Node, 0);
        End();
    }

    public override bool IsObjectStillAvailable() =>
        FinalizeUnless(Logic.m_SnakeIslandReg.GetFood().Contains(Target) || IsLyingAbout(Target));
}

/// <summary>The snake dragon drops a grown-up into its cage.</summary>
public class SnakeDragonPrisonPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "Prison";

    public SnakeDragonPrisonPlacementModel() => m_IniAnimationName = Clip;
}

/// <summary>The snake dragon hangs a child on the tree.</summary>
public class SnakeDragonSmallTreeHangPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "SmallTreeHang0";

    public override void Construct()
    {
        m_IniAnimationName = Clip;
        base.Construct();
    }

    public override void PlayExpresionForObject(DynamicObject thing)
    {
        React(thing, ExpressionType.Laugh);
        // Deliver has already let the child fall, so with no free spot on the tree it simply stays
        // fallen.
        if (Dragon.GetTreeHolder().GetFreeSpotIndex(null) != SnapperHolder.NoSpot)
        {
            thing.Run<Snapper>(Dragon.GetTreeHolder().Snap);
        }
    }
}

/// <summary>The snake dragon lifts a child to the top of the tree.</summary>
public class SnakeDragonSmallTreePlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "SmallTree";

    public SnakeDragonSmallTreePlacementModel() => m_IniAnimationName = Clip;

    public override void PlayExpresionForObject(DynamicObject thing) => React(thing, ExpressionType.Laugh);
}

/// <summary>The snake dragon pinches a hat or the like for its lair.</summary>
public class SnakeDragonUnmountPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Clip = "Lair";

    public SnakeDragonUnmountPlacementModel() => m_IniAnimationName = Clip;

    public override void SnapObject()
    {
        // Worn things are taken off their wearer first, so that the mouth does not grip something
        // still mounted.
        foreach (var mount in Target.GetAll<Mount>().Where(mount => mount.IsMounted()))
        {
            mount.GetTrigger()?.UnMountForcedAll();
        }

        base.SnapObject();
    }

    public override void PlayExpresionForObject(DynamicObject thing) { }

    public override bool IsObjectStillAvailable() => GiveUpUnless(IsWornOnIsland() || IsLyingAbout(Target));

    /// <summary>
    /// Worn counts only if a mount is in use and the thing is within one of the island's registered
    /// objects; a missing target gives false.
    /// </summary>
    private bool IsWornOnIsland() =>
        Target != null
        && Target.GetAll<Mount>().Any(mount => mount.IsMounted())
        && Logic.m_SnakeIslandReg.GetObjects().Values.Any(Target.Node.IsWithin);
}
