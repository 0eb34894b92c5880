using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Characters;

/// <summary>A seat, bed or ride: poses its guest, and may close their eyes, busy their hands or hide their skirt.</summary>
public class SnapperHolderAnimation : SnapperHolderCharacter
{
    private const string SkirtKey = "skirt";

    public CharacterEyesState m_Eyes;
    public bool m_SleepingZzz;
    public bool m_RightHandBusy;
    public bool m_LeftHandBusy;
    public bool m_AcceptStandardCharacter = true;
    public bool m_AcceptGinats = true;
    public bool m_SkirtHide;

    /// <summary>The holder's look while it is empty.</summary>
    public Node? m_UnsnappedObject;

    /// <summary>Its look once a guest has arrived.</summary>
    public Node? m_SnappedObject;
    public bool m_ForbidEatDrinkEmotions;
    public bool m_LooseLegWeight;

    public new DataSnapperHolderAnimation? Parameters => GetConvertedParameters<DataSnapperHolderAnimation>();

    public bool IsLooseWeight() => m_LooseLegWeight;

    public virtual string GetStateName() => Parameters?.m_StateName.FirstOrDefault() ?? CharacterAnimations.Idle;

    public override void Init()
    {
        base.Init();
        SetSnappedObject(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetSnappedObject(false);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (m_SkirtHide)
        {
            foreach (var guest in GetSnappedSnappers().OfType<Snapper>())
            {
                SetSkirt(false, guest);
            }
        }

        SetSnappedObject(GetSnappedCount() > 0);
    }

    public override bool CanSnap(Snapper snapper) =>
        (m_AcceptStandardCharacter || !snapper.Node.Has<Character>())
        && (m_AcceptGinats || !snapper.Node.Has<GiantCharacter>())
        && base.CanSnap(snapper);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        BusyHands(snapper, m_LeftHandBusy, m_RightHandBusy);
        snapper.Run<CharacterEyes>(eyes => eyes.SetAnimationState(m_Eyes));
        SetRestrictions(snapper, true);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        if (m_SkirtHide)
        {
            SetSkirt(false, snapper);
        }

        SetSnappedObject(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        BusyHands(snapper, left: false, right: false);
        snapper.Run<CharacterEyes>(eyes => eyes.SetAnimationState(CharacterEyesState.Auto));
        snapper.Run<CharacterEmotions>(emotions =>
            emotions.PlayExpressionDelayed(ExpressionType.Default, 0, silent: true)
        );
        if (m_SkirtHide)
        {
            SetSkirt(true, snapper);
        }

        SetSnappedObject(false);
        SetRestrictions(snapper, false);
    }

    public void SetSnappedObject(bool s)
    {
        m_UnsnappedObject.OrNull()?.SetActive(!s);
        m_SnappedObject.OrNull()?.SetActive(s);
    }

    /// <summary>Without its skirt, a character cannot be handed another outfit either.</summary>
    public void SetSkirt(bool e, Snapper snapper)
    {
        snapper.Run<CharacterScelet>(skeleton => skeleton.m_Skirt.OrNull()?.SetActive(e));
        foreach (
            var body in SceneObjectHelper
                .FindComponentsWithTreeException<PhysicsBody, ObjectBase>(snapper.Node)
                .Where(body => body.m_BodyType == PhysicsBodyType.StaticInteraction)
        )
        {
            body.EnableBy(e, SkirtKey);
        }
    }

    protected static void RestBees(Snapper snapper) =>
        snapper.Run<BeeAnimator>(bee => bee.Play(CharacterAnimations.Idle));

    private static void BusyHands(Snapper snapper, bool left, bool right)
    {
        snapper.Decide<LeftHandDecisionType>(left);
        snapper.Decide<RightHandDecisionType>(right);
    }

    private void SetRestrictions(Snapper snapper, bool on)
    {
        if (m_ForbidEatDrinkEmotions)
        {
            snapper.Decide<DrinkDecisionType>(on);
            snapper.Decide<EatDecisionType>(on);
            snapper.Decide<EmoteDecisionType>(on);
        }

        if (m_SleepingZzz)
        {
            snapper.RunChildsObjectScope<CharacterZzz>(zzz => zzz.Enable(on, silent: false));
        }
    }
}

/// <summary>The parameters of a seat, with the pose in which characters sit on it.</summary>
public class DataSnapperHolderAnimation : DataSnapperHolder
{
    public string[] m_StateName = [];
}

/// <summary>The way a holder makes its guest face.</summary>
public enum HorseSnapDirection
{
    Any = 0,
    Left = 1,
    Right = 2,
}

/// <summary>Reads a holder's direction as a dragger's flag.</summary>
public static class SnapDirections
{
    /// <summary>Whether it means facing right; none when either way will do.</summary>
    public static bool? Flip(this HorseSnapDirection direction) =>
        direction == HorseSnapDirection.Any ? null : direction == HorseSnapDirection.Right;

    /// <summary>Turns a creature to face that way.</summary>
    public static void Turn(this HorseSnapDirection direction, Component creature)
    {
        if (direction.Flip() is { } flip)
        {
            creature.Face(flip);
        }
    }

    /// <summary>Mirrors a creature, or not.</summary>
    public static void Face(this Component creature, bool flip) =>
        AdvancedBehaviour_Old.StaticRun<FlipObjectDragger>(creature, dragger => dragger.SetFlip(flip));
}

/// <summary>Tells a trampoline when the character on it comes down.</summary>
public class SnapperHolderKeyframes : InteractableObject
{
    public const string LandingKey = "Trampoline";

    public CharacterSnapper? m_Snapper;

    public override void AnimationKeyFrame(string key)
    {
        if (key == LandingKey && m_Snapper.OrNull()?.GetSnapperHolder() is Trampoline trampoline)
        {
            trampoline.PlayAnimation();
        }
    }
}

/// <summary>A bath: lowers whoever sits in it to the water line, and splashes there.</summary>
public class WaterLevelSnapperHolder : SnapperHolderAnimation
{
    private const float SplashInFront = 0.1f;

    public override Node? PlayDefaultParticles(Node snapper)
    {
        if (Parameters is { m_Effect: not ParticleType.Null and var effect } && snapper.Parent is { } spot)
        {
            var waterLine = new Vec3(0, snapper.GetAll<ObjectBottom>().Sum(Draught), -SplashInFront);
            ParticleManager.CreateEffect(effect, spot.Position + waterLine, EffectSeconds)?.SetParent(spot);
        }

        return null;
    }

    public override void SnapSilent(Snapper snapper)
    {
        var level = snapper.GetAll<ObjectBottom>() is [.., var bottom] ? -Draught(bottom) : 0;
        m_SnapTransforms.ForEach(spot => spot.LocalPosition = new Vec3(0, level, 0));
        base.SnapSilent(snapper);
    }

    /// <summary>How far above a bather's pivot the water comes.</summary>
    private static float Draught(ObjectBottom bottom) =>
        bottom.GetOffset(ObjectBottomType.Ground).Y + bottom.m_DrawnHeight;
}
