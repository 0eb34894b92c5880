/*
 * Turns the guest before the base seats it, in Snap and SnapSilent alike; with the direction Any,
 * the guest keeps the way it already faces.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A seat that turns its guest to one side.</summary>
public class SnapperHolderAnimationDirectional : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;

    public void Flip(Snapper snapper) => m_Direction.Turn(snapper);

    public override void Snap(Snapper snapper)
    {
        Flip(snapper);
        base.Snap(snapper);
    }

    public override void SnapSilent(Snapper snapper)
    {
        Flip(snapper);
        RestBees(snapper);
        base.SnapSilent(snapper);
    }
}
