namespace Marrowvale.Game.Creatures;

/// <summary>How far above the ground a creature is, which decides whether it flies and how near it is drawn.</summary>
public static class Footing
{
    private const float StandingHeight = 0.1f;

    /// <summary>Whether its foot is above the ground that it would fall to, or above none at all.</summary>
    public static bool IsAirborne(this PlacementModelBase creature, GravityManager.GravityFinalPosition landing) =>
        landing.Collider == null
        || Vec2.Distance(
            GravityManager
                .Instance.GetStartPosition(creature, leviathan: false, ObjectBottomType.Ground, MaskOf(creature))
                .XY,
            landing.ColliderPosition
        ) > StandingHeight;

    public static GravityManager.GravityFinalPosition FindLanding(this PlacementModelBase creature) =>
        GravityManager.Instance.GetGravityFallPosition(creature, MaskOf(creature));

    private static int MaskOf(PlacementModelBase creature) =>
        creature.m_Parent.Get<SemiDynamicObject>()?.GetMask() ?? SemiDynamicObject.GroundAndOffshore;
}
