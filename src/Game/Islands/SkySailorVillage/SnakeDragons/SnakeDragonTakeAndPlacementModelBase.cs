namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon goes to a thing, takes it in its mouth, swings it somewhere and lets it fall.</summary>
public class SnakeDragonTakeAndPlacementModelBase : SnakeDragonCarryingPlacementModel
{
    protected const int Approaching = 0;
    protected const int Holding = 1;
    protected const int Swinging = 2;
    protected const int GivenUp = 3;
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
        switch (m_AnimationState)
        {
            case Approaching when Approach(HeadSpeed):
                Neck.CloseJaw();
                SnapObject();
                m_AnimationState = m_Destructed ? Finished : Holding;
                m_StateTime = HoldSeconds;
                break;
            case Holding when (m_StateTime -= Clock.Delta) <= 0:
                StartAnimation(m_IniAnimationName, SwingFade);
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
        MeasureGrip(Target);
        m_EndPosition = Target.Node.Position + m_ObjectOffset - MouthOffset;
    }

    public virtual void SnapObject()
    {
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
