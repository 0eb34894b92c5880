/*
 * Keeps the guest's pose and the scale of the snap spots in line with m_Stand; SetStand changes
 * both, and SnapSilent repeats it so that a newcomer takes on the current state.
 */
namespace Marrowvale.Game.Props;

/// <summary>A hiding place, whose guest crouches until it is found.</summary>
public class HiddenBushSnapperHolderAnimation : SnapperHolderAnimation
{
    private const float RiseSeconds = 0.35f;

    private static readonly Vec3 Crouched = new(1, 0.9f, 1);

    public bool m_Stand;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetStand(m_Stand, silent: false);
    }

    public void SetStand(bool stand, bool silent)
    {
        m_Stand = stand;
        var pose = stand ? CharacterAnimations.Idle : GetStateName();
        // Without a guest only the spots change, and the stored m_Stand poses whoever is snapped
        // in later.
        if (GetAnySnappedSnapper() is { } guest)
        {
            guest.RunChilds<CharacterAnimator>(animator => animator.SetMainAnimation(pose));
        }

        var scale = stand ? Vec3.One : Crouched;
        foreach (var spot in m_SnapTransforms)
        {
            if (silent)
            {
                // A tween still running could overwrite the scale set next.
                spot.Get<TweenAdaptive>()?.Stop();
                spot.LocalScale = scale;
            }
            else
            {
                TweenAdaptive.Begin(spot).LocalScale(scale, RiseSeconds, fastFlips: true).Go();
            }
        }
    }
}
