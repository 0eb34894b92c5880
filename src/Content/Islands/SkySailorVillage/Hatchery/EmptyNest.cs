namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>A dragon that rises from the nest with its rider stays before it, where no dashes are to show around it.</summary>
internal sealed class EmptyNest : AdvancedBehaviour_Old
{
    private bool _isCovered;

    public override void OnLateFrame()
    {
        var outlines = GetAllBelow<ColorDragonTemplatePartMaterial>();
        var isCovered = outlines.Length > 0 && IsBehindDragon(outlines[0].Node.Position.XY);
        if (isCovered || _isCovered)
        {
            Array.ForEach(outlines, outline => outline.SetVisible(!isCovered));
        }
        _isCovered = isCovered;
    }

    private static bool IsBehindDragon(Vec2 place) =>
        InputProcess
            .TouchableAt(place)
            .Select(body => body.GetRoot()?.Get<ColorDragonBehaviourModel>())
            .Any(dragon => dragon != null && dragon.GetCurModelType() != PlacementStates.InputDown);
}
