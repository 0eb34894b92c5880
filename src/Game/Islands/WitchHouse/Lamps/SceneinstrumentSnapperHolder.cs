/*
 * Runs a stage instrument that plays while a character is seated at it. Snapping, releasing and
 * resetting all end in Run, which sets m_SnappedRun and switches the looping clip, the band's
 * sound, the departing parts and the two object lists to match. While that flag is set, the
 * physics step counts down a timer for each flourish. Deactivation only silences the band and
 * leaves the flag alone, so activation can take the music up again.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>An instrument on the stage: whoever is put at it plays along with the band.</summary>
public class SceneinstrumentSnapperHolder : SnapperHolderAnimation
{
    private const int UsualSpot = 0;
    private const int ShrunkSpot = 1;
    private const int GrownSpot = 2;
    private const int GiantSpot = 3;

    /// <summary>Small flourishes, each of which comes at random intervals during the music.</summary>
    public PlayAnimationOnceOnDown[] m_Animations = [];
    public float m_MinTime;
    public float m_MaxTime;
    public ClipPlayer m_CompositionAnimation = null!;
    public InstrumentMusicType m_MusicType;
    public SoundType m_Sound;
    public Node[] m_ObjectsToEnableOnSnap = [];
    public Node[] m_ObjectsToDisableOnSnap = [];
    public float m_Panning;
    /// <summary>
    /// Seconds left until each flourish, index for index with m_Animations.
    /// </summary>
    private float[] m_Times = [];
    private bool m_SnappedRun;
    private MusicBandAudioClass? m_Band;

    public override void Init()
    {
        base.Init();
        // The band and the timers are made before Run(null) puts the instrument in its silent
        // state.
        m_Band = new MusicBandAudioClass(Node, m_Sound, m_MusicType, m_Panning);
        m_Times = new float[m_Animations.Length];
        for (var i = 0; i < m_Times.Length; i++)
        {
            RandomizeTime(i);
        }
        Run(null);
    }

    public override void OnActivate()
    {
        if (m_SnappedRun)
        {
            // The clip stopped when the floor was left.
            m_CompositionAnimation.Play();
            m_Band?.On();
        }
    }

    public override void OnDeactivate() => m_Band?.Off();

    public override void OnPhysicsStep()
    {
        // The timers stand still while nobody plays, and go on from where they stopped with the
        // next player.
        for (var i = 0; m_SnappedRun && i < m_Times.Length; i++)
        {
            m_Times[i] -= Clock.PhysicsDelta;
            if (m_Times[i] <= 0)
            {
                m_Animations[i].Run();
                RandomizeTime(i);
            }
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        Run(null);
    }

    /// <summary>There is room for one, on the spot that suits its size.</summary>
    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        if (GetAnySnappedSnapper() != null)
        {
            return NoSpot;
        }
        if (snapper == null)
        {
            return base.GetFreeSpotIndex(null);
        }

        // Magic size is tested before build: size -1 gives spot 1 and size 1 gives spot 2, even
        // for a giant. Any other size, or no size decision at all, gives spot 3 to a giant and
        // spot 0 to the rest.
        return snapper.Get<BehaviourDecisionBase>()?.Get<MagicSizeDecisionType>()?.m_Size switch
        {
            -1 => ShrunkSpot,
            1 => GrownSpot,
            _ => snapper.Node.Has<GiantCharacter>() ? GiantSpot : UsualSpot,
        };
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        // A snapper without a CharacterBase yields null here, so it takes the place but the
        // instrument stays silent.
        Run(snapper.Get<CharacterBase>());
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Run(null);
    }

    /// <summary>Strikes up with a player, and stops without one.</summary>
    public void Run(CharacterBase? character)
    {
        m_SnappedRun = character != null;
        // Stopping first means a new player starts the clip afresh.
        m_CompositionAnimation.Stop();
        if (character != null)
        {
            m_CompositionAnimation.Play();
            m_Band?.On();
            RunChilds<DepartObject>(part => part.Move(character.Node, character is GiantCharacter));
        }
        else
        {
            m_Band?.Off();
            RunChilds<DepartObject>(part => part.MoveBack());
        }
        Array.ForEach(m_ObjectsToEnableOnSnap, part => part.SetActive(m_SnappedRun));
        Array.ForEach(m_ObjectsToDisableOnSnap, part => part.SetActive(!m_SnappedRun));
    }

    public void RandomizeTime(int index) => m_Times[index] = Rng.Range(m_MinTime, m_MaxTime);
}
