namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The bowl beside the lamp, out of which comes a different diamond each time.</summary>
internal sealed class GemBowl : ObjectsListInstanceCreator
{
    public override Node CreateObject(Template source)
    {
        var gem = base.CreateObject(source);
        gem.Get<Diamond>()!.CreateRandomDiamond();

        // The bowl stands on the edge of the cupboard, and the diamond appears beside that.
        gem.Position += Vec3.Right * 0.7f;
        return gem;
    }
}
