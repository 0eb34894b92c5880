/*
 * Pours while m_IsOpen is set: a routine adds one frame's worth of liquid to each listed container
 * that still wants more. Collider events keep that list, while touches, activation, loading and
 * reset go through SetPouring, which switches the stream node, loop sound, particles and routine
 * together. Set m_IsOpen before calling SetPouring(true), because the routine starts only if the
 * flag is already set.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A tap: a touch opens or closes it, and while it runs it fills whatever is held under it.</summary>
public class WaterStream : InteractableObject
{
    private const float ThousandthsPerSecond = 500;

    public SoundType m_LoopSoundType;

    /// <summary>Active while the tap is open.</summary>
    public Node m_LiquidStream = null!;

    /// <summary>Its start colour is the colour of the liquid.</summary>
    public ParticleEmitter m_Flow = null!;
    public LiquidParameters? m_LiquidParameters;
    public bool m_IsOpen;

    /// <summary>Each container in the stream, once.</summary>
    protected readonly List<LiquidContainer> m_Containers = [];
    protected AudioElement? m_AudioLoop;

    /// <summary>
    /// Adding 0.5 before the cast rounds to the nearest thousandth: a frame of 0.016 s gives 8, and
    /// one shorter than 0.001 s gives 0.
    /// </summary>
    protected static int AmountThisFrame => (int)(Clock.Delta * ThousandthsPerSecond + 0.5f);

    public override void Init()
    {
        base.Init();
        m_AudioLoop = Node.PrepareLoop(m_LoopSoundType);
    }

    public override void OnActivate() => SetPouring(m_IsOpen, silent: true);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        TogglePouring();
    }

    /// <summary>
    /// Except also drops repeats within the body's own containers, and the spread finishes reading
    /// m_Containers before AddRange changes it.
    /// </summary>
    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) =>
        m_Containers.AddRange([.. p.GetRoot().GetAll<LiquidContainer>().Except(m_Containers)]);

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider) =>
        StaticRun<LiquidContainer>(p.GetRoot(), container => m_Containers.Remove(container));

    public override void ResetState()
    {
        base.ResetState();
        m_Containers.Clear();
        StopAllRoutines();
        SetPouring(false, silent: true);
        m_IsOpen = false;
        m_LiquidParameters = null;
    }

    /// <summary>The record has no fields: that there is one means "open".</summary>
    public override void ApplyState(StateMicroSaveData data)
    {
        m_IsOpen = true;
        SetPouring(true, silent: true);
        StartFillIfNeeded();
    }

    public override StateMicroSaveData? GetState() => m_IsOpen ? new StateMicroSaveData() : null;

    public virtual void TogglePouring()
    {
        m_IsOpen = !m_IsOpen;
        SetPouring(m_IsOpen, silent: false);
        StartFillIfNeeded();
    }

    public virtual IEnumerator FillLiquidContainerMethod()
    {
        while (true)
        {
            yield return null;
            // FindAll builds a new list, so m_Containers may change during the loop, and fullness
            // is tested afresh each frame.
            foreach (var container in m_Containers.FindAll(WantsMore))
            {
                container.ChangeLiquidLevel(AmountThisFrame, null, m_LiquidParameters, m_Flow.StartColour, false);
            }
        }
    }

    public virtual void SetPouring(bool value, bool silent)
    {
        m_LiquidStream.SetActive(value);
        m_AudioLoop?.Pause(!value);
        if (value)
        {
            m_Flow.Play();
            StartFillIfNeeded();
        }
        else
        {
            m_Flow.Stop();
            StopAllRoutines();
        }
    }

    public virtual void SetLiquidParameters(LiquidParameters? parameters) => m_LiquidParameters = parameters?.GetCopy();

    public void StartFillIfNeeded()
    {
        // Stopping first keeps a single fill routine: opening through TogglePouring gets here
        // twice, and two routines would pour double.
        StopAllRoutines();
        if (m_IsOpen)
        {
            StartRoutine(FillLiquidContainerMethod());
        }
    }

    /// <summary>
    /// An unlimited taker reports 0 and so never counts as full, while an unlimited giver reports
    /// Full and is left out.
    /// </summary>
    protected static bool WantsMore(LiquidContainer container) =>
        container != null
        && container.Parameters.m_CanTakeFrom.Contains(LiquidContainerType.FoodSourceContainer)
        && container.GetLiquidFillRate() < LiquidContainer.Full;
}
