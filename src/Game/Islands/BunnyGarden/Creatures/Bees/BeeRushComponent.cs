/*
 * Answers a finger on the hive and plays the peeking bee when it is left alone. ActionDown locks
 * the honey and resets the countdown, ActionStay sends out a resting bee whenever it runs out, and
 * ActionUp lets the unlocking begin. OnFrame repeats the peek while a bee is below the hive node.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The hive under a finger: its bees rush out one by one. Left alone, one of them peeks out now and then.</summary>
public class BeeRushComponent : InteractableObject
{
    public const string PeekClip = "BeePeek";
    public const string IdleClip = "BeePeekIdle";

    private const float FadeSeconds = 0.1f;
    private const float BeforeFirstBee = 0.2f;
    private const float BeforeSecondBee = 2;
    private const float BetweenBees = 0.75f;

    /// <summary>Whose bees are sent out.</summary>
    public BeeHome m_Home = null!;

    /// <summary>Whose honey a finger holds back.</summary>
    public BeeHome m_BeeHome = null!;

    public ClipPlayer m_PeekAnim = null!;
    public float idleAnimInterval = 5;

    private float delay;
    private int outCount;
    /// <summary>
    /// Starts at zero, so the first frame without a press already looks for a bee; after that,
    /// idleAnimInterval spaces the looks.
    /// </summary>
    private float idleAnimTimer;
    private string m_AnimationName = PeekClip;

    public override void OnCreate()
    {
        base.OnCreate();
        PlayPeekAnim();
    }

    public override void OnFrame()
    {
        if (m_Pressed || (idleAnimTimer -= Clock.Delta) > 0)
        {
            return;
        }
        idleAnimTimer = idleAnimInterval;
        if (m_Home.GetBelow<BeeBehaviourModel>() != null)
        {
            PlayPeekAnim();
        }
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        StopPeekAnim();
        m_BeeHome.ToggleHiveClicked(true);
        delay = BeforeFirstBee;
        // Starts the count anew with each press, so the long pause after the first bee returns
        // too.
        outCount = 0;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        delay -= Clock.Delta;
        if (delay > 0)
        {
            return;
        }
        var sleeper = m_Home
            .GetAllBelow<BeeBehaviourModel>()
            .Select(bee => bee.GetCurModel())
            .OfType<BeeHomeIdlePlacementModel>()
            .FirstOrDefault();
        if (sleeper is not null)
        {
            // Parameters, even with no delay, mark the bee as driven out; null would make it an
            // ordinary departure.
            sleeper.Interupt(new BeeHomeOutPlacementModelParams(delay: 0));
            outCount++;
        }
        // A held finger sends bees at about 0.2, 2.2, 2.95 and 3.7 seconds, as long as sleepers
        // are left.
        delay = outCount == 1 ? BeforeSecondBee : BetweenBees;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_BeeHome.ToggleHiveClicked(false);
    }

    public void PlayPeekAnim()
    {
        if (m_AnimationName == PeekClip)
        {
            m_PeekAnim.Stop();
        }
        m_PeekAnim.Play(m_AnimationName = PeekClip);
    }

    public void PlayIdleAnim()
    {
        // Skips the fade if idle was the last clip started, so repeated calls leave it
        // undisturbed.
        if (m_AnimationName != IdleClip)
        {
            m_PeekAnim.CrossFade(m_AnimationName = IdleClip, FadeSeconds);
        }
    }

    public void StopPeekAnim()
    {
        PlayIdleAnim();
        // Puts the next peek off by a full interval, which keeps it clear of a bee passing through
        // the door.
        idleAnimTimer = idleAnimInterval;
    }
}
