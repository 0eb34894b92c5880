namespace Marrowvale.Game.Creatures;

/// <summary>A holder that turns a dragon to face its way.</summary>
public class DragonLeftRightSnapperHolder : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;

    public HorseSnapDirection GetDirection() => m_Direction;

    public override void Snap(Snapper snapper)
    {
        Flip(snapper);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Flip(snapper);
        base.SnapSilent(snapper);
    }

    public void Flip(Snapper snapper) => m_Direction.Turn(snapper);
}
