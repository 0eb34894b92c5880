/*
 * Times a press on the laser and turns a long one into a new size for the diamond on the table.
 * ActionDown aims and lights the beam, ActionStay keeps aiming and starts the clip once the press
 * has lasted long enough, and the clip's key frames make the actual change in AnimationKeyFrame.
 * Aim depends on JointedArm to pose the arm before it turns the head and sets the beam.
 * LaserBehaviourModel brings in LaserDragPlacementModel for the input-down state, which follows
 * the finger but keeps its node near the parent it had at Construct.
 */
namespace Marrowvale.Game.Props;

/// <summary>The laser, which grows the diamond on its table by one size for each long press.</summary>
public class LaserController : InteractableObject
{
    public const string EffectKey = "Effect";
    public const string ChangeKey = "Change";

    private const float SecondsToFire = 0.5f;
    private const float FadeSeconds = 0.1f;
    private const float EffectAbove = 0.1f;
    private const float EffectSeconds = 2;
    /// <summary>
    /// Must equal the number of DiamondSize members, as the step to the next size wraps at it.
    /// </summary>
    private const int Sizes = 3;

    public JointedArm m_IK = null!;

    /// <summary>Drawn pointing down.</summary>
    public Node m_LaserHead = null!;
    public Node m_LookPosition = null!;
    public LineView m_LaserBeam = null!;
    public ParticleEmitter m_Particles = null!;
    public DiamondSnapperHolder m_Table = null!;
    public ClipPlayer m_Animation = null!;

    private AudioElement? m_Audio;
    private float m_StayTime;
    /// <summary>
    /// Holds a press to one firing; only ActionUp clears it.
    /// </summary>
    private bool m_DiamondChanged;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(MountainSounds.Floor1.Laser, new PauseStopTime(FadeSeconds));
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Aim();
        m_LaserBeam.Enabled = true;
        if (m_Table.HeldDiamond is { } diamond)
        {
            Misc.EnableEmission(m_Particles, true);
            Misc.SetStartColor(m_Particles, diamond.GetColorStruct().WithAlpha(1));
        }

        m_Audio?.Pause(false);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        Aim();
        // The time is added before the diamond is looked for, so it runs over an empty table too.
        // Two frames of 0.25 seconds reach the 0.5 needed.
        if (!m_DiamondChanged && (m_StayTime += Clock.Delta) >= SecondsToFire && m_Table.HeldDiamond != null)
        {
            m_DiamondChanged = true;
            m_Animation.Play();
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SwitchOff();
        m_StayTime = 0;
        m_DiamondChanged = false;
    }

    public override void ResetState()
    {
        base.ResetState();
        SwitchOff();
    }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = Node.Position };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            Node.Position = saved.ValueV;
            // The beam's points and the head's angle follow from the position and are not saved,
            // so they are worked out again.
            Aim();
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        if (m_Table.HeldDiamond is not { } diamond)
        {
            return;
        }

        if (key == EffectKey)
        {
            var place = m_LookPosition.Position + Vec3.Up * EffectAbove;
            ParticleManager.CreateEffect(ParticleType.KalveCreation, place, EffectSeconds);
            Node.PlaySound(MountainSounds.Floor1.DiamondChange);
        }
        else if (key == ChangeKey)
        {
            // Small (0) becomes Normal and Normal becomes Big, but Big gives 3 % 3 = 0, which is
            // Small again.
            diamond.ChangeSize((Diamond.DiamondSize)(((int)diamond.GetSize() + 1) % Sizes));
        }
    }

    private void Aim()
    {
        m_IK.Process();
        var head = m_LaserHead.Position;
        var aim = m_LookPosition.Position;
        var degrees = float.RadiansToDegrees(MathF.Atan2(aim.Y - head.Y, aim.X - head.X));
        // A target straight below gives -90 degrees, and adding 90 leaves the head unturned, as it
        // is drawn.
        m_LaserHead.Rotation = Quat.FromAngles(new(0, 0, degrees + 90));
        m_LaserBeam.SetPoints(head, aim);
    }

    private void SwitchOff()
    {
        m_LaserBeam.Enabled = false;
        Misc.EnableEmission(m_Particles, false);
        m_Audio?.Pause(true);
    }
}

