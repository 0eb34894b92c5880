/*
 * Gives sounds to the trip that CameraPointMover runs, by overriding its three hooks. The up
 * sounds and the first predistance serve the way out, the down sounds and the second predistance
 * the way back. SetAudioParams has to be called before the delay runs out, as the first sound is
 * chosen then.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A trip to a station that sounds like a lift: one sound on leaving, one at or shortly before arrival.</summary>
public class CameraPointMoverWithAudio : CameraPointMover
{
    public SoundType m_Up1;
    public SoundType m_Up2;
    public SoundType m_Down1;
    public SoundType m_Down2;
    public bool m_DChecked;
    public bool m_DChecked2;
    public float m_Predistance;
    public float m_Predistance2;

    public void SetAudioParams(
        SoundType liftup1,
        SoundType liftup2,
        SoundType liftdown1,
        SoundType liftdown2,
        float predistance,
        float predistance2
    )
    {
        m_Up1 = liftup1;
        m_Up2 = liftup2;
        m_Down1 = liftdown1;
        m_Down2 = liftdown2;
        m_Predistance = predistance;
        m_Predistance2 = predistance2;
    }

    public override void StartMoveAudio(bool e) => Play(e ? m_Down1 : m_Up1);

    public override void EndMoveAudio(bool e)
    {
        // A positive predistance leaves the second sound to CheckD. With 0, CheckD's test never
        // holds, as no distance is below 0, so the sound is played here.
        if ((e ? m_Predistance2 : m_Predistance) <= 0)
        {
            Play(e ? m_Down2 : m_Up2);
        }
    }

    public override void CheckD(float d, bool e)
    {
        // A reference to the flag itself, so that setting it below is remembered; otherwise the
        // sound would start anew at every later step.
        ref var played = ref e ? ref m_DChecked2 : ref m_DChecked;
        if (!played && d < (e ? m_Predistance2 : m_Predistance))
        {
            played = true;
            Play(e ? m_Down2 : m_Up2);
        }
    }

    private void Play(SoundType sound)
    {
        SoundManager.Instance.StopEveryNotLoopedAudio(Node);
        SoundManager.Instance.CreateAudio(sound, delay: 0, loop: false, Node, inGame: false);
    }
}
