/*
 * ActionStay adds 25 a second, times m_Direction, to the signed speed m_CurDirection, and OnFrame
 * takes 20 a second off it. A steady hold with direction 1 thus gains 5 a second, and a release
 * lets it run down. Wind turns the speed into a clip position from 0 to 1.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A button that winds a clip along while it is held, gathering speed, and lets it coast to a stop.</summary>
public class OptiMomentAnimationButton : PushUpInsideDoubleImageButton
{
    /// <summary>How fast it slows down.</summary>
    protected const float Drag = 20;

    private const float Push = 25;
    private const float NoDirection = 0.00001f;

    public OptiMomentFactorAnimation m_Animation = null!;
    public float m_Speed;
    public float m_Direction;
    public float m_CurDirection;

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_CurDirection += m_Direction * Push * Clock.Delta;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        MoveStop();
    }

    public override void OnFrame()
    {
        if (MathF.Abs(m_Direction) > NoDirection)
        {
            Wind();
        }
        m_CurDirection = Maths.MoveTowards(m_CurDirection, 0, Drag * Clock.Delta);
    }

    public virtual void MoveMade() { }

    public virtual void MoveStop() { }

    private void Wind()
    {
        var before = m_Animation.GetF();
        var after = Maths.Clamp01(before + m_CurDirection * m_Speed * Clock.Delta);
        m_Animation.SetF(after);
        // Speed left over at either end would first have to be worked off before a push the other
        // way could move the clip.
        if ((after, m_CurDirection) is (1, > 0) or (0, < 0))
        {
            m_CurDirection = 0;
        }

        // This also runs while nothing moves, so MoveStop must bear being called frame after
        // frame.
        if (after != before)
        {
            MoveMade();
        }
        else
        {
            MoveStop();
        }
    }
}
