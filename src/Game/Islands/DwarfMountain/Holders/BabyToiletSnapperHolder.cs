namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A potty, which is heard as soon as somebody sits on it.</summary>
public class BabyToiletSnapperHolder : SnapperHolderAnimation
{
    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        Node.PlaySound(CastleSounds.Floor3.ToiletFart);
    }
}
