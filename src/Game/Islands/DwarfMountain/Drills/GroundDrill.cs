/*
 * Switches the drill between its working and idle clips as it is pressed and let go, and steers
 * two loops made in Init. A press plays the engine loop alone; when it ends, both loops stop if
 * the handle is empty and both sound if somebody hangs there. The getters let the handle's own
 * class resume the loops when a character snaps on.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The dwarves' road drill, which hammers while it is pressed and throws up dust from the ground.</summary>
public class GroundDrill : InteractableObject
{
    public const string m_IdleAnimation = "GroundDrill_Idle";
    public const string m_ProcesseAnimation = "GroundDrill_Process";
    private const int DustPerBlow = 10;

    public ClipPlayer m_Animation = null!;

    /// <summary>The dust at the tip.</summary>
    public ParticleEmitter m_Particles = null!;

    /// <summary>The handle, which holds a character.</summary>
    public SnapperHolder m_DrillCSH = null!;

    private AudioElement? m_DrillEngine;
    private AudioElement? m_DrillSmashLoop;

    public override void Init()
    {
        base.Init();
        m_DrillEngine = Node.PrepareLoop(MountainSounds.Floor1.AsphaltDrill);
        m_DrillSmashLoop = Node.PrepareLoop(MountainSounds.Floor1.AsphaltDrillSmashLoop);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Play(m_ProcesseAnimation);
        m_DrillEngine?.Pause(false);
        m_DrillSmashLoop?.Pause(true);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        m_Animation.Play(m_IdleAnimation);
        if (m_DrillCSH.GetAnySnappedSnapper() == null)
        {
            StopAllAudio();
        }
        else
        {
            // The engine loop is left running from the press, so a hanging character hears both.
            m_DrillSmashLoop?.Pause(false);
        }
        base.ActionUp(mousePosition);
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        // The key is not looked at, so each key frame counts as a blow, but dust and sound come
        // only if ground lies at the tip's X and Y.
        if (ColliderQuery.At(m_Particles.Node.Position.XY, GroundLayers.GroundMask) != null)
        {
            m_Particles.Emit(DustPerBlow);
            Node.PlaySound(MountainSounds.Floor1.AsphaltDrillSmash);
        }
    }

    public void StopAllAudio()
    {
        m_DrillEngine?.Pause(true);
        m_DrillSmashLoop?.Pause(true);
    }

    public AudioElement? GetDrillAudio() => m_DrillEngine;

    public AudioElement? GetDrillSmashLoopAudio() => m_DrillSmashLoop;
}
