namespace Marrowvale.Game.Islands.Castle;

/// <summary>A two-handed thing whose parts each go to a place on the body: all of them, or none.</summary>
public class DepartableAM : BodyMount
{
    private List<DepartObject> Parts =>
        SceneObjectHelper.FindComponentsWithTreeException<DepartObject, ObjectBase>(Node);

    public override void DoInteractionSilent(CharacterTrigger trigger)
    {
        base.DoInteractionSilent(trigger);
        if (trigger.GetParentCharacter() is { } character)
        {
            Parts.ForEach(part => part.Move(character.Node, character is GiantCharacter));
        }

        if (!IsAllDeparted())
        {
            DepartBack();
        }

        RefreshBodies();
    }

    public override void FinishInteraction(CharacterTrigger trigger)
    {
        DepartBack();
        RefreshBodies();
    }

    public bool IsAllDeparted() => Parts is { Count: > 0 } parts && parts.TrueForAll(part => part.IsMoved());

    public void DepartBack() => Parts.ForEach(part => part.MoveBack());

    protected static bool IsInteractable(CharacterTrigger trigger) =>
        trigger is CharacterTriggerBody body && body.IsInteractable();

    protected bool CanBePerformedBy(CharacterTrigger trigger) => IsInteractable(trigger) && IsAllDeparted();

    private void RefreshBodies() => Run<PhysicsBody>(body => body.Refresh());
}

/// <summary>A part of an instrument or of stilts that moves to its own place on the performer's body, and back.</summary>
public class DepartObject : AdvancedBehaviour_Old
{
    public Node m_DepartTransform = null!;
    public string m_DestinationName = "";
    public Vec3 m_DepartPosition;
    public Vec3 m_DepartRotation;

    /// <summary>Its size in the world, whatever the size of the character.</summary>
    public Vec3 m_DepartScale;
    public float m_DepartTime = 0.3f;

    /// <summary>Zero leaves giants with the usual position.</summary>
    public Vec3 m_DepartPositionForGiant;

    private Node? m_Parent;
    private Vec3 m_Position;
    private Vec3 m_Rotation;
    private Vec3 m_Scale;
    private bool m_Moved;

    public override void OnCreate()
    {
        var part = m_DepartTransform;
        m_Parent = part.Parent;
        m_Position = part.LocalPosition;
        m_Rotation = part.LocalAngles;
        m_Scale = part.LocalScale;
    }

    public bool IsMoved() => m_Moved;

    /// <summary>Goes to the marker of its name below the target; without one, nothing happens.</summary>
    public void Move(Node target, bool giant)
    {
        var position = giant && m_DepartPositionForGiant != Vec3.Zero ? m_DepartPositionForGiant : m_DepartPosition;
        var markers = SceneObjectHelper.FindComponentsWithTreeException<DepartMarker, ObjectBase>(target);
        foreach (var marker in markers.Where(marker => marker.Name == m_DestinationName))
        {
            GlideTo(marker.Node, position, m_DepartRotation, m_DepartScale / MathF.Abs(marker.Node.WorldScale.X));
            m_Moved = true;
        }
    }

    public void MoveBack()
    {
        GlideTo(m_Parent, m_Position, m_Rotation, m_Scale);
        m_Moved = false;
    }

    private void GlideTo(Node? parent, Vec3 position, Vec3 rotation, Vec3 scale)
    {
        m_DepartTransform.SetParent(parent);
        TweenAdaptive
            .Begin(m_DepartTransform)
            .Stop()
            .LocalPosition(position, m_DepartTime)
            .LocalRotation(rotation, m_DepartTime)
            .LocalScale(scale, m_DepartTime, fastFlips: true)
            .Go();
    }
}

/// <summary>Stilts ("kojukai"), on which a character totters.</summary>
public class KojukaiAM : DepartableAM
{
    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (CanBePerformedBy(trigger))
        {
            trigger.GetParentCharacter()?.Decide<WalkingStiltsDecisionType>(true);
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        if (IsInteractable(ct))
        {
            ct.GetParentCharacter()?.Decide<WalkingStiltsDecisionType>(false);
        }
    }
}
