using Marrowvale.Game.Scene;

namespace Marrowvale.Content.Building;

/// <summary>The part of a large pile on which a swipe moves the view, so that only a tap gets a toy out of it.</summary>
internal sealed class GivesAtTap : InteractableObject
{
    /// <summary>How far a finger may slip on the screen during a tap.</summary>
    private const float Slip = 0.5f;

    public Pile Pile = null!;

    private Vec2 _from;
    private int _finger;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        (_from, _finger) = (InView(mousePosition), index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if ((InView(mousePosition) - _from).Length > Slip)
        {
            return;
        }
        // It lands where it would if the finger had pulled it out and let go at once.
        var toy = Pile.CreateObject();
        toy.LocalScale = Vec3.One;
        var held = toy.Get<BehaviourModelBase>()!
            .CreatePlacementModel(
                PlacementStates.InputDown,
                parameters: new DraggingPlaceModelParams(_finger, Vec2.Zero, centrise: false, speed: 0, body: null)
            );
        held?.InputActionDown(mousePosition.XY, _finger);
        held?.InputActionStay(mousePosition.XY);
        held?.InputActionUp(mousePosition.XY);
    }

    private static Vec2 InView(Vec3 point) => (point - CameraControll.Instance.GetLocalPosition()).XY;
}
