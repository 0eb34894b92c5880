namespace Marrowvale.Game.Islands.Castle;

/// <summary>The toilet's lid, which a touch opens or shuts while nobody sits there. On is open.</summary>
public class Toilet : Simple2StatesObject
{
    public const string OpenFlag = "Open";
    public const string FastOpenTrigger = "FastOpen";
    public const string FastCloseTrigger = "FastClose";
    private const float SilentSpeed = 1000;

    public StateAnimator m_Animator = null!;

    /// <summary>The body of the raised lid.</summary>
    public PhysicsBody m_ColliderTop = null!;
    public SnapperHolderAnimation m_SnapperHolder = null!;

    public bool IsOpen() => m_On;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_SnapperHolder.GetAnySnappedSnapper() == null)
        {
            SetOn(!m_On);
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);

        // A load shuts the lid and then opens it within one frame: only the last word may count.
        m_Animator.ResetTrigger(on ? FastCloseTrigger : FastOpenTrigger);
        if (silent)
        {
            m_Animator.SetTrigger(on ? FastOpenTrigger : FastCloseTrigger);
        }
        else
        {
            Node.PlaySound(on ? CastleSounds.DoorsOpen : CastleSounds.DoorsClose);
        }

        m_Animator.SetBool(OpenFlag, on);
        m_Animator.Speed = silent ? SilentSpeed : 1;
        m_ColliderTop.EnableBy(on, this.HashKey());
    }
}

/// <summary>The door of the toilet's stall, which hides what is in its closet once it has swung shut. On is open.</summary>
public class StallDoor : Simple2StateObjectWithActionDown
{
    private const float SwingSeconds = 0.8f;
    private const float SilentSeconds = 0.05f;

    public TweenRotationLinear m_RotateTween = null!;
    public SoundType m_OpenSound;
    public SoundType m_CloseSound;
    public Closet m_Closet = null!;

    public override void ResetState()
    {
        base.ResetState();
        Hide(true);
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        base.ApplyState(data);
        if (m_On)
        {
            Hide(false);
        }
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_RotateTween.duration = silent ? SilentSeconds : SwingSeconds;

        // Playing takes the first step, which is also the last if the door stands there already.
        m_RotateTween.onFinished = () => RotationFinished(on);
        m_RotateTween.Play(on);
        if (!silent)
        {
            Node.PlaySound(on ? m_OpenSound : m_CloseSound);
        }

        if (on)
        {
            Hide(false);
        }
    }

    public void RotationFinished(bool on)
    {
        RunChilds<PhysicsPolygon>(body => body.ConvertPolygon());
        if (!on)
        {
            Hide(true);
        }
    }

    private void Hide(bool hides) => m_Closet.AddHider(GetHashCode(), hides);
}

/// <summary>The toilet's chain: every pull flushes once, at its lowest point or else when it is let go.</summary>
public class ToiletCord : InteractableObject
{
    private const float LongestPull = 1.12f;
    private const float FlushingPull = 1.1f;
    private const float SpringBackSeconds = 0.7f;
    private const float ResetSeconds = 0.05f;

    public List<ParticleEmitter> m_Flush = [];
    private Vec3 m_LastPosition;
    private bool m_Flushed;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_LastPosition = mousePosition;

        // A chain that is still springing back would fight the finger.
        Get<TweenLocalPosition>()?.Enabled = false;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        var pull = mousePosition - m_LastPosition;
        Node.LocalPosition = new(0, Maths.Clamp(pull.Y, -LongestPull, 0), pull.Z);
        if (pull.Y < -FlushingPull && !m_Flushed)
        {
            FlushToilet();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (!m_Flushed)
        {
            FlushToilet();
        }

        SpringBack(SpringBackSeconds, UITweener.Method.EaseInOut);
    }

    public override void ResetState()
    {
        base.ResetState();
        SpringBack(ResetSeconds, UITweener.Method.Linear);
    }

    public void FlushToilet()
    {
        m_Flush.ForEach(water => water.Play());
        Node.PlaySound(CastleSounds.Floor3.ToiletFlush);
        m_Flushed = true;
    }

    private void SpringBack(float seconds, UITweener.Method easing)
    {
        m_Flushed = false;
        TweenLocalPosition.Begin(Node, seconds, Node.LocalPosition, Vec3.Zero, method: easing);
    }
}

/// <summary>The toilet's seat, which takes a sitter only under an open lid, and with a rude noise.</summary>
public class ToiletSHA : SnapperHolderAnimation
{
    public Toilet m_Toilet = null!;

    public override bool CanSnap(Snapper snapper) => m_Toilet.IsOpen() && base.CanSnap(snapper);

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        Node.PlaySound(CastleSounds.Floor3.ToiletFart);
    }
}

/// <summary>The toilet's bowl, in which small things vanish while the lid is open and the seat is free.</summary>
public class ToiletTrashCan : TrashCan
{
    public Toilet m_Toilet = null!;

    /// <summary>The seat.</summary>
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanSnap(Snapper snapper) =>
        m_Toilet.IsOpen() && m_SnapperHolder.GetAnySnappedSnapper() == null && base.CanSnap(snapper);
}
