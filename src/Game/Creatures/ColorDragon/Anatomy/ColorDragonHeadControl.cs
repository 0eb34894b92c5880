/*
 * Ties a finger on the dragon's head to its pose and its fire. While the finger is down,
 * ColorDragonHeadControl keeps the fire on and has ColorDragonHeadSwitching move neck and head
 * towards the animator's pose over several frames; after release they blend back.
 * ColorDragonHeadRotation aims its node at a target for as long as it is itself held. The grip
 * stays off until PostCharacterCreate tells that the head is on a dragon.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The grip on a dragon's head: for as long as a finger holds it, the dragon breathes fire.</summary>
public class ColorDragonHeadControl : InteractableObject
{
    public ColorDragonHeadSwitching m_PositionSwitch = null!;
    public ColorDragonFire m_Fire = null!;

    /// <summary>The nodes whose own bodies make up the grip.</summary>
    public Node[] m_PhysicsBodyParents = [];

    /// <summary>The body by which the head is picked up in the kit.</summary>
    public PhysicsBody m_HeadColliderConpositor = null!;
    /// <summary>
    /// Set by PostCharacterCreate and read by PostLoad, so that loading leaves the grip on for a
    /// built dragon and off for a loose head.
    /// </summary>
    private bool _isOnDragon;

    public override void OnCreate()
    {
        base.OnCreate();
        EnableHeadControl(false, this.HashKey());
        Hold(false);
    }

    public void PostCharacterCreate()
    {
        _isOnDragon = true;
        EnableHeadControl(true, this.HashKey());
        // From here the head is part of a dragon, so the body for picking it up in the kit goes
        // off as the grip comes on.
        m_HeadColliderConpositor.EnableBy(false, this.HashKey());
    }

    /// <summary>Loading switches on every body of a loose part.</summary>
    public override void PostLoad() => EnableHeadControl(_isOnDragon, this.HashKey());

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Hold(true);
        // The dragon's model gets false here and true again in ActionUp, so the two calls have to
        // stay paired.
        SetPlacementModelMoreActive(false);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Hold(false);
        SetPlacementModelMoreActive(true);
        GetParentObject()?.Run<ColorDragonHint>(gauge => gauge.StopHint());
    }

    public void EnableHeadControl(bool on, string key)
    {
        foreach (var body in m_PhysicsBodyParents.SelectMany(parent => parent.GetAll<PhysicsBody>()))
        {
            body.EnableBy(on, key);
        }
    }

    public void SetPlacementModelMoreActive(bool on) =>
        GetParentObject()?.Run<ColorDragonBehaviourModel>(dragon => dragon.SetMoreActiveOnAuto(on));

    private void Hold(bool held)
    {
        m_PositionSwitch.SetControl(held);
        m_Fire.EnableFire(held);
        m_Fire.SetPushed(held);
    }
}

/// <summary>Blends neck and head from the pose of their clip ("animation") to the one in the finger ("animator").</summary>
public class ColorDragonHeadSwitching : AdvancedBehaviour_Old
{
    public const float FireAngle = 240;

    private const float BlendPerSecond = 3;

    public Node[] m_FinalPositions = [];
    public Node[] m_FinalRotations = [];
    public Node[] m_AnimatorPositions = [];
    public Node[] m_AnimatorRotations = [];
    public Node[] m_AnimationPositions = [];
    public Node[] m_AnimationRotations = [];
    public Node? m_Fire;

    [Transient]
    public bool m_Control;

    [Transient]
    public float m_ControlFactor;

    public void SetControl(bool on) => m_Control = on;

    public override void OnLateFrame()
    {
        // The factor crosses from 0 to 1 in a third of a second: a frame of 0.02 s moves it by
        // 0.06. A finger lifted halfway turns it back from where it is, without a jump.
        m_ControlFactor = Maths.Clamp01(m_ControlFactor + Clock.Delta * (m_Control ? BlendPerSecond : -BlendPerSecond));
        for (var i = 0; i < m_FinalPositions.Length; i++)
        {
            m_FinalPositions[i].Position = Vec3.Lerp(
                m_AnimationPositions[i].Position,
                m_AnimatorPositions[i].Position,
                m_ControlFactor
            );
        }

        for (var i = 0; i < m_FinalRotations.Length; i++)
        {
            var final = m_FinalRotations[i];
            var held = m_AnimatorRotations[i];
            // Lerp does not know that 350 and -10 degrees are the same turn, so both angles are
            // normalised before they are blended.
            var angle = Maths.Lerp(AngleOf(m_AnimationRotations[i]), AngleOf(held), m_ControlFactor);
            final.LocalAngles = final.LocalAngles.WithZ(angle);
            // The scale is not blended: it follows the held node even while the factor is 0.
            final.LocalScale = held.LocalScale;
            m_Fire?.LocalAngles = new(0, 0, FireAngle);
        }
    }

    private static float AngleOf(Node node) => Vectors.ValidateAngle180(node.LocalAngles.Z);
}

/// <summary>Turns a held head towards a target, and over when the target is behind it.</summary>
public class ColorDragonHeadRotation : InteractableObject
{
    private const float NoseUp = 30;

    public Node m_Transform = null!;
    public Node m_To = null!;

    /// <summary>The neck.</summary>
    public AdvancedLineOnTransforms m_Line = null!;

    public override void ActionStay(Vec3 mousePosition)
    {
        var way = (m_To.Position - m_Line.GetPreEndPosition()).XY;
        var facing = way.X > 0;
        // If Vectors.Angle gives -60 for a target on the right, this is -90 + 60 + 30 = 0. A
        // flipped dragon makes that 180 and swaps the side.
        var angle = -90 - Vectors.Angle(way) + (facing ? NoseUp : -NoseUp);
        if (GetAbove<ColorDragonFlipDragger>()?.GetFlip() == true)
        {
            facing = !facing;
            angle = 180 - angle;
        }

        Pose(angle, facing);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Pose(0, turnedOver: false);
    }

    private void Pose(float angle, bool turnedOver)
    {
        m_Transform.LocalAngles = new(0, 0, angle);
        m_Transform.LocalScale = new(1, turnedOver ? -1 : 1, 1);
    }
}
