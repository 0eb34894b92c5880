/*
 * Picks the spot on the chair by the player's size, and ties the harpsichord's music and the
 * particles to the seat: SnapSilent starts both and Release stops both.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The harpsichord's chair: it seats one player, on a spot that suits their size.</summary>
public class HarpsichordChairSHA : SnapperHolderAnimation
{
    private const int UsualSpot = 0;
    private const int EnlargedSpot = 1;
    private const int GiantSpot = 2;

    public Harpsichord m_Harpsichord = null!;
    public ParticleEmitter m_Particles = null!;

    public override int GetFreeSpotIndex(Snapper? snapper)
    {
        if (GetSnappedCount() > 0)
        {
            return NoSpot;
        }
        if (snapper == null)
        {
            return base.GetFreeSpotIndex(snapper);
        }
        // Size magic is tested before the giant, so an enlarged giant gets spot 1. A missing
        // component gives null, and null > 0 is false, so the choice falls to the line below.
        if (snapper.Get<BehaviourDecisionBase>()?.Get<MagicSizeDecisionType>()?.GetSizeEffect() > 0)
        {
            return EnlargedSpot;
        }
        return snapper.Node.Has<GiantCharacter>() ? GiantSpot : UsualSpot;
    }

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        m_Harpsichord.PlayMusic(true);
        m_Particles.Play();
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Harpsichord.PlayMusic(false);
        m_Particles.Stop();
    }
}
