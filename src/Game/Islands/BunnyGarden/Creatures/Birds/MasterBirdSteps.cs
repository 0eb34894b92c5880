/*
 * Passes a bird's kind and position to the shared GroundPath as flying or resting starts, and
 * Vec2.Zero as it ends; without a GroundPath, nothing is sent.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>How the states of a master bird tell its chicks where it is.</summary>
public static class MasterBirdSteps
{
    public static void PublishFlight(this PlacementModelBase model, bool flying) =>
        GroundPath.Instance.OrNull()?.SetDragPosition(flying, model.Kind(), model.PointIf(flying));

    public static void PublishRest(this PlacementModelBase model, bool resting) =>
        GroundPath.Instance.OrNull()?.SetIdlePosition(resting, model.Kind(), model.PointIf(resting));

    /// <summary>
    /// The cast throws unless the state's parent is a ComplexBirdBehaviourModel.
    /// </summary>
    private static VikingsChickenType Kind(this PlacementModelBase model) =>
        ((ComplexBirdBehaviourModel)model.m_Parent).m_Type;

    private static Vec2 PointIf(this PlacementModelBase model, bool set) =>
        set ? model.GetTransform().Position.XY : Vec2.Zero;
}
