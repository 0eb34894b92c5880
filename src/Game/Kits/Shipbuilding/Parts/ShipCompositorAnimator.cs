namespace Marrowvale.Game.Kits;

/// <summary>Beats a part's wings or turns its screw.</summary>
public class ShipCompositorAnimator : ShipCompositorAnimatorBase
{
    public ClipPlayer m_Animation = null!;

    private bool m_Static;

    /// <summary>Clips stop when their floor is switched off.</summary>
    public override void OnActivate() => SetStatic(m_Static);

    public override void SetStatic(bool isStatic) => ShipClips.FadeTo(m_Animation, m_Static = isStatic);
}
