namespace Marrowvale.Game.WorldMap;

/// <summary>Saves hold the deck of a ship that faces right, so one that faces left mirrors its cargo to save and load.</summary>
public class ShipDirection : InteractableObject
{
    private static readonly Vec3 Mirror = new(-1, 1, 1);

    /// <summary>Negative if the ship faces left.</summary>
    public int m_Direction = 1;

    private DynamicPosition[] m_Mirrored = [];

    public float GetDirection() => m_Direction;

    public override void PreSave()
    {
        if (m_Direction >= 0)
        {
            return;
        }

        // What still falls would otherwise land in the middle of the save, and be mirrored only once.
        foreach (var thing in GetAllBelow<DynamicObject>())
        {
            thing.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }

        m_Mirrored = Array.FindAll(GetAllBelow<DynamicPosition>(), place => place.GetHub() != null);
        Array.ForEach(m_Mirrored, MirrorSaved);
    }

    public override void PostSave()
    {
        Array.ForEach(m_Mirrored, MirrorSaved);
        m_Mirrored = [];
    }

    // Through the resting model, whose remembered spot would otherwise put the thing straight back.
    public override void PostLoad()
    {
        foreach (var behaviour in m_Direction < 0 ? GetAllBelow<BehaviourModelBase>() : [])
        {
            if (behaviour.GetCurModel() is StandardIdlePlacementModel resting)
            {
                resting.MoveToLocalPosition();
                behaviour.Node.LocalPosition *= Mirror;
                resting.RegisterToOrdering();
                TurnRound(behaviour);
            }
        }
    }

    private static void MirrorSaved(DynamicPosition place)
    {
        if (place.IsDoomed)
        {
            return;
        }

        place.PreSave();
        place.Node.LocalPosition *= Mirror;
        place.SetGamePosition(place.Node.Position);
        TurnRound(place);
    }

    private static void TurnRound(InteractableObject part) =>
        part.Run<FlipObjectDragger>(dragger => dragger.SetFlip(!dragger.GetFlip()));
}
