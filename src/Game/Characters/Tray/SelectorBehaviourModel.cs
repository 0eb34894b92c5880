namespace Marrowvale.Game.Characters;

/// <summary>The states of the tray itself, which is either under a finger or not.</summary>
public class SelectorBehaviourModel : BehaviourModelBase
{
    public SelectorBehaviourModel() => Add(PlacementStates.InputDown, typeof(SelectorDraggingPlacementModel));
}

/// <summary>A finger on the tray: it scrolls the row, until it pulls something up or rests on it and so takes it.</summary>
public class SelectorDraggingPlacementModel : StandardDynamicPlacementModel
{
    private const float HoldSeconds = 0.5f;
    private const float StillWithin = 0.5f;
    private const float PullUp = 0.5f;
    private const float UprightWithin = 1;

    private CharacterBase? m_CharacterUnderMouse;
    private ObjectToGUIBase? m_ItemUnderMouse;
    private float m_Time;

    /// <summary>How far the finger has gone: sideways in all, and upwards on balance.</summary>
    private Vec2 m_Displace;
    private Vec3 m_StartDragPosition;
    private bool m_CanSwitch = true;
    private bool m_CanDrag = true;
    private int m_Index;

    private static CharacterSelection Tray => CharacterSelection.Instance;

    private bool WantsToTake =>
        (m_Displace.X < StillWithin && Clock.Time - m_Time > HoldSeconds)
        || (m_Displace.Y > PullUp && m_Displace.X < UprightWithin);

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        m_Index = index;
        m_StartDragPosition = worldPos;
        (m_CharacterUnderMouse, m_ItemUnderMouse) = (GetCharacterUnderMouse(worldPos), GetItemUnderMouse(worldPos));
        m_Time = Clock.Time;
        m_Displace = Vec2.Zero;
    }

    public override void InputActionStay(Vec2 worldPos) => ProcessMovement(worldPos);

    public override void InputActionUp(Vec2 worldPos)
    {
        m_Destructed = true;
        m_CanSwitch = m_CanDrag = true;
        m_CharacterUnderMouse = null;
        m_ItemUnderMouse = null;
        m_Parent.CreatePlacementModel(PlacementStates.IdleGround);
    }

    /// <summary>Another finger's touch takes the tray's state over, but this finger still pulls or scrolls.</summary>
    public override void Destruct() { }

    /// <summary>A save must not hold a finger's state, which no finger would ever end.</summary>
    public override void InstantFinalization() => InputActionUp(m_StartDragPosition.XY);

    public virtual void ProcessMovement(Vec3 position)
    {
        if (!m_CanDrag)
        {
            return;
        }
        var step = position - m_StartDragPosition;
        m_StartDragPosition = position;
        Tray.WindowDisplace(Tray.GetWindowPosition() - step.X, drag: true);
        m_Displace += new Vec2(MathF.Abs(step.X), step.Y);

        var candidate = m_CharacterUnderMouse.OrNull()?.Node ?? m_ItemUnderMouse.OrNull()?.Node;
        if (m_CanSwitch && candidate != null && WantsToTake)
        {
            InputProcess.Instance.ForceObjectDown(candidate, position, m_Index, body: null);
            m_CanSwitch = m_CanDrag = false;
        }
    }

    private static CharacterBase? GetCharacterUnderMouse(Vec2 point) => InTrayAt<CharacterBase>(point);

    private static ObjectToGUIBase? GetItemUnderMouse(Vec2 point) => InTrayAt<ObjectToGUIBase>(point);

    private static T? InTrayAt<T>(Vec2 point)
        where T : ObjectToGUIBase
    {
        if (!Tray.IsOpened())
        {
            return null;
        }
        // These bodies are in play only for this one question.
        var slots = Tray.GetGUIObjects().SelectMany(item => item.GetAllBelow<PhysicsSelectionBody>()).ToList();
        slots.ForEach(body => body.SetOwnEnable(true));
        var hits = PhysicsBroadphase.Instance.Ray(point, PhysicsBodyType.Click);
        slots.ForEach(body => body.SetOwnEnable(false));
        return hits.Select(body => body.GetRoot().Get<T>()).FirstOrDefault(item => item is { m_InGui: true });
    }
}
