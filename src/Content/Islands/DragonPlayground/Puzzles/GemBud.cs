namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A bud of the gem flower, whose every diamond is a surprise.</summary>
internal sealed class GemBud : ExchangeObjectInstanceCreator
{
    public override Node CreateObject(int index)
    {
        var gem = base.CreateObject(index);
        gem.Get<Diamond>()!.CreateRandomDiamond();

        // The gem stands in the cup of the bud, since a hanging gem would hide the cup.
        FindInObjectScope(gem, HangingMark)!.LocalPosition = Vec3.Zero;
        return gem;
    }
}
