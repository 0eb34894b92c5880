namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The bowl beside the lamp, out of which comes a different diamond each time.</summary>
internal sealed class GemBowl : ObjectsListInstanceCreator
{
    public override Node CreateObject(Template source)
    {
        var gem = base.CreateObject(source);
        gem.Get<Diamond>()!.CreateRandomDiamond();

        // Beside the cupboard, on whose edge the bowl stands.
        gem.Position += Vec3.Right * 0.7f;
        return gem;
    }
}
