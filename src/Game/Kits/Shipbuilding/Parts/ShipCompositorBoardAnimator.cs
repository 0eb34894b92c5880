namespace Marrowvale.Game.Kits;

/// <summary>Rocks a whole ship in flight. The station's lift leaves it alone.</summary>
public class ShipCompositorBoardAnimator : AdvancedBehaviour_Old
{
    public ClipPlayer m_Animation = null!;

    private bool m_Static;

    public override void OnActivate() => SetStatic(m_Static);

    public void SetStatic(bool isStatic) => ShipClips.FadeTo(m_Animation, m_Static = isStatic);
}
