namespace Marrowvale.Game.Creatures;

/// <summary>A holder that turns a dragon to face its way.</summary>
public class DragonLeftRightSnapperHolder : SnapperHolderAnimation
{
    public HorseSnapDirection m_Direction;

    public HorseSnapDirection GetDirection() => m_Direction;

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && !IsHiddenFor(snapper);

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

    /// <summary>Whether another dragon, such as one that left it with a rider, stands right before it.</summary>
    private bool IsHiddenFor(Snapper snapper) =>
        GetSnapTransform(GetFreeSpotIndex(null)) is { } spot
        && InputProcess
            .TouchableAt(spot.Position.XY)
            .Any(body =>
                body.GetRoot() is var other
                && other != snapper.Node
                && other.Has<ColorDragonBehaviourModel>()
                && other.Position.Z < spot.Position.Z
            );
}
