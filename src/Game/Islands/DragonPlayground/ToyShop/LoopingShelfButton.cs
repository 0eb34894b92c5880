/*
 * Moves a looping animation of shop shelves from a button, and defines the shelves that hold the
 * toys. A press stops the other button and sets a direction, which OnFrame follows for as long as
 * it is not zero. A release only works out a target, so the shelves keep turning until OnFrame
 * reaches it. Physics bodies are refreshed at that landing and after a load, not in each frame of
 * the turn.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Turns the shop's shelves while it is held, and on to the next whole step when it is let go.</summary>
public class LoopingShelfButton : PushUpInsideDoubleImageButton
{
    private const float Still = 0.00001f;
    private const float PastStep = 0.001f;
    private const float SpeedUnit = 100;
    private const int RefreshesAfterLoad = 3;

    public Node m_SnapperHoldersRoot = null!;
    public OptiMomentFactorAnimation m_Animation = null!;

    /// <summary>Hundredths of the loop in a second.</summary>
    public float m_Speed;

    /// <summary>1 or -1.</summary>
    public float m_Direction;
    public int m_ShelfCount;
    public LoopingShelfButton m_OtherButton = null!;

    private float m_CurDirection;
    private bool m_StopOnStep;
    private float m_StepToStopOn;
    private float m_AnimFloatVal;
    private AudioElement? m_Audio;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_Audio ??= Node.PrepareLoop(CastleSounds.ClosetScroll);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_OtherButton.ForceStopMovement();
        m_StopOnStep = false;
        m_CurDirection = m_Direction;
        Node.PlaySound(PickSounds.Plastic);
        Node.PlaySound(CastleSounds.Floor3.PianoOpen);
        m_Audio?.Pause(false);
    }

    /// <summary>
    /// Picks the next step in the direction of travel. With four shelves and the animation at 0.3,
    /// one step of 0.25 has passed, so forward aims at 0.501 and backward at 0.249. Landing a
    /// little past the step makes the next release in that direction count from there, rather than
    /// stop again on the same step. The clamp keeps the target within 0 to 1, which OnFrame can
    /// reach.
    /// </summary>
    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_StopOnStep = true;
        // The other button may have stopped this one while it was held, and then there is no
        // movement left to round off.
        if (m_CurDirection == 0)
        {
            return;
        }

        var step = 1f / m_ShelfCount;
        var passed = (int)(m_Animation.GetF() / step);
        m_StepToStopOn = Maths.Clamp01(m_CurDirection > 0 ? step * (passed + 1) + PastStep : step * passed - PastStep);
    }

    public override void OnFrame()
    {
        if (MathF.Abs(m_CurDirection) <= Still)
        {
            return;
        }

        var forward = m_CurDirection > 0;
        // A speed of 10 moves a tenth of the loop in a second.
        var factor = Maths.Clamp01(m_Animation.GetF() + Clock.Delta * m_CurDirection * m_Speed / SpeedUnit);
        var wraps = forward ? factor >= 1 : factor <= 0;
        m_Animation.SetF(wraps ? 1 - factor : factor);
        // The test uses the factor from before the wrap, so a target of 1 or 0 is still met in the
        // frame that jumps to the other end.
        if (m_StopOnStep && (forward ? factor >= m_StepToStopOn : factor <= m_StepToStopOn))
        {
            m_Animation.SetF(m_StepToStopOn);
            ForceStopMovement();
            RefreshBodies();
        }
    }

    public void ForceStopMovement()
    {
        m_CurDirection = 0;
        m_StopOnStep = false;
        m_Audio?.Pause(true);
    }

    public override StateMicroSaveData? GetState() => new FloatMicroSaveData { ValueF = m_Animation.GetF() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is FloatMicroSaveData saved)
        {
            m_AnimFloatVal = saved.ValueF;
            m_Animation.SetF(m_AnimFloatVal);
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        StartRoutine(RefreshOncePosed());
    }

    private IEnumerator RefreshOncePosed()
    {
        for (var i = 0; i < RefreshesAfterLoad; i++)
        {
            yield return Wait.EndOfFrame;
            RefreshBodies();
        }
    }

    private void RefreshBodies() => StaticRunChilds<PhysicsBody>(m_SnapperHoldersRoot, body => body.Refresh());
}

/// <summary>A shelf of the shop, which takes nothing back and shuts the glass when a toy leaves it.</summary>
public class LoopingShelfSnapperHolder : SnapperHolder
{
    public Node? m_TopThreshold;
    public Node? m_BotThreshold;
    public bool m_LockSH = true;

    public override bool CanSnap(Snapper snapper) => !m_LockSH && base.CanSnap(snapper);

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => true;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        this.LeaveOnlyTouch(snapper.GetAllBelow<PhysicsBody>(includeInactive: true));
    }

    /// <summary>
    /// Undoes the limits that SnapSilent put on the toy's bodies.
    /// </summary>
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        GetAbove<DShopManager>(includeInactive: true)?.CloseShop(fast: false);
        this.EnableBodiesBelow(snapper.Node, true);
    }
}
