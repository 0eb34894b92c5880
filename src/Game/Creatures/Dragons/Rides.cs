namespace Marrowvale.Game.Creatures;

/// <summary>What those have in common who take off with a rider.</summary>
public static class Rides
{
    /// <summary>Out of a bed, they rise from about there.</summary>
    private const float JustOffGround = 0.8f;

    /// <summary>
    /// Just off the ground, they stay as far back as when they stood there, or they would hide whoever is in front.
    /// </summary>
    public static Vec3 InLineWithGround(this StandardDynamicPlacementModel ride, Vec3 hover)
    {
        var mask = ride.m_Parent.Get<DynamicObject>()?.GetMask() ?? SemiDynamicObject.GroundAndOffshore;
        var landing = GravityManager.Instance.GetGravityFallPosition(ride, mask);
        return GravityManager.Instance.IsAirborne(ride, landing, mask, JustOffGround)
            ? hover
            : hover.WithZ(landing.Position.Z);
    }
}
