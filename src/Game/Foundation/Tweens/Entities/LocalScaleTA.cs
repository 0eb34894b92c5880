/*
 * Steps the owning node's local scale towards a target, with the smoothing of the base class. Set
 * arms it, and Update moves it until MoveVector3 reports arrival.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>Grows or shrinks the object to a local scale.</summary>
public class LocalScaleTA : TweenAdaptiveEntity<LocalScaleTA>
{
    public bool m_ToScaleEnabled;
    public float m_ToScaleTime;
    public Vec3 m_ToScale;

    public LocalScaleTA Set(Vec3 target, float time) =>
        With((m_ToScale, m_ToScaleTime, m_ToScaleEnabled) = (target, time, true));

    public override bool IsCompleted() => !m_ToScaleEnabled;

    public override void Reset()
    {
        base.Reset();
        m_ToScaleEnabled = false;
        m_ToScaleTime = 0;
        m_ToScale = Vec3.Zero;
    }

    public override void OnFirstFrameAfterGo()
    {
        // Without a target m_ToScale is zero or left over from an earlier move, so there is
        // nothing to flip towards.
        if (m_ToScaleEnabled)
        {
            AdaptiveStep.FlipTowards(Node, m_ToScale);
        }
    }

    public override void Update()
    {
        base.Update();
        if (!m_ToScaleEnabled)
        {
            return;
        }
        var scale = Node.LocalScale;
        var arrived = MoveVector3(ref scale, m_ToScale, ref m_ToScaleTime, Clock.Delta);
        // Written before Arrive, so the finish callback sees this step's scale.
        Node.LocalScale = scale;
        if (arrived)
        {
            Arrive(out m_ToScaleEnabled);
        }
    }
}
