using static Marrowvale.Game.Characters.CharacterAnimations;

namespace Marrowvale.Game.Characters;

/// <summary>The character that others ride.</summary>
public class Horse : CharacterBase;

/// <summary>Rocks a head between two angles, in a rhythm that takes long to repeat.</summary>
public class HeadRoller : InteractableObject
{
    public Node m_Transform = null!;
    public float m_AutoMin;
    public float m_AutoMax;

    // The speeds of its two waves, in radians a second.
    public float m_S1Time;
    public float m_S2Time;

    [Transient]
    public bool m_Pause;

    public void Pause(bool p) => m_Pause = p;

    public override void ResetState()
    {
        base.ResetState();
        m_Pause = false;
    }

    public override void OnFrame()
    {
        if (m_Pause)
        {
            return;
        }

        var wave = MathF.Sin(Clock.Time * m_S1Time) * MathF.Sin(Clock.Time * m_S2Time);
        m_Transform.LocalAngles = new Vec3(0, 0, Maths.Lerp(m_AutoMin, m_AutoMax, wave * 0.5f + 0.5f));
    }
}

/// <summary>An animator without layers, in which each main animation but the idle is a bool of its name.</summary>
public class HorseAnimator : CharacterAnimator
{
    public override void Init() => SetMainAnimation(Idle);

    public override void ResetState()
    {
        StopLastAnimation();
        base.ResetState();
    }

    public override void SetMainAnimation(string animation)
    {
        if (string.IsNullOrEmpty(animation))
        {
            return;
        }

        if (IsRunning)
        {
            StopLastAnimation();
            if (animation == Dancing)
            {
                m_Animator?.SetInt(DanceIndex, 0);
            }

            Switch(animation, true);
        }

        m_LastAnimationName = animation;
    }

    public virtual void StopLastAnimation() => Switch(m_LastAnimationName, false);

    protected void Switch(string animation, bool on)
    {
        if (animation is not (Idle or ""))
        {
            m_Animator?.SetBool(animation, on);
        }
    }
}

/// <summary>A simple creature's decisions, and whether somebody is in the saddle.</summary>
public class HorseBehaviourDecision : PrimitiveCharacterBehaviourDecision
{
    public HorseBehaviourDecision()
    {
        Remove<PrimitiveCentralBehaviourDecisionType>();
        Add(new HorseCentralBehaviourDecisionType());
        Add(new CharacterOnSedleType());
    }
}

/// <summary>A horse dances under a rider, as well as to the band.</summary>
public class HorseCentralBehaviourDecisionType : PrimitiveCentralBehaviourDecisionType
{
    public override string GetAnimationForIdle() =>
        m_Parent.IsOn<CharacterOnSedleType>() ? CharacterAnimations.Dancing : base.GetAnimationForIdle();

    public override string GetAnimationForDrag() => CharacterAnimations.Idle;
}

/// <summary>Names the bones of a horse.</summary>
public class HorseScelet : Component
{
    public const string BodyPath = CharacterScelet.ModelPath + "/Body";
    public const string NeckPath = BodyPath + "/Neck";
    public const string HeadPath = NeckPath + "/Head";

    public Node? m_Model { get; private set; }

    public override void OnCreate() => m_Model = Node.Find(CharacterScelet.ModelPath);
}
