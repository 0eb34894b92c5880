namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The small things that the states of bees, birds and butterflies share.</summary>
public static class FlierSteps
{
    public const string LayClip = "Lay";

    private const float NibbleSeconds = 2;

    /// <summary>Hangs the flier among the things of the floor that it is over.</summary>
    public static void AttachToFloor(this PlacementModelBase model)
    {
        var node = model.GetTransform();
        node.SetParent(DestinationManager.Instance.m_FloorDynamicObjects[FloorOf(node.Position.XY)]);
    }

    /// <summary>No flier finds its way to another floor, so what is there does not count.</summary>
    public static bool SharesFloorWith(this Component flier, Vec2 point) =>
        FloorOf(flier.Node.Position.XY) == FloorOf(point);

    /// <summary>Switches state and lets the new state end at once too.</summary>
    public static void FinalizeAs(
        this PlacementModelBase model,
        string state,
        PlacementModelBaseParams? parameters = null
    ) => model.m_Parent.CreatePlacementModel(state, "", parameters)?.InstantFinalization();

    public static void PeckUp(this PlacementModelBase bird, Node food) =>
        bird.RunChilds<MouthEater>(beak => beak.EatFood(food, NibbleSeconds));

    /// <summary>Frees the seat of a bird that leaves it by itself.</summary>
    public static void LeaveHolder(this Component bird)
    {
        if (bird.Get<Snapper>() is { } snapper)
        {
            snapper.GetSnapperHolder()?.Release(snapper);
        }
    }

    private static int FloorOf(Vec2 point) => CameraControll.Instance.Floorer.GetFloorByPosition(point);
}
