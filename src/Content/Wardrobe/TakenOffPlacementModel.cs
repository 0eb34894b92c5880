namespace Marrowvale.Content.Wardrobe;

/// <summary>
/// Clothes that are taken off or refused fall to somebody's feet. There they lie a little lower, as far as the ground goes,
/// or they would hide the shoes, and beside what lies there already.
/// </summary>
internal sealed class TakenOffPlacementModel : StandardForcedUnmountPlacementModel
{
    private const float Lower = 0.42f;

    public override void Construct()
    {
        if (m_Parameters is StandardForcedUnmountPlacementModelParams { Position: var feet } taken)
        {
            // Not where they would fall off a deck or a shelf.
            var before = feet + Vec3.Down * Lower;
            var place = feet.Y - LandingBelow(before) is >= 0 and < Lower + 0.05f ? before : feet;
            taken.Position = Crowd.PlaceBelow(GetTransform(), this, place);
        }
        base.Construct();
    }

    private float LandingBelow(Vec3 place)
    {
        var node = GetTransform();
        var start = node.Position;
        OwnGamePosition = node.Position = place;
        var landing = GetFallPosition(this, m_Parent.Get<DynamicObject>(), leviathan: false).Position.Y;
        OwnGamePosition = node.Position = start;
        return landing;
    }
}
