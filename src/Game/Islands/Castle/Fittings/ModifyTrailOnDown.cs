namespace Marrowvale.Game.Islands.Castle;

/// <summary>Shortens a thing's trail when it is picked up, until it is put into a holder or a hand.</summary>
public class ModifyTrailOnDown : InteractableObject
{
    private const float SecondsToArrive = 0.3f;

    /// <summary>The emitter on whose node the trail is; left empty, this node's.</summary>
    public ParticleEmitter? m_Particles;
    public float m_NormalValue = 0.5f;
    public float m_DownValue = 0.1f;

    private TrailView? m_Trail;

    public override void Init()
    {
        base.Init();
        m_Particles ??= Get<ParticleEmitter>();
        m_Trail = m_Particles?.Get<TrailView>();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Trail?.Lifetime = m_DownValue;
    }

    /// <summary>The trail asks later, since holders and hands take a thing only after the release.</summary>
    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        CallLater(ResetIfPutAway, SecondsToArrive);
    }

    public void ResetTrailLife() => m_Trail?.Lifetime = m_NormalValue;

    private void ResetIfPutAway()
    {
        if (Get<Mount>()?.IsMounted() == true || Get<Snapper>()?.GetSnapperHolder() != null)
        {
            ResetTrailLife();
        }
    }
}
