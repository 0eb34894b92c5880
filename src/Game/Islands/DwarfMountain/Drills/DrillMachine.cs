/*
 * Turns a taken seat or a press into a running engine, and a press near the end of the track into
 * drilling. Snap, Release and the press handlers set the clip and the engine loop through
 * RunEngine. RefreshDrill decides whether the drill bites, and SetDrill then swaps the engine loop
 * for the intense and rock loops. While it bites, ActionStay keeps calling the secret room's
 * Drill.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A drill on wheels with a driver's seat; held at the end of its track, it bores into the secret room.</summary>
public class DrillMachine : SnapperHolderAnimation
{
    public const string DrillClip = "DrillMachine_Drill";
    public const string IdleClip = "DrillMachine_Idle";

    private const float FadeSeconds = 1;
    private const float EngineVolume = 0.7f;
    private const float AtTheWall = 0.8f;

    public DiamondsSecretRoom m_SecretRoom = null!;
    public ClipPlayer m_Animation = null!;
    public WheelBarrowBehaviourModel m_Behaviour = null!;
    public CrystalsIC? m_Creator;
    public PhysicsBody? m_FallPlace;
    public List<ParticleEmitter> m_Particles = [];

    private bool m_Drilling;
    private AudioElement? m_EngineAudio;
    private AudioElement? m_EngineIntenseAudio;
    private AudioElement? m_DrillRockAudio;

    public override void Init()
    {
        base.Init();
        m_EngineAudio = Node.PrepareLoop(MountainSounds.Floor1.DrillEngine, new Volume(EngineVolume));
        m_DrillRockAudio = Node.PrepareLoop(MountainSounds.Floor1.DrillRocks);
        m_EngineIntenseAudio = Node.PrepareLoop(MountainSounds.Floor1.DrillEngineIntense);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Drilling = false;
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        RunEngine(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        RunEngine(false);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RunEngine(true);
        // Comes after RunEngine, because a drill that bites at once must pause the engine loop
        // that RunEngine has just started.
        RefreshDrill();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        RefreshDrill();
        if (m_Drilling)
        {
            m_SecretRoom.Drill();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        RefreshDrill();
        // Comes last, because a drill that stops turns the engine loop back on; with an empty seat
        // this call silences it again.
        RunEngine(GetAnySnappedSnapper() != null);
    }

    private void RunEngine(bool on)
    {
        m_Animation.CrossFade(on ? DrillClip : IdleClip, FadeSeconds);
        m_EngineAudio?.Pause(!on);
    }

    private void RefreshDrill() =>
        SetDrill(m_Pressed && !m_SecretRoom.IsOn() && m_Behaviour.GetCurAnimationPosition() > AtTheWall);

    private void SetDrill(bool drilling)
    {
        // ActionStay comes here repeatedly, so only a change may touch the loops and emitters.
        if (drilling == m_Drilling)
        {
            return;
        }

        m_EngineAudio?.Pause(drilling);
        m_DrillRockAudio?.Pause(!drilling);
        m_EngineIntenseAudio?.Pause(!drilling);
        m_Drilling = drilling;
        foreach (var effect in m_Particles)
        {
            Misc.EnableEmission(effect, drilling);
        }
    }
}
