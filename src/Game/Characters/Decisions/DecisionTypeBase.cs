using System.Globalization;
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Characters;

/// <summary>One thing that can be true of a character.</summary>
public class DecisionTypeBase
{
    public BehaviourDecisionBase m_Parent = null!;

    public virtual void SetParent(BehaviourDecisionBase parent) => m_Parent = parent;

    public virtual void ResetState() { }

    /// <summary>Empty when there is nothing to save.</summary>
    public virtual string GetState() => "";

    public virtual void ApplyState(string state) { }

    /// <summary>Has the character's current state choose its animation again.</summary>
    public void RefreshAnimation() =>
        m_Parent.Run<BehaviourModelBase>(behaviour => behaviour.GetCurModel()?.RefreshActionAnimation());
}

/// <summary>A flag that may change the character's pose.</summary>
public class BoolDecisionType : DecisionTypeBase
{
    public bool m_On;

    public bool IsOn() => m_On;

    public override void ResetState() => m_On = false;

    public virtual void SetOn(bool e)
    {
        m_On = e;
        RefreshAnimation();
    }

    /// <summary>An act that starts or ends also renews the central decision of a character at rest.</summary>
    protected void RefreshThroughCentral()
    {
        if (m_Parent.Get<CentralBehaviourDecisionTypeBase>() is { m_On: true } central)
        {
            central.SetOn(true);
        }

        RefreshAnimation();
    }
}

/// <summary>A flag that leaves the character's pose alone.</summary>
public class BoolNoAnimationAffectDecisionType : BoolDecisionType
{
    public override void SetOn(bool e) => m_On = e;
}

/// <summary>A flying character is off the ground.</summary>
public class AirFlyDecisionType : BoolNoAnimationAffectDecisionType;

/// <summary>The character carries something in both arms.</summary>
public class BothHandsDecisionType : BoolDecisionType;

/// <summary>The character has a bow in one hand and a spear in the other, and takes aim.</summary>
public class BowSpearDecisionType : BoolDecisionType
{
    public bool m_Direction;

    public bool GetDirection() => m_Direction;

    public virtual void SetOn(bool e, bool direction)
    {
        m_Direction = direction;
        SetOn(e);
    }
}

/// <summary>The character has a ball and chain on its leg.</summary>
public class ChainedDecisionType : BoolDecisionType;

/// <summary>The character may not drink.</summary>
public class DrinkDecisionType : BoolNoAnimationAffectDecisionType;

/// <summary>The character may not eat.</summary>
public class EatDecisionType : BoolNoAnimationAffectDecisionType;

/// <summary>The character may not change its expression.</summary>
public class EmoteDecisionType : BoolNoAnimationAffectDecisionType;

/// <summary>The character breathes fire with the fakir's staff.</summary>
public class FakirDecisionType : BoolDecisionType;

/// <summary>A seat needs one of the character's hands, which lets go of what it held.</summary>
public abstract class HandDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        if (e)
        {
            m_Parent.Run<CharacterScelet>(skeleton =>
            {
                skeleton.m_BodyTrigger.OrNull()?.UnMountForcedAll();
                HandOf(skeleton).OrNull()?.UnMountForcedAll();
            });
        }
    }

    protected abstract CharacterTrigger? HandOf(CharacterScelet skeleton);
}

/// <summary>Only instruments of one kind play in step.</summary>
public enum InstrumentMusicType
{
    MedievalOrchestra = 0,
    SingleFlute = 1,
    RockBand = 2,
}

/// <summary>The character plays the instrument on its body.</summary>
public class InstrumentDecisionType : BoolDecisionType
{
    public InstrumentMusicType m_MusicType;

    public InstrumentMusicType GetMusicType() => m_MusicType;

    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshThroughCentral();
    }

    public void SetOn(bool e, InstrumentMusicType musicType)
    {
        m_MusicType = musicType;
        SetOn(e);
    }

    public void RefreshIfItsOn()
    {
        if (m_On)
        {
            SetOn(false);
            SetOn(true);
        }
    }
}

/// <summary>The character juggles.</summary>
public class JugglingBallsDecisionType : BoolDecisionType;

/// <summary>The character's left hand is busy.</summary>
public class LeftHandDecisionType : HandDecisionType
{
    protected override CharacterTrigger? HandOf(CharacterScelet skeleton) => skeleton.m_LeftTrigger;
}

/// <summary>How far the magic book has shrunk or grown a character: one step either way at most.</summary>
public class MagicSizeDecisionType : DecisionTypeBase
{
    private const float ScalePerStep = 0.25f;
    private const float SpellSeconds = 2;
    private const float LoadSeconds = 0.1f;

    public int m_Size;

    public int GetSizeEffect() => m_Size;

    public void AddSizeEffect(int size) => Resize(m_Size + size, SpellSeconds);

    public override void ResetState() => m_Size = 0;

    public override string GetState() => m_Size.ToString(CultureInfo.InvariantCulture);

    public override void ApplyState(string state) =>
        Resize(int.Parse(state, CultureInfo.InvariantCulture), LoadSeconds);

    private void Resize(int size, float seconds)
    {
        m_Size = Math.Clamp(size, -1, 1);
        m_Parent.Run<DynamicScaler>(scaler => scaler.SetScale(1 + ScalePerStep * m_Size, seconds));
    }
}

/// <summary>The character's right hand is busy.</summary>
public class RightHandDecisionType : HandDecisionType
{
    protected override CharacterTrigger? HandOf(CharacterScelet skeleton) => skeleton.m_RightTrigger;
}

/// <summary>The character plays the charmer's fife, to which every snake of the island rises.</summary>
public class SnakeFluteDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshThroughCentral();
        TellSnakes();
    }

    public override void ResetState()
    {
        base.ResetState();
        TellSnakes();
    }

    private void TellSnakes()
    {
        if (
            RegisterManager.Find<SnakeFluteLogic>() is not { } snakes
            || !m_Parent.TryGet<CharacterBase>(out var player)
        )
        {
            return;
        }

        if (m_On)
        {
            snakes.Register(player);
        }
        else
        {
            snakes.Unregister(player);
        }
    }
}

/// <summary>A flying character has a rider in its saddle.</summary>
public class SnapedFlyDecisionType : BoolNoAnimationAffectDecisionType;

/// <summary>The character sits in a holder.</summary>
public class SnappedDecisionType : BoolDecisionType;

/// <summary>The character has been turned to stone.</summary>
public class StonedDecisionType : BoolDecisionType
{
    public override void SetOn(bool e)
    {
        base.SetOn(e);
        RefreshAnimation();
    }
}

/// <summary>The character shakes a rattle.</summary>
public class ToyShakerDecisionType : BoolDecisionType;

/// <summary>The character walks on stilts.</summary>
public class WalkingStiltsDecisionType : BoolDecisionType;
