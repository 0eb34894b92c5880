/*
 * Adds particles and a sound to the base class's delay, following and time limit. The base calls
 * CreateObject at most once, after the delay, then SetPosition on later passes; the manager drops
 * the entity when LateUpdate gives false.
 */
namespace Marrowvale.Game.Props;

/// <summary>One celebration, which follows the thing it is about.</summary>
public class AchievementEntity(AchievementManagerSourceEntity source) : TrackingManagerEntityBase
{
    private const float FadeSeconds = 5;
    private const float Never = float.MaxValue / 2;

    private readonly AchievementManagerSourceEntity m_Source = source;
    private Node? m_ParticlesSceneObject;

    public Node? GetSceneObject() => m_ParticlesSceneObject;

    public override void CreateObject()
    {
        m_ParticlesSceneObject = ParticleManager.CreateEffect(
            m_Source.m_VisualEffect,
            m_Position,
            m_Source.m_TimeLength
        );
        m_ParticlesSceneObject?.SetParent(m_Parent);
        SoundManager.Instance.CreateAudio(m_Source.m_AudioEffect, delay: 0, loop: false, m_Parent, inGame: false);
    }

    public override void SetPosition(Vec3 position) => m_ParticlesSceneObject.OrNull()?.Position = position;

    /// <summary>A running one lets its particles fade; a waiting one never starts.</summary>
    public override void Kill()
    {
        if (m_ParticlesSceneObject == null)
        {
            base.Kill();
            // base.Kill makes the elapsed time about float.MaxValue, which exceeds this delay, so
            // the next pass removes the entity; being above zero, the delay also keeps that pass
            // from starting the effect.
            m_Delay = Never;
            return;
        }
        AdvancedBehaviour_Old.StaticRunChilds<ParticleEmitter>(
            m_ParticlesSceneObject,
            emitter => Misc.EnableEmission(emitter, false)
        );
        m_Time = Clock.Time;
        m_Length = FadeSeconds;
    }
}
