namespace Marrowvale.Game.Characters;

/// <summary>A horse's bed, which may turn it to face one way and put its rider down.</summary>
public class HorseBedSHA : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;
    public bool m_UnsnapRiderCharacter;

    public override void Snap(Snapper snapper)
    {
        // The way into the spot is worked out for a horse that is not mirrored.
        Turn(snapper, flipped: false);
        if (m_UnsnapRiderCharacter)
        {
            foreach (var rider in snapper.GetAllBelow<CharacterBase>().Where(rider => rider.Node != snapper.Node))
            {
                rider.Run<Snapper>(seated => seated.GetSnapperHolder()?.ReleaseForced(seated));
            }
        }

        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Turn(snapper, flipped: m_Direction == HorseSnapDirection.Right);
        base.SnapSilent(snapper);
    }

    private void Turn(Snapper horse, bool flipped)
    {
        if (m_Direction != HorseSnapDirection.Any)
        {
            horse.Face(flipped);
        }
    }
}
