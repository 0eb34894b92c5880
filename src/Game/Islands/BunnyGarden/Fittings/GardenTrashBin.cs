/*
 * Runs a bin whose m_Open flag holds the state of its lid. A tap flips the flag, a recyclable
 * thing held over the bin sets it, and a loaded state replaces it; each path then calls ToggleBin
 * for the sound and the swing. Alongside, a simulation entity is created after loading, moved to
 * the bin's place every tenth physics step and stopped at teardown.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The garden's bin, whose lid opens to a tap, or for rubbish that is carried over it.</summary>
public class GardenTrashBin : TrashCan
{
    private const float Range = 3;
    private const int StepsBetweenLooks = 10;
    private const float OpenDegrees = -30;
    private const float SwingSeconds = 0.5f;

    /// <summary>The lid.</summary>
    public Node m_RotationObj = null!;

    /// <summary>The sound of an open lid, as it shuts.</summary>
    public SoundType m_OpenSound = CastleSounds.Null;

    /// <summary>The sound of a closed lid, as it opens.</summary>
    public SoundType m_CloseSound = CastleSounds.Null;
    public bool m_Open;

    private readonly DynamicSimulationEntity m_DynamicSimulations = new(
        PhysicsBodyType.Click,
        PhysicsBodyType.Click,
        range: Range
    );
    private int m_FrameCounter;

    public override void PostLoad()
    {
        base.PostLoad();
        m_DynamicSimulations.Create(Node.Position.XY, Node);
    }

    public override void OnPhysicsStep()
    {
        if (++m_FrameCounter >= StepsBetweenLooks)
        {
            m_DynamicSimulations.Update(Node.Position.XY);
            m_FrameCounter = 0;
        }
    }

    public override void OnTearDown()
    {
        m_DynamicSimulations.Stop(Node.Position.XY, Node);
        base.OnTearDown();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        ToggleBin(m_Open = !m_Open);
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        base.ColliderEnters(p, ownCollider);
        // The thing must be recyclable and still held as it enters. The check for a shut lid keeps
        // a second thing from playing the sound again.
        if (!m_Open && p.GetRoot().Get<DynamicObject>() is { m_CanRecycle: true, m_Pressed: true })
        {
            ToggleBin(m_Open = true);
        }
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Open };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            ToggleBin(m_Open = saved.ValueB);
        }
    }

    /// <summary>
    /// Callers set m_Open first, because the sound is chosen by the field and the angle by the
    /// argument. Stop cuts short a swing under way, so the lid turns on from its present angle.
    /// </summary>
    public void ToggleBin(bool open)
    {
        Log.Info($"GardenTrashBin toogle {open}");
        Node.PlaySound(m_Open ? m_CloseSound : m_OpenSound);
        TweenAdaptive.Begin(m_RotationObj).Stop().LocalRotation(new(0, 0, open ? OpenDegrees : 0), SwingSeconds).Go();
    }
}
