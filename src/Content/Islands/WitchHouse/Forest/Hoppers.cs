/*
 * Gives the jelly and the feather a state of their own for coming down, which ends by letting the
 * toy hop aside if its place is taken.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

// What comes down at the same spot each time would hide what lies there already.
internal sealed class HoppingJelly : JellyBehaviourModel
{
    public HoppingJelly() => Add(PostDragInertion, typeof(SpatOut));

    private sealed class SpatOut : JellyInertedGravityPlacementModel
    {
        public override void Finalization()
        {
            // The base has to finish the landing first, since HopAside starts from where the toy
            // came down.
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
