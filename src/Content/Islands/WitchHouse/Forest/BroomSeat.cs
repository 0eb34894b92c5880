using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>In the shed, a rider would sit before the face of another one, so the broom takes off to free air.</summary>
internal sealed class BroomSeat : BromSnapperHolder
{
    public override void SnapPlacement()
    {
        base.SnapPlacement();
        RideWords.GlideInSight(Node);
    }
}
