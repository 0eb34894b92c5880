namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>A bud of the gem flower, whose every diamond is a surprise.</summary>
internal sealed class GemBud : ExchangeObjectInstanceCreator
{
    public override Node CreateObject(int index)
    {
        var gem = base.CreateObject(index);
        gem.Get<Diamond>()!.CreateRandomDiamond();

        // It stands in its cup, which a gem that hung from it would hide.
        FindInObjectScope(gem, HangingMark)!.LocalPosition = Vec3.Zero;
        return gem;
    }
}
