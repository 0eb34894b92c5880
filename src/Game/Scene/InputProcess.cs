/*
 * The base class sorts each frame's touches into down, hold and up calls, and then lets the camera
 * drag process them. InputProcess extends those calls: a new finger is offered to the bodies under
 * it, and the object that accepts gets a placement model, stored under the finger's id, which
 * receives the later holds and the lift. A finger without a model drives only the camera; one
 * whose model passes input on drives both.
 */
using Marrowvale.Game.Features;

namespace Marrowvale.Game.Scene;

/// <summary>Gives each finger to the front-most thing under it that will take it, or else to the camera.</summary>
public class InputProcess : InputProcessBase
{
    private const float PickRadius = 3;
    private const float DefaultDragSpeed = 30;

    public static InputProcess Instance = null!;

    /// <summary>
    /// Finger ids are the indexes, so they must stay below Touches.MaxFingers. A model can be
    /// destructed while it is still stored here, which is why the input code reads the slots
    /// through LiveModel.
    /// </summary>
    private readonly PlacementModelBase?[] m_PlacementModels = new PlacementModelBase?[Touches.MaxFingers];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>What each finger drives, by its id.</summary>
    public PlacementModelBase?[] GetPLacementModels() => m_PlacementModels;

    /// <summary>
    /// An open book is seen by its own camera, so its touches must go through that one. With
    /// neither book nor main camera the screen point comes back unchanged.
    /// </summary>
    public override Vec3 ScreenPointToRay(Vec3 p) =>
        StickerBook.Instance.OrNull()?.IsBookOpen() == true
            ? StickerBook.Instance.GetBookCamera().RayThrough(p.XY).Origin
        : CameraControll.Instance == null ? p
        : CameraControll.Instance.ScreenPointToRay(p).Origin;

    public override void StopCameraInertion() =>
        CameraControll.Instance.OrNull()?.Run<CameraMoverBase>(mover => mover.StopCameraInertion());

    public override void MouseDown(int index, Vec3 worldPos)
    {
        base.MouseDown(index, worldPos);
        if (CameraControll.Instance == null)
        {
            return;
        }
        CameraControll.Instance.RefreshMomentalPhysics();
        foreach (var body in TouchableAt(worldPos.XY))
        {
            if (ForceObjectDown(body.GetRoot(), worldPos, index, body))
            {
                return;
            }
        }
        m_Drag.ButtonDown(index, worldPos);
    }

    public override void MouseUp(int index, Vec3 worldPos)
    {
        Release(index, model => model.InputActionUp(worldPos.XY));
        base.MouseUp(index, worldPos);
    }

    public override void MouseHold(int index, Vec3 worldPos)
    {
        base.MouseHold(index, worldPos);
        LiveModel(index)?.InputActionStay(worldPos.XY);
    }

    public override void ForceAllUpHard()
    {
        // Models are finished on the spot here, where the soft way reports a normal lift to them.
        for (var index = 0; index < m_PlacementModels.Length; index++)
        {
            Release(index, model => model.InstantFinalization());
        }
        base.ForceAllUpHard();
    }

    public override void ForceAllUpSoft()
    {
        LetGoOf(_ => true);
        base.ForceAllUpSoft();
    }

    /// <summary>Lets go of whatever is held on or under a node.</summary>
    public void ForcedUpSoft(Node t)
    {
        var behaviours = t.GetAllBelow<BehaviourModelBase>();
        LetGoOf(model => behaviours.Contains(model.m_Parent));
    }

    /// <summary>Hands a finger to an object: the one it touched, or one that was just made under it.</summary>
    /// <returns>Whether the object took it. If not, the camera has it.</returns>
    public bool ForceObjectDown(Node obj, Vec3 worldPos, int index, PhysicsBody? body)
    {
        // Releases any model the finger still holds, and takes the finger from the camera drag, to
        // which MouseDown has just given it.
        MouseUp(index, worldPos);
        // An interactable object without a behaviour gets a standard one, which later touches then
        // find on it. An object that is neither yields no model, and the finger falls to the
        // camera.
        var behaviour =
            obj.Get<BehaviourModelBase>()
            ?? (obj.Has<InteractableObject>() ? obj.Add<StandardPassInputBehaviourModel>() : null);
        var model = behaviour?.CreatePlacementModel(
            PlacementStates.InputDown,
            $"Input{index}",
            DragParameters(obj, index, body)
        );
        if (model is not { m_Destructed: false })
        {
            m_Drag.ButtonDown(index, worldPos);
            return false;
        }

        // Stored before the model hears of the press, so that a forced release set off by
        // InputActionDown can find it.
        m_PlacementModels[index] = model;
        model.InputActionDown(worldPos.XY, index);
        if (model.ByPassToCamera())
        {
            m_Drag.ButtonDown(index, worldPos);
        }
        return true;
    }

