namespace Marrowvale.Content.Islands.WitchHouse.Cottage;

/// <summary>A wooden head on the hat rack, which takes any hat there is.</summary>
internal sealed class HatPeg : HatsAnimationSnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<HatMount>();
}
