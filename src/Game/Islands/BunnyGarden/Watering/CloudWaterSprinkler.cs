/*
 * Turns a press on the cloud into rain and its release into a stop. Both go through SetPressed,
 * whose flag m_Spraying decides whether a physics step does anything. While it is set, the steps
 * that fall on the beat do the watering.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The cloud's rain, which falls for as long as a finger squeezes it.</summary>
public class CloudWaterSprinkler : Waterer
{
    public ParticleEmitter m_Particles = null!;
    public bool m_Spraying;
    public Node m_IdleFace = null!;
    public Node m_PressedFace = null!;
    public RandomZigZagEntity? m_ZigZagMovement;

    private AudioElement? m_RainAudio;
    private PhysicsBody[] _bodies = [];

    public override void Init()
    {
        base.Init();
        m_RainAudio = Node.PrepareLoop(MountainSounds.Floor3.CloudRain);
        // Gathered once, inactive bodies included, so the physics steps need no search.
        _bodies = GetAllBelow<PhysicsBody>(includeInactive: true);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        SetPressed(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SetPressed(false);
    }

    public override void OnPhysicsStep()
    {
        if (!m_Spraying)
        {
            return;
        }

        // Runs on each spraying step, off the beat too, and before Water.
        Array.ForEach(_bodies, static body => body.Refresh());
        if (IsOnBeat)
        {
            Water();
        }
    }

    /// <summary>
    /// Sets sound, faces, particles and flag together so that they agree.
    /// </summary>
    public void SetPressed(bool v)
    {
        m_RainAudio?.Pause(!v);
        m_IdleFace.SetActive(!v);
        m_PressedFace.SetActive(v);
        m_Particles.Emitting = m_Spraying = v;
    }
}
