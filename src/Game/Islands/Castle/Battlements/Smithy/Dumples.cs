/*
 * A press plays one blow of the bellows and flares the linked forge. ActionDown limits the rate,
 * while a direct call to PlayAnimation skips that limit.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The bellows: a touch blows into the forge and makes it flare.</summary>
public class Dumples : InteractableObject
{
    public const string ClickTrigger = "Click";

    private const float SecondsBetweenBlows = 1.5f;
    private const float EffectSeconds = 2;

    public Node m_ParticlePosition = null!;
    public StateAnimator m_Animator = null!;
    public Kalve m_Kalve = null!;

    private float m_LastTime;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Presses up to 1.5 seconds after the last blow are dropped, and they do not restart the
        // wait, since m_LastTime moves only with a blow.
        if (Clock.Time - m_LastTime > SecondsBetweenBlows)
        {
            PlayAnimation();
            m_LastTime = Clock.Time;
        }
    }

    public void PlayAnimation()
    {
        m_Animator.SetTrigger(ClickTrigger);
        Node.PlaySound(CastleSounds.Floor3.Dumples);
        ParticleManager.CreateEffect(ParticleType.SteamForce, Vec3.Zero, m_ParticlePosition, EffectSeconds);
        m_Kalve.BurstFlames();
    }
}
