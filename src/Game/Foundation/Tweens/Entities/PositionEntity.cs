/*
 * Steps a position towards its target, leaving it to the subclass's Place to say which position is
 * read and written. Place is read afresh each frame, so a move made by other code becomes the new
 * starting point.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>What the local and the world position channel share.</summary>
public abstract class PositionEntity<T> : TweenAdaptiveEntity<T>
    where T : PositionEntity<T>
{
    public bool m_ToPositionEnabled;
    public float m_ToPositionTime;
    public Vec3 m_ToPosition;
    public float m_ToPositionMul;
    public float m_ToPositionVel;
    public bool m_PositionAdaptivity;

    protected abstract Vec3 Place { get; set; }

    public T Set(Vec3 target, float time) =>
        With((m_ToPosition, m_ToPositionTime, m_ToPositionEnabled) = (target, time, true));

    public T DontUseAdaptivity() => With(m_PositionAdaptivity = false);

    public override bool IsCompleted() => !m_ToPositionEnabled;

    public override void Reset()
    {
        base.Reset();
        m_ToPositionEnabled = false;
        m_ToPositionTime = 0;
        m_ToPosition = Vec3.Zero;
        // Must not be 0, or the scaled delta would be 0 and no time would pass.
        m_ToPositionMul = 1;
        m_ToPositionVel = 0;
        m_PositionAdaptivity = true;
    }

    public override void Update()
    {
        base.Update();
        if (!m_ToPositionEnabled)
        {
            return;
        }
        var place = Place;
        var delta = Clock.Delta * m_ToPositionMul;
        // Raised after delta is taken, so it counts from the next step: with velocity 2 and frames
        // of 0.1 s the deltas are 0.1, 0.12, 0.14.
        m_ToPositionMul += Clock.Delta * m_ToPositionVel;
        var arrived = MoveVector3(ref place, m_ToPosition, ref m_ToPositionTime, delta);
        Place = place;
        if (arrived)
        {
            Arrive(out m_ToPositionEnabled);
        }
    }
}
