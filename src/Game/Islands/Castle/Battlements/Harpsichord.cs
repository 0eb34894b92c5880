/*
 * Keeps a looping tune going for as long as the chair has a sitter, and lets the lid set its
 * volume and the size of the notes that fly out. The chair drives the music: taking the seat
 * resumes the loop and starts the particles, and leaving it stops both. The lid can be worked
 * whether or not anybody plays.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>Plays while somebody sits at it, loudly with its lid open. On means open.</summary>
public class Harpsichord : Simple2StateObjectWithActionDown
{
    public const string OpenedParameter = "Opened";

    private const float ClosedVolume = 0.25f;
    private const float ClosedNoteScale = 0.5f;
    private const float JumpSpeed = 1000;
    private const float NoteLifetime = 1.6f;
    private const float NoteSpeed = 0.44f;
    private const float NoteSize = 0.3f;

    public StateAnimator m_Animator = null!;
    public ParticleEmitter m_MusicParticles = null!;

    private AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.Floor3.Klavesinas1, new Volume(ClosedVolume));
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Animator.SetBool(OpenedParameter, on);
        // A silent change jumps to the lid's new pose; an audible one plays at normal speed.
        m_Animator.Speed = silent ? JumpSpeed : 1;
        ScaleParticleSystem(on ? 1 : ClosedNoteScale);
        if (!silent)
        {
            MatchVolumeToLid();
            Node.PlaySound(on ? CastleSounds.Floor3.PianoOpen : CastleSounds.Floor3.PianoClose);
        }
    }

    public void ScaleParticleSystem(float factor)
    {
        // With the lid closed, the factor 0.5 gives a lifetime of 0.8 and a speed of 0.22, so at
        // constant speed a note covers about 0.18 instead of 0.7, a quarter of the way.
        m_MusicParticles.Lifetime = NoteLifetime * factor;
        m_MusicParticles.StartSpeed = NoteSpeed * factor;
        m_MusicParticles.StartSize = NoteSize * factor;
    }

    public void PlayMusic(bool play)
    {
        m_Audio?.Pause(!play);
        // Needed here because a silent change of the lid leaves the volume as it was.
        MatchVolumeToLid();
    }

    private void MatchVolumeToLid() => m_Audio?.SetParameter(new Volume(m_On ? 1 : ClosedVolume));
}

/// <summary>The harpsichord's chair: it seats one player, on a spot that suits their size.</summary>
public class HarpsichordChairSHA : SnapperHolderAnimation
{
    private const int UsualSpot = 0;
    private const int EnlargedSpot = 1;
    private const int GiantSpot = 2;

    public Harpsichord m_Harpsichord = null!;
    public ParticleEmitter m_Particles = null!;

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        if (GetSnappedCount() > 0)
        {
            return NoSpot;
        }
        if (snapper == null)
        {
            return base.GetFreeSpotIndex(snapper);
        }
        // Magic size is asked first, so an enlarged giant gets the enlarged spot. Where a sitter
        // has no such decision, the comparison with null is false and the giant check decides.
        if (snapper.Get<BehaviourDecisionBase>()?.Get<MagicSizeDecisionType>()?.GetSizeEffect() > 0)
        {
            return EnlargedSpot;
        }
        return snapper.Node.Has<GiantCharacter>() ? GiantSpot : UsualSpot;
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Harpsichord.PlayMusic(true);
        m_Particles.Play();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Harpsichord.PlayMusic(false);
        m_Particles.Stop();
    }
}
