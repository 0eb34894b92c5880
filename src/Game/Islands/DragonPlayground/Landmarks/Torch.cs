/*
 * Toggles a torch between burning and out, by touch or from saved state. Touch, reset and load all
 * go through ToggleTorch, which keeps the flag, the emitters, the glow and the smoke in step.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A burning torch; one that is out saves nothing.</summary>
public class TorchMicroSaveData : StateMicroSaveData
{
    public bool Flame;
}

/// <summary>A torch that a touch lights and puts out.</summary>
public class Torch : InteractableObject
{
    public const string SmokeName = "GoOutParticle";

    private const float GlowSeconds = 0.5f;

    public Node m_GlowParent = null!;
    public SoundType m_OnSound;
    public SoundType m_OffSound;

    [Transient]
    public bool m_Flaming;

    private Node? m_SmokeParticles;

    public override void Init() => m_SmokeParticles = Node.Find(SmokeName);

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        ToggleTorch(!m_Flaming, silent: false);
    }

    public override void ResetState() => ToggleTorch(false, silent: true);

    public override StateMicroSaveData? GetState() => m_Flaming ? new TorchMicroSaveData { Flame = true } : null;

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is TorchMicroSaveData saved)
        {
            ToggleTorch(saved.Flame, silent: true);
        }
    }

    public void ToggleTorch(bool on, bool silent)
    {
        // A call that changes nothing stops here, so resetting a torch that is already out gives
        // no smoke.
        if (on == m_Flaming)
        {
            return;
        }

        m_Flaming = on;
        if (!silent)
        {
            // Silent mutes only the sound; the glow still scales over half a second and the smoke
            // still plays.
            Node.PlaySound(on ? m_OnSound : m_OffSound);
        }

        // The smoke is left out because it belongs to going out, and is started on its own below.
        Node.SetEmitting(on, except: m_SmokeParticles);
        TweenLocalScale.Begin(m_GlowParent, GlowSeconds, on ? Vec3.One : Vec3.Zero, null, UITweener.Method.EaseIn);
        if (!on)
        {
            m_SmokeParticles?.Get<ParticleEmitter>()?.Play();
        }
    }
}
