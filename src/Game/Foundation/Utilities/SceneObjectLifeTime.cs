namespace Marrowvale.Game.Foundation;

/// <summary>Removes its object after a time, and can end its particles some time before.</summary>
public class SceneObjectLifeTime : Component
{
    /// <summary>If negative, particles are let out to the end.</summary>
    public float EmitingTime = -1;
    public float LifeTime = 3;

    private bool m_Stoppped;
    private float m_StopEmitingTime;
    private float m_DestroyTime;

    public override void OnFirstFrame()
    {
        if (EmitingTime < 0)
        {
            EmitingTime = LifeTime + 1;
        }

        (m_DestroyTime, m_StopEmitingTime) = (Clock.Time + LifeTime, Clock.Time + EmitingTime);
    }

    public override void OnFrame()
    {
        if (Clock.Time > m_DestroyTime)
        {
            SceneObjectHelper.SafeDestroyObject(Node);
        }
        else if (Clock.Time > m_StopEmitingTime)
        {
            StopEmmiting_Internal();
        }
    }

    public void StopEmmiting_Internal()
    {
        if (!m_Stoppped)
        {
            SetEmiting(false);
            m_Stoppped = true;
        }
    }

    public void SetEmiting(bool e) =>
        AdvancedBehaviour_Old.StaticRunChilds<ParticleEmitter>(this, emitter => Misc.EnableEmission(emitter, e));
}