/// <summary>An arm of two bones that reaches for a node: in every frame while enabled, or else when it is told to.</summary>
public class JointedArm : Component
{
    /// <summary>Each joint is the child of the one before it.</summary>
    public Node Shoulder = null!;
    public Node Elbow = null!;
    public Node Wrist = null!;
    public Node Target = null!;

    public override void OnLateFrame() => Process();

    public void Process()
    {
        var upper = Elbow.LocalPosition.XY;
        var lower = Wrist.LocalPosition.XY;
        var reach = Target.Position.XY - Shoulder.Position.XY;
        // Law of cosines for the angle at the shoulder. Bones of 3 and 4 with a reach of 5 give 18
        // / 30 = 0.6, a bend of about 53 degrees; a reach of 8 gives 1.19, which the clamp below
        // makes 1, so the arm is straight.
        var cosine = Maths.DivideOrZero(
            upper.LengthSquared + reach.LengthSquared - lower.LengthSquared,
            2 * upper.Length * reach.Length
        );

        // The elbow stays on the side to which it was drawn.
        var bend = float.RadiansToDegrees(MathF.Acos(Maths.Clamp(cosine, -1, 1)));
        Point(Shoulder, upper, reach.Rotated(bend * Maths.Sign(Vec2.Cross(lower, upper))));
        // Comes second because turning the shoulder moves the elbow, whose new position is read
        // here.
        Point(Elbow, lower, Target.Position.XY - Elbow.Position.XY);
    }

    private static void Point(Node joint, Vec2 bone, Vec2 direction) =>
        joint.Rotation = Quat.FromAngles(new(0, 0, Vec2.SignedAngle(bone, direction)));
}

/// <summary>The states of the laser's head, which a finger leads about within its arm's reach.</summary>
public class LaserBehaviourModel : StandardStaticBehaviourModel
{
    public Node m_DragCenter = null!;

    public LaserBehaviourModel() => Add(PlacementStates.InputDown, typeof(LaserDragPlacementModel));
}

/// <summary>The laser's head under a finger: it stays within a circle around its parent.</summary>
public class LaserDragPlacementModel : StandardStaticdraggingPlacementModel
{
    private const float Reach = 2;
    private const float FurthestScrolling = 5;

    private Node m_PrevParent = null!;

    public override void Construct()
    {
        // Taken before the base call, so that a parent set there is not mistaken for the home.
        m_PrevParent = GetTransform().Parent!;
        base.Construct();
    }

    public override void InputActionDown(Vec2 worldPos, int index)
    {
        // So that a save under the finger switches the beam off.
        m_Down = true;
        m_LastPosition = worldPos;
        base.InputActionDown(worldPos, index);
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_Parent != null && GetTransform().Parent != m_PrevParent)
        {
            GetTransform().SetParent(m_PrevParent);
        }
    }

    public override void RegisterInputDragging() { }

    public override void ProcessMovement(Vec3 mousePosition, bool instant)
    {
        base.ProcessMovement(mousePosition, instant);
        var pivot = m_PrevParent.Position;
        // Replaces the position that the base call left: a finger 3 to the right of the pivot puts
        // the node 2 to the right.
        GetTransform().Position = pivot + (Vec3)(mousePosition.XY - pivot.XY).LimitedTo(Reach);
    }

    public override void MoveCamera(Vec3 worldPos)
    {
        // Once the given point is 5 or more from the parent, this call no longer moves the camera.
        if (Vec2.Distance(worldPos.XY, m_PrevParent.Position.XY) < FurthestScrolling)
        {
            base.MoveCamera(worldPos);
        }
    }
}
