using Marrowvale.Game.Scene;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The rim of a dragon's nest. A dragon that has left it with a rider may stand right before the seat.</summary>
internal sealed class NestRim : SnapperHolderAnimation
{
    /// <summary>From the seat up to the chest of who sits there.</summary>
    private const float Chest = 0.7f;

    public override bool CanSnap(Snapper snapper) => base.CanSnap(snapper) && !IsHidden();

    private bool IsHidden() =>
        m_SnapTransforms[0].Position is var seat
        && InputProcess
            .TouchableAt(seat.XY + Vec2.Up * Chest)
            .Any(body =>
                body.GetRoot() is var dragon && dragon.Has<ColorDragonBehaviourModel>() && dragon.Position.Z < seat.Z
            );
}
