/*
 * Keeps toys from piling up where they land. Each toy class registers its own falling state, whose
 * Finalization completes the base landing and then calls HopAside.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>What comes down at the same spot each time makes room for what lies there already.</summary>
internal static class HopsAside
{
    public static void HopAside(this StandardGravityPlacementModel fall)
    {
        var place = Crowd.PlaceNear(fall.GetTransform(), fall, fall.Landing);
        // PlaceNear answers with the landing place itself when there is no need to move, and then
        // nothing happens. Otherwise the toy is dropped anew at the place found.
        if (place != fall.Landing)
        {
            FeetHolder.Drop(fall.GetParent(), place);
        }
    }
}

internal sealed class HoppingJelly : JellyBehaviourModel
{
    public HoppingJelly() => Add(PostDragInertion, typeof(SpatOut));

    private sealed class SpatOut : JellyInertedGravityPlacementModel
    {
        public override void Finalization()
        {
            base.Finalization();
            this.HopAside();
        }
    }
}

internal sealed class HoppingFeather : FederBehaviourModel
{
    public HoppingFeather() => Add(PlacementStates.PostDrag, typeof(Glide));

    private sealed class Glide : FadeGravityPlacementModel
    {
        public override void Finalization()
        {
            base.Finalization();
            this.HopAside();
        }
    }
}