    /// <summary>The click bodies at a point from front to back, as far as the first body that blocks touches.</summary>
    public static List<PhysicsBody> TouchableAt(Vec2 point)
    {
        var clickable = PhysicsBroadphase.Instance.FreshRay(point, PickRadius, PhysicsBodyType.Click);
        var blocking = PhysicsBroadphase.Instance.FreshRay(point, PickRadius, PhysicsBodyType.InteractionBlock);
        // Lower Z is nearer the front: with click bodies at 1 and 5 and a blocker at 3, only the
        // body at 1 is returned. The sort is stable and click bodies go in first, so on a full tie
        // the click body still comes before the blocker.
        return
        [
            .. clickable
                .Concat(blocking)
                .OrderBy(body => body.Node.Position.Z)
                // What lies in a holder comes before the holder.
                .ThenByDescending(body => body.Node.Generation)
                .TakeWhile(body => body.GetBodyType() != PhysicsBodyType.InteractionBlock),
        ];
    }

    /// <summary>
    /// If the object has several DynamicObject components the last one decides; with none, the
    /// object is centred on the finger and dragged at the default speed.
    /// </summary>
    private static DraggingPlaceModelParams DragParameters(Node obj, int index, PhysicsBody? body) =>
        obj.GetAll<DynamicObject>() is [.., var movable]
            ? new(index, movable.m_PiskOffset.XY, movable.m_CentriseOnPick, movable.GetDragSpeed(), body)
            : new(index, Vec2.Zero, centrise: true, DefaultDragSpeed, body);

    private PlacementModelBase? LiveModel(int index) =>
        m_PlacementModels[index] is { m_Destructed: false } model ? model : null;

    private void LetGoOf(Predicate<PlacementModelBase> test)
    {
        for (var index = m_PlacementModels.Length - 1; index >= 0; index--)
        {
            if (LiveModel(index) is { } held && test(held))
            {
                // The model is told of a lift at the world's origin, not at the finger's last
                // place.
                Release(index, model => model.InputActionUp(Vec2.Zero));
            }
        }
    }

    private void Release(int index, Action<PlacementModelBase> end)
    {
        if (LiveModel(index) is { } model)
        {
            // The slot is emptied only after the callback, so the model can still be found there
            // while it ends.
            end(model);
            m_PlacementModels[index] = null;
        }
    }
}

/// <summary>Turns each frame's touches into down, hold and up events, and gives them to the camera drag.</summary>
public class InputProcessBase : AdvancedBehaviour_Old
{
    public bool m_InputsEnabled = true;
    public CameraDragInputs m_Drag = new();

    /// <summary>
    /// World points of the last press or lift by finger id; a hold does not update them.
    /// </summary>
    protected readonly Dictionary<int, Vec2> m_TouchPositions = [];
    protected readonly HashSet<int> m_Touch = [];

    /// <summary>
    /// A finger that lifts while this is inactive sends no lift here, and would otherwise stay in
    /// the count.
    /// </summary>
    public override void OnActivate() => m_Touch.Clear();

    public override void OnFrame()
    {
        if (m_InputsEnabled)
        {
            CaptureMouseStates();
            m_Drag.Process();
        }
    }

    /// <summary>The point of the world under a point of the screen.</summary>
    public virtual Vec3 ScreenPointToRay(Vec3 p) => p;

    public virtual void StopCameraInertion() { }

    public virtual void CaptureMouseStates()
    {
        for (var i = 0; i < Touches.Count; i++)
        {
            var touch = Touches.All[i];
            var worldPos = ScreenPointToRay(touch.Position);
            if (touch.Phase == TouchPhase.Began)
            {
                m_Touch.Add(touch.Id);
                MouseDown(touch.Id, worldPos);
                StopCameraInertion();
            }
            else if (touch.IsOver)
            {
                m_Touch.Remove(touch.Id);
                MouseUp(touch.Id, worldPos);
            }
            else
            {
                MouseHold(touch.Id, worldPos);
            }
        }
    }

    public virtual void MouseDown(int index, Vec3 worldPos)
    {
        // Closes an earlier press with the same id whose lift never arrived. The call is virtual,
        // so a held model is let go as well.
        MouseUp(index, worldPos);
        m_Drag.ButtonDown(index, worldPos);
        m_TouchPositions[index] = worldPos.XY;
    }

    public virtual void MouseUp(int index, Vec3 worldPos)
    {
        m_Drag.ButtonUp(index);
        m_TouchPositions[index] = worldPos.XY;
    }

    public virtual void MouseHold(int index, Vec3 worldPos) => m_Drag.ButtonHold(index, worldPos);

    /// <summary>Ends whatever the fingers do at once, as before a save.</summary>
    public virtual void ForceAllUpHard() => m_Drag.AllUp();

    /// <summary>Lets go as if every finger had lifted.</summary>
    public virtual void ForceAllUpSoft() => m_Drag.AllUp();

    public void EnableInputs(bool value)
    {
        if (!value)
        {
            // Fingers must be let go now, because OnFrame reads no touches while inputs are off
            // and would miss their lifts.
            ForceAllUpHard();
        }
        m_InputsEnabled = value;
    }

    public int GetTouchCount() => m_Touch.Count;
}
