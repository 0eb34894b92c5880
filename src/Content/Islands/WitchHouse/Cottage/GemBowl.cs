namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The bowl beside the lamp, out of which comes a different diamond each time.</summary>
internal sealed class GemBowl : Pile
{
    /// <summary>Beside the cupboard, which the bowl stands on the edge of.</summary>
    protected override float[] Places => [0.5f, 0.8f];

    public override Node CreateObject(Template source)
    {
        var gem = base.CreateObject(source);
        gem.Get<Diamond>()!.CreateRandomDiamond();
        return gem;
    }
}
