namespace Marrowvale.Game.Props;

/// <summary>The small things that the states of walking animals do over and over.</summary>
public static class AnimalSteps
{
    public const string IdleClip = "Idle";
    public const string RunClip = "Run";

    private const string HomeKey = "home";

    /// <summary>Plays a clip on every animator of the animal, and gives its length.</summary>
    public static float Animate(this PlacementModelBase model, string clip)
    {
        var length = 0f;
        model.Run<BeeAnimator>(animator => length = animator.Play(clip));
        return length;
    }

    public static void Face(this PlacementModelBase model, bool right) =>
        model.Run<FlipObjectDragger>(dragger => dragger.SetFlip(right));

    /// <summary>Switches the animal's bodies off while its home hides it, or on again.</summary>
    public static void SetReachable(this PlacementModelBase model, bool reachable) =>
        model.GetTransform().EnableBodies(reachable, HomeKey);

    public static bool StandsOn<TMarker>(this PlacementModelBase model)
        where TMarker : Component => model.GetTransform().Parent?.Has<TMarker>() == true;

    /// <summary>
    /// Ground is only ever found on the current floor. During a ride or a save the other floors run too, and their
    /// animals must not ask for it.
    /// </summary>
    public static bool IsOnCurrentFloor(this PlacementModelBase model)
    {
        var floorer = CameraControll.Instance.Floorer;
        return floorer.GetFloorByPosition(model.GetTransform().Position.XY) == floorer.GetCurrentFloor();
    }

    /// <summary>What a home's holder does with an animal: it hangs under the spot and rests there in its own way.</summary>
    public static bool MoveIn(this Snapper animal, Node spot, string state)
    {
        var owner = animal.GetParentObject()!;
        owner.Node.SetParent(spot);
        owner.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(state));
        return true;
    }
}
