namespace Marrowvale.Content.Building;

/// <summary>What comes down by itself makes room for who and what is there already.</summary>
internal static class HopsAside
{
    public static void HopAside(this StandardGravityPlacementModel fall)
    {
        var place = Crowd.PlaceNear(fall.GetTransform(), fall, fall.Landing);
        if (place != fall.Landing)
        {
            FeetHolder.Drop(fall.GetParent(), place);
        }
    }
}
