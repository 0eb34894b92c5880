using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The states of the witch's baby, who sits down wherever it is put.</summary>
public class BabyBehaviourModel : PrimitiveCharacterBehaviourModel
{
    public BabyBehaviourModel() => Add(PlacementStates.IdleGround, typeof(BabyIdlePlacementModel));
}

/// <summary>The baby at rest: too small to stand, it sits.</summary>
public class BabyIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Pose(CharacterAnimations.Chair);
    }

    public override void Destruct()
    {
        base.Destruct();
        Pose(CharacterAnimations.Idle);
    }

    private void Pose(string animation) => Run<BabyAnimator>(animator => animator.SetMainAnimation(animation));
}

/// <summary>The animator of the baby, who can only sit, lie, slide and keep still.</summary>
public class BabyAnimator : CharacterAnimator
{
    private const string Lay = "Lay";
    private const string WaterSlide = "WaterSlide";

    public override void Init() => SetMainAnimation(Idle);

    public override void ResetState()
    {
        StopLastAnimation();
        base.ResetState();
    }

    public override void SetMainAnimation(string animation)
    {
        if (animation == m_LastAnimationName)
        {
            return;
        }

        StopLastAnimation();
        switch (animation)
        {
            case Idle:
                Array.ForEach([Chair, Lay, WaterSlide], flag => m_Animator?.SetBool(flag, false));
                break;
            case "FrogSlide":
                m_Animator?.SetBool(WaterSlide, true);
                break;
            case Chair or Lay or IdleStatic:
                m_Animator?.SetBool(animation, true);
                break;
        }

        m_LastAnimationName = animation;
    }

    public void StopLastAnimation()
    {
        if (m_LastAnimationName is not (Idle or ""))
        {
            m_Animator?.SetBool(m_LastAnimationName, false);
        }
    }
}

/// <summary>The baby's decisions: those of a simple creature, and a hand that a seat may need.</summary>
public class BabyBehaviourDecision : PrimitiveCharacterBehaviourDecision
{
    public BabyBehaviourDecision() => Add(new BabyLeftHandDecisionType());
}

/// <summary>A seat needs the baby's hand, so it drops whatever it holds.</summary>
public class BabyLeftHandDecisionType : LeftHandDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        if (e)
        {
            m_Parent.RunChildsObjectScope<CharacterTriggerHand>(hand => hand.UnMountForcedAll());
        }
    }
}
