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

    private static readonly Vec3 LongDrip = new(1, 2, 1);
    private static readonly Vec3 NoDrip = new(1, 0, 1);

    public Rgba m_HoneyColor;
    public Node m_HoneyImg = null!;
    public ParticleEmitter m_DripParticles = null!;
    public SnapperHolder m_ContainerSH = null!;
    public BeeRushComponent m_BeeHiveClicker = null!;

    private readonly HashSet<LiquidContainer> _filling = [];
    private bool m_HoneyRunning;
    private bool m_HiveClicked;
    private bool m_HoneyLocked;
    private Routine? m_DelayedHoneyUnlock;

    /// <summary>Leaving the floor ends the routines, which would keep the honey locked for ever.</summary>
    public override void OnActivate()
    {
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
        m_HoneyRunning = m_HoneyLocked = true;
        TweenAdaptive.Begin(m_HoneyImg).Stop().LocalScale(LongDrip, GrowSeconds).FinishMethod(SpawnDropsAndReset).Go();
        Node.PlaySound(GardensSounds.HoneyRun, SoundDelay, new Volume(1));
    }

    public void BeeHivePeekStopper() => m_BeeHiveClicker.StopPeekAnim();

    public void ToggleHiveClicked(bool clicked)
    {
        m_HoneyLocked = true;
        m_HiveClicked = clicked;
        if (!clicked)
        {
            StartHoneyUnlockCrtn();
        }
    }

    public void StartHoneyUnlockCrtn()
    {
        if (m_HoneyRunning || m_HiveClicked)
        {
            return;
        }
        if (m_DelayedHoneyUnlock is not null)
        {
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
        foreach (var container in m_ContainerSH.GetAnySnappedSnapper()?.GetAllBelow<LiquidContainer>() ?? [])
        {
            if (HasRoom(container) && _filling.Add(container))
            {
                StartRoutine(FillWithHoney(container));
            }
        }
    }

    private IEnumerator FillWithHoney(LiquidContainer container)
    {
        yield return Wait.Seconds(FallSeconds);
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
        m_HoneyLocked &= m_HoneyRunning || m_HiveClicked;
        m_DelayedHoneyUnlock = null;
    }
}
