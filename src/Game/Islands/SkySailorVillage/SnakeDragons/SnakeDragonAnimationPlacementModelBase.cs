namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A state of the snake dragon that ends with its clip or, if it has one, with its timer.</summary>
public class SnakeDragonAnimationPlacementModelBase : PlacementModelBase
{
    protected const float QuickFade = 0.5f;
    protected const float SlowFade = 1;

    /// <summary>What is left of the clip.</summary>
    protected float m_Time;

    /// <summary>What is left of the timer; there is none unless this is positive.</summary>
    protected float m_LongTime = float.MinValue;

    protected SnakeDragonDynamicBehaviour Dragon => (SnakeDragonDynamicBehaviour)m_Parent;
    protected SnakeDragonNeckCenter Neck => m_Parent.Get<SnakeDragonNeckCenter>()!;
    protected SnakeDragonLogic Logic => m_Parent.Get<SnakeDragonLogic>()!;

    /// <summary>The state also ends when the island is unloaded, and then there is nothing to put right.</summary>
    protected bool IsIslandGone => m_Parent.IsDoomed;

    public override void FixedUpdate()
    {
        if (m_LongTime > 0 && (m_LongTime -= Clock.PhysicsDelta) <= 0)
        {
            LongNewAction();
        }
    }

    public override void Update()
    {
        if ((m_Time -= Clock.Delta) < 0)
        {
            AnimationFinished();
            m_Time = float.MaxValue;
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        if (IsIslandGone)
        {
            return;
        }

        Lock(false);
        SetProcessing(false);
        Array.ForEach(Dragon.GetParentizeTransform().ChildrenSnapshot(), Dragon.LetFall);
        Neck.CloseJaw();
        Leave();
    }

    public virtual void AnimationFinished()
    {
        m_Time = float.MaxValue;
        if (m_LongTime <= 0)
        {
            Logic.StartNewAction(false);
        }
    }

    public virtual void AnimationKeyFrame(string key) { }

    public virtual void LongNewAction() => Logic.StartNewAction(false);

    public void StartAnimation(string clip, float fade)
    {
        Dragon.GetAnimation().Play(clip, fade);
        m_Time = Dragon.GetAnimation().GetLength(clip) - fade;
        SetProcessing(true);
        Neck.SetAnimationAsTarget(true);
    }

    public void SetLongTime(float t) => m_LongTime = t;

    /// <summary>Keeps fingers and other states away from the dragon.</summary>
    public void Lock(bool on)
    {
        var session = this.HashKey();
        _ = on ? m_Parent.LockBySession(session) : m_Parent.UnLockBySession(session);
        GetTransform().EnableBodies(!on, session);
    }

    /// <summary>Undoes what this action alone set going, however early it is cut short.</summary>
    protected virtual void Leave() { }
}
