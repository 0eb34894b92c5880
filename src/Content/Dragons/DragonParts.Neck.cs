/*
 * Fits out the neck with its bending strip, grip, fire, face and clips. The neck has two unseen
 * poses of the same shape: "Free", which the clips move, and "Held", which the finger pulls. A
 * switching component blends them onto the real joints and the head. FitNeck makes the strip
 * first, because the poses start from its joints, and gives the clips last, when the nodes they
 * name exist.
 */
using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Dragons;

// The neck, which brings the head: its grip, its face and its fire.
internal static partial class DragonParts
{
    /// <summary>
    /// Joints 0 and 1 stay where they are, at the root of the neck. AddPose needs three more, so
    /// the spine must have at least five corners.
    /// </summary>
    private const int FirstFreeJoint = 2;
    private static readonly Vec2 EyesFromLips = new(0.8f, 0.55f);

    private static void FitNeck(KitPart neck)
    {
        var strip = AddStrip(neck);
        var head = neck["Head"].LocalPosition;
        new Node("HintPosition", neck) { LocalPosition = head + new Vec3(1.35f, 1.5f) };
        new Node("DynamicObjectBottomHead", neck) { LocalPosition = head + Vec3.Left * 1.2f };
        neck.Add(() =>
            new ColorDragonCharDataSelector
            {
                m_ParameterObject = ColorDragons.Describe(),
                m_VoicePitch = neck.Art.Number("data-voice") ?? 1,
            }
        );
        AddGrip(neck, strip);
        AddFace(neck);
        Animate<ColorDragonHeadSmallAnimator>(neck, DragonMoves.Neck);
    }

    /// <summary>One pose of the neck: its free joints, and where the head is.</summary>
    private static Node[] AddPose(Toy neck, string name, Node[] joints)
    {
        // The pose lies at the neck's origin but at the head's depth, so positions in it can be
        // copied from the joints. "Beyond" is a child of "End" and takes only the difference:
        // joints at x 1 and 1.5 give it 0.5. "Nod" turns by itself, without swinging "Beyond".
        var pose = new Node(name, neck) { LocalPosition = Vec3.Forward * neck["Head"].LocalPosition.Z };
        var middle = new Node("Middle", pose) { LocalPosition = joints[0].LocalPosition };
        var end = new Node("End", pose) { LocalPosition = joints[1].LocalPosition };
        var beyond = new Node("Beyond", end) { LocalPosition = joints[2].LocalPosition - joints[1].LocalPosition };
        return [middle, end, beyond, new Node("Nod", end)];
    }

    private static void AddGrip(KitPart neck, AdvancedLineOnTransforms strip)
    {
        var head = neck["Head"];
        var joints = strip.m_Transforms[FirstFreeJoint..];
        var free = AddPose(neck, "Free", joints);
        var held = AddPose(neck, "Held", joints);
        // The lists pair up by index: three joints and then the head, against middle, end, beyond
        // and nod. A spine of five corners makes them equally long. "Nod" gives the head its angle
        // as well as its place.
        var blend = neck.Add(() =>
            new ColorDragonHeadSwitching
            {
                m_FinalPositions = [.. joints, head],
                m_AnimationPositions = free,
                m_AnimatorPositions = held,
                m_FinalRotations = [head],
                m_AnimationRotations = [free[^1]],
                m_AnimatorRotations = [held[^1]],
                m_Fire = neck["Fire"],
            }
        );

        var grip = new Node("Grip", neck);
        var shape = neck.Art["HeadTouch"];
        // A sibling of the held end, because NeckPull sets both in the same coordinates.
        var aim = new Node("Aim", held[1].Parent);
        // The pull is added to the free pose, so the neck starts from where the animation has it
        // and doesn't jump when grabbed.
        grip.Add(() =>
            new NeckPull
            {
                Middle = held[0],
                End = held[1],
                Aim = aim,
                Rest = free[1],
            }
        );
        grip.Add(() =>
            new ColorDragonHeadRotation
            {
                m_Transform = held[^1],
                m_To = aim,
                m_Line = strip,
            }
        );
        // The click shapes hang on the head and so move with it, but they are handed the grip,
        // whose components answer the finger.
        grip.Add(() =>
            new ColorDragonHeadControl
            {
                m_PositionSwitch = blend,
                m_Fire = AddFire(neck),
                m_PhysicsBodyParents = Array.ConvertAll(
                    [shape, neck.Art["HornsTouch"], neck.Art["EarTouch"]],
                    part => Bodies.Shaped(head, part, PhysicsBodyType.Click, grip).Node
                ),
                m_HeadColliderConpositor = neck.AddKitBodies(PhysicsBodyType.Click, shape.Name)[0],
            }
        );
    }

    private static ColorDragonFire AddFire(Toy neck)
    {
        const float OutOfTheMouth = 188;
        var mouth = neck["Fire"];
        mouth.LocalAngles = new(0, 0, ColorDragonHeadSwitching.FireAngle);
        // Takes the mouth's own angle off again, so the effect points to 188 degrees, left and
        // slightly down, whatever FireAngle is. At 30 the folder would get 158. The mouth must be
        // turned first.
        var folder = new Node("Effect", mouth) { LocalAngles = new(0, 0, OutOfTheMouth - mouth.LocalAngles.Z) };
        return mouth.Add(() => new ColorDragonFire { m_FireFolder = folder });
    }

    private static void AddFace(Toy neck)
    {
        neck["Mouth"].CanPlay(DragonMoves.Jaw);
        var mouth = neck["Lips"].AddMouth("DragonEater", reach: 0.65f).Node;
        // The mouth also takes food that is let go on the eyes.
        Bodies.Circle(mouth, EyesFromLips, 0.6f, PhysicsBodyType.StaticInteraction, mouth);
        Bodies.Circle(mouth, EyesFromLips, 0.6f, PhysicsBodyType.DynamicInteraction, mouth);
        neck["LeftEye"].Add(() => new EyesMarker { Name = EyesMarkerType.Left });
        neck["RightEye"].Add(() => new EyesMarker { Name = EyesMarkerType.Right });
        Dressing.Trigger<HatTrigger>(neck["HatTrigger"], 0.6f);
        Dressing.Trigger<CharacterFaceTrigger>(neck["FaceTrigger"], 0.5f);
        Figure.AddSnoring(neck["CharacterZzz"]);
        Patches.AddSlots(neck["Head"], z: -0.03f, size: 1, new(0.45f, 0.7f), new(-0.85f, 0.45f), new(0.4f, -0.15f));
    }
}
