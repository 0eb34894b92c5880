/*
 * Steps the owning node's angles towards a target through AdaptiveStep.Turn until the time left is
 * used up. Set arms the channel, OnFirstFrameAfterGo records the starting angles, and Update turns
 * from there each frame. The smoothing values of the base class are not passed to the turn.
 */
namespace Tumbocraft.Services.Utils;

/// <summary>Turns the object the short way to local angles.</summary>
public class LocalRotationTA : TweenAdaptiveEntity<LocalRotationTA>
{
    public bool m_ToRotationEnabled;
    public float m_ToRotationTime;
    public Vec3 m_ToRotation;
    public bool m_ValidateRotation;
    /// <summary>
    /// Running angles, carried from step to step by reference.
    /// </summary>
    public Vec3 m_Rotation;

    public LocalRotationTA Set(Vec3 target, float time) =>
        With((m_ToRotation, m_ToRotationTime, m_ToRotationEnabled) = (target, time, true));

    public LocalRotationTA NoValidateRotation() => With(m_ValidateRotation = false);

    public float ValidateAngle(float angle) => AdaptiveStep.Wrapped(angle, m_ValidateRotation);

    public float GetAngleDifference(float cur, float target) =>
        AdaptiveStep.AngleDifference(cur, target, m_ValidateRotation);

    public override bool IsCompleted() => !m_ToRotationEnabled;

    public override void OnFirstFrameAfterGo() => m_Rotation = Node.Angles;

    public override void Reset()
    {
        base.Reset();
        m_ToRotationEnabled = false;
        m_ToRotationTime = 0;
        // On by default, so NoValidateRotation must be called after New has reset the entity.
        m_ValidateRotation = true;
        m_ToRotation = m_Rotation = Vec3.Zero;
    }

    public override void Update()
    {
        base.Update();
        if (
            m_ToRotationEnabled
            && AdaptiveStep.Turn(Node, ref m_Rotation, m_ToRotation, ref m_ToRotationTime, m_ValidateRotation)
        )
        {
            // Clears the flag before the callback runs, so the callback may call Set again.
            Arrive(out m_ToRotationEnabled);
        }
    }
}
