/*
 * Runs the beehive: honey that drips into containers below, and bees that a finger drives out. A
 * bee coming home calls IncreaseHoney, which locks the hive, stretches the drip, starts filling
 * the containers and, once the drip has shrunk, unlocks after a delay. BeeRushComponent holds the
 * same lock through ToggleHiveClicked while the hive is pressed, and wakes resting bees at set
 * intervals. BeeSteps gives the bee states their bee and a hive within reach.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The beehive, from which honey runs into whatever stands below when a bee comes home full.</summary>
public class BeeHome : AdvancedBehaviour_Old
{
    /// <summary>The child node in front of the door.</summary>
    public const int Entrance = 0;

    /// <summary>The child node under which bees rest.</summary>
    public const int Inside = 1;

    private const float GrowSeconds = 0.6f;
    private const float SoundDelay = 0.3f;
    private const float HangSeconds = 0.3f;
    private const float ShrinkSeconds = 1;
    private const float FallSeconds = 0.8f;
    private const float UnlockSeconds = 2;
    private const int HoneyPerFrame = 40;

    /// <summary>
    /// Just the height changes: the drip grows to twice its length, then shrinks to none, while its
    /// width stays at 1.
    /// </summary>
    private static readonly Vec3 LongDrip = new(1, 2, 1);
    private static readonly Vec3 NoDrip = new(1, 0, 1);

    public Rgba m_HoneyColor;
    public Node m_HoneyImg = null!;
    public ParticleEmitter m_DripParticles = null!;
    public SnapperHolder m_ContainerSH = null!;
    public BeeRushComponent m_BeeHiveClicker = null!;

    /// <summary>
    /// Containers with a filling routine under way. It keeps a second drip from starting another
    /// routine for the same container, and tells OnActivate which ones to resume.
    /// </summary>
    private readonly HashSet<LiquidContainer> _filling = [];
    private bool m_HoneyRunning;
    private bool m_HiveClicked;
    /// <summary>
    /// Stays true while honey runs, while the hive is pressed, and for UnlockSeconds after the last
    /// of these ends. IncreaseHoney does nothing meanwhile.
    /// </summary>
    private bool m_HoneyLocked;
    private Routine? m_DelayedHoneyUnlock;

    /// <summary>Leaving the floor ends the routines, which would keep the honey locked for ever.</summary>
    public override void OnActivate()
    {
        // Loops over a copy because FillWithHoney takes its container out of the set. A resumed
        // routine waits FallSeconds again before it pours.
        foreach (var container in _filling.ToArray())
        {
            StartRoutine(FillWithHoney(container));
        }
        if (m_HoneyLocked)
        {
            StartHoneyUnlockCrtn();
        }
    }

    public void IncreaseHoney()
    {
        if (m_HoneyLocked)
        {
            return;
        }
        // An undisturbed run takes 0.6 seconds to grow, 0.3 to hang and 1 to shrink, then 2 more
        // to unlock, so the next honey can come after about 3.9 seconds.
        m_HoneyRunning = m_HoneyLocked = true;
        TweenAdaptive.Begin(m_HoneyImg).Stop().LocalScale(LongDrip, GrowSeconds).FinishMethod(SpawnDropsAndReset).Go();
        Node.PlaySound(GardensSounds.HoneyRun, SoundDelay, new Volume(1));
    }

    public void BeeHivePeekStopper() => m_BeeHiveClicker.StopPeekAnim();

    public void ToggleHiveClicked(bool clicked)
    {
        // Locks on release as well as on press, so that letting go starts a full unlock delay
        // instead of freeing the honey at once.
        m_HoneyLocked = true;
        m_HiveClicked = clicked;
        if (!clicked)
        {
            StartHoneyUnlockCrtn();
        }
    }

    public void StartHoneyUnlockCrtn()
    {
        // Whichever of the two ends last gets past this test: HoneyRunFinished and the release of
        // the finger both call here after clearing their own flag.
        if (m_HoneyRunning || m_HiveClicked)
        {
            return;
        }
        if (m_DelayedHoneyUnlock is not null)
        {
            // Drops the earlier wait, so the delay counts from the latest call.
            StopRoutine(m_DelayedHoneyUnlock);
        }
        m_DelayedHoneyUnlock = StartRoutine(DelayedHoneyUnlock());
    }

    private static bool HasRoom(LiquidContainer container) =>
        container != null && container.GetLiquidFillRate() < LiquidContainer.Full;

    private void SpawnDropsAndReset()
    {
        m_DripParticles.Play();
        TweenAdaptive
            .Begin(m_HoneyImg)
            .Delay(HangSeconds)
            .LocalScale(NoDrip, ShrinkSeconds)
            .FinishMethod(HoneyRunFinished)
            .Go();
        // With nothing snapped below the hive the list is empty, and the honey drips without
        // filling anything.
        foreach (var container in m_ContainerSH.GetAnySnappedSnapper()?.GetAllBelow<LiquidContainer>() ?? [])
        {
            // The order matters: a full container added to the set would have no routine to take
            // it out, and later drips would skip it.
            if (HasRoom(container) && _filling.Add(container))
            {
                StartRoutine(FillWithHoney(container));
            }
        }
    }

    private IEnumerator FillWithHoney(LiquidContainer container)
    {
        yield return Wait.Seconds(FallSeconds);
        // Asked again each frame, so the pouring also stops when the container is gone or
        // something else has filled it.
        while (HasRoom(container))
        {
            container.ChangeLiquidLevel(HoneyPerFrame, null, null, m_HoneyColor, ignoreDeltaForColor: false);
            yield return null;
        }
        _filling.Remove(container);
    }

    private void HoneyRunFinished()
    {
        m_HoneyRunning = false;
        StartHoneyUnlockCrtn();
    }

    private IEnumerator DelayedHoneyUnlock()
    {
        yield return Wait.Seconds(UnlockSeconds);
        // Checks again after the wait, because a finger may have come down meanwhile. If the wait
        // began at 0 and the press came at 1 second, the lock holds at 2 and the release starts a
        // new wait.
        m_HoneyLocked &= m_HoneyRunning || m_HiveClicked;
        m_DelayedHoneyUnlock = null;
    }
}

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
    private float idleAnimTimer;
    /// <summary>
    /// The clip started last, which may have finished playing since.
    /// </summary>
    private string m_AnimationName = PeekClip;

    public override void OnCreate()
    {
        base.OnCreate();
        PlayPeekAnim();
    }

    public override void OnFrame()
    {
        // The timer stands still while the hive is pressed, because the first test cuts off the
        // subtraction.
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
        outCount = 0;
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        delay -= Clock.Delta;
        if (delay > 0)
        {
            return;
        }
        // Picks bees by their current state, so those below the hive node that are not resting are
        // passed over.
        var sleeper = m_Home
            .GetAllBelow<BeeBehaviourModel>()
            .Select(bee => bee.GetCurModel())
            .OfType<BeeHomeIdlePlacementModel>()
            .FirstOrDefault();
        if (sleeper is not null)
        {
            sleeper.Interupt(new BeeHomeOutPlacementModelParams(delay: 0));
            outCount++;
        }
        // The first bee leaves after 0.2 seconds, the second 2 seconds later, and further ones
        // 0.75 seconds apart. If nobody was asleep, the same delays set the next try.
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
            // Stopping first lets a peek start from its beginning when the last clip was a peek
            // too.
            m_PeekAnim.Stop();
        }
        m_PeekAnim.Play(m_AnimationName = PeekClip);
    }

    public void PlayIdleAnim()
    {
        if (m_AnimationName != IdleClip)
        {
            m_PeekAnim.CrossFade(m_AnimationName = IdleClip, FadeSeconds);
        }
    }

    public void StopPeekAnim()
    {
        PlayIdleAnim();
        idleAnimTimer = idleAnimInterval;
    }
}

/// <summary>What a bee's states ask of the bee. Butterflies share some of those states, but have no hive.</summary>
public static class BeeSteps
{
    /// <summary>
    /// Gives null for a parent that is not a bee, so states shared with butterflies must allow for
    /// it.
    /// </summary>
    public static BeeBehaviourModel? Bee(this PlacementModelBase model) => model.m_Parent as BeeBehaviourModel;

    /// <summary>The bee's hive, if it can fly there.</summary>
    public static BeeHome? Hive(this PlacementModelBase model) =>
        model.Bee()?.GetHome() is { } hive && model.m_Parent.SharesFloorWith(hive.Node.Position.XY) ? hive : null;
}
