/*
 * SnapSilent starts the swinging clip, the creak and the call to the chicks, and Release undoes
 * all three. The creak is prepared once in Init and afterwards only paused or resumed.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A swing that goes by itself, creaking, for as long as somebody sits on it.</summary>
public class Swing : SnapperHolderAnimation
{
    public const string LoopClip = "SwingLoop";
    public const string IdleClip = "SwingIdle";

    private const float StartSeconds = 1.3f;
    private const float ResumeSeconds = 0.1f;
    private const float StopSeconds = 0.01f;
    private const float CreakVolume = 0.75f;

    public ClipPlayer m_Animation = null!;
    public HorseSnapDirection m_Direction;

    protected AudioElement? m_AudioLoop;

    public override void Init()
    {
        base.Init();
        m_AudioLoop = Node.PrepareLoop(MountainSounds.Floor3.Swings, new Volume(CreakVolume));
    }

    public override void OnActivate()
    {
        if (GetAnySnappedSnapper() != null)
        {
            // Blends in over 0.1 seconds, not the 1.3 of a fresh start, as the rider was already
            // swinging.
            m_Animation.CrossFade(LoopClip, ResumeSeconds);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_AudioLoop?.Pause(true);
    }

    public override void Snap(Snapper snapper)
    {
        // The rider is turned before the base class begins the snap, so it already faces the right
        // way on its way in.
        m_Direction.Turn(snapper);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Animation.CrossFade(LoopClip, StartSeconds);
        m_AudioLoop?.Pause(false);
        m_Direction.Turn(snapper);
        RestBees(snapper);
        CallChicks(snapper, true, snapper.Node.Position.XY);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animation.CrossFade(IdleClip, StopSeconds);
        m_AudioLoop?.Pause(true);
        CallChicks(snapper, false, Vec2.Zero);
    }

    /// <summary>
    /// Only riders that are an IPathWalker call chicks, and nothing happens without a GroundPath.
    /// On release the position is just a zero filler beside the false flag.
    /// </summary>
    private static void CallChicks(Snapper rider, bool call, Vec2 to) =>
        rider.Run<IPathWalker>(bird => GroundPath.Instance.OrNull()?.SetDragPosition(call, bird.GetChickenType(), to));
}
