using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>A wooden head on the hat rack, which takes any hat there is.</summary>
internal sealed class HatPeg : HatsAnimationSnapperHolder
{
    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<HatMount>();
}
