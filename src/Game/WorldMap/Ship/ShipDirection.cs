namespace Marrowvale.Game.WorldMap.Ship;

/// <summary>Saves hold the deck of a ship that faces right, so one that faces left mirrors its cargo to save and load.</summary>
public class ShipDirection : InteractableObject
{
    /// <summary>Negative if the ship faces left.</summary>
    public int m_Direction = 1;

    public float GetDirection() => m_Direction;

    public override void PreSave() => MirrorCargo();

    public override void PostSave() => MirrorCargo();

    public override void PostLoad() => MirrorCargo();

    // Through the resting model, whose remembered spot would otherwise put the thing straight back.
    private void MirrorCargo()
    {
        foreach (var behaviour in m_Direction < 0 ? GetAllBelow<BehaviourModelBase>() : [])
        {
            if (behaviour.GetCurModel() is StandardIdlePlacementModel resting)
            {
                resting.MoveToLocalPosition();
                behaviour.Node.LocalPosition *= new Vec3(-1, 1, 1);
                resting.RegisterToOrdering();
                behaviour.Run<FlipObjectDragger>(dragger => dragger.SetFlip(!dragger.GetFlip()));
            }
        }
    }
}
