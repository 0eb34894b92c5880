/*
 * Starts one box's wobble after another, in a shuffled order that Init fixes from the boxes
 * allowed to animate at that moment. Call Init again when those permissions change, as the list is
 * not updated otherwise.
 */
namespace Marrowvale.Game.Features;

/// <summary>Lets the calendar's waiting boxes wobble in turn.</summary>
public class CalendarItemAnimationHandler : Component
{
    private const float LoneBoxRest = 2;

    public List<CalendarItemAnimation> m_BoxList = [];

    private List<CalendarItemAnimation> m_AnimatingBoxList = [];
    private CalendarItemAnimation? m_CurrentAnimating;
    private int m_Index;
    private float m_AdditionalDelay;

    public void Init()
    {
        m_AnimatingBoxList = m_BoxList.FindAll(box => box.CanAnimate());
        Misc.Shuffle(m_AnimatingBoxList);
    }

    public override void OnPhysicsStep()
    {
        // The delay runs down only while no box is playing, because the subtraction is skipped
        // until then; a lone box thus rests two full seconds after its wobble.
        if (m_CurrentAnimating?.IsPlaying() != true && (m_AdditionalDelay -= Clock.PhysicsDelta) <= 0)
        {
            StartAnimation();
        }
    }

    public void StartAnimation()
    {
        var count = m_AnimatingBoxList.Count;
        if (count == 0)
        {
            return;
        }

        // The list may have become shorter since the last wobble.
        m_CurrentAnimating = m_AnimatingBoxList[m_Index % count];
        m_CurrentAnimating.PlayRandom();
        m_Index = (m_Index + 1) % count;
        if (count == 1)
        {
            m_AdditionalDelay = LoneBoxRest;
        }
    }
}
