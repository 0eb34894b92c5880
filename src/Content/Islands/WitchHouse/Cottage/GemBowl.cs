namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The bowl beside the lamp, out of which comes a different diamond each time.</summary>
internal sealed class GemBowl : Pile
{
    public override Node CreateObject(Template source)
    {
        var gem = base.CreateObject(source);
        gem.Get<Diamond>()!.CreateRandomDiamond();
        return gem;
    }
}
