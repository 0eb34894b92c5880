namespace Marrowvale.Game.Islands.Castle;

/// <summary>The toilet's seat, which takes a sitter only under an open lid, and with a rude noise.</summary>
public class ToiletSHA : SnapperHolderAnimation
{
    public Toilet m_Toilet = null!;

    public override bool CanSnap(Snapper snapper) => m_Toilet.IsOpen() && base.CanSnap(snapper);

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        Node.PlaySound(CastleSounds.Floor3.ToiletFart);
    }
}
