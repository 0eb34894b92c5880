using Marrowvale.Content.Bathing;

namespace Marrowvale.Content.Dragons;

// The neck, which brings the head: its grip, its face and its fire.
internal static partial class DragonParts
{
    private const int FirstFreeJoint = 2;
    private static readonly Vec2 EyesFromLips = new(0.8f, 0.55f);

    private static void FitNeck(KitPart neck)
    {
        var strip = AddStrip(neck);
        var head = neck["Head"].LocalPosition;
        new Node("HintPosition", neck) { LocalPosition = head + new Vec3(1.35f, 1.5f) };
        new Node("DynamicObjectBottomHead", neck) { LocalPosition = head + Vec3.Left * 1.2f };
        neck.Add<ColorDragonCharDataSelector>(look =>
            (look.m_ParameterObject, look.m_VoicePitch) = (ColorDragons.Describe(), neck.Art.Number("data-voice") ?? 1)
        );
        AddGrip(neck, strip);
        AddFace(neck);
        Animate<ColorDragonHeadSmallAnimator>(neck, DragonMoves.Neck);
    }

    /// <summary>One pose of the neck: its free joints, and where the head is.</summary>
    private static Node[] AddPose(Toy neck, string name, Node[] joints)
    {
        var pose = new Node(name, neck) { LocalPosition = Vec3.Forward * neck["Head"].LocalPosition.Z };
        var middle = new Node("Middle", pose) { LocalPosition = joints[0].LocalPosition };
        var end = new Node("End", pose) { LocalPosition = joints[1].LocalPosition };
        var beyond = new Node("Beyond", end) { LocalPosition = joints[2].LocalPosition - joints[1].LocalPosition };
        return [middle, end, beyond, new Node("Nod", end)];
    }

    private static void AddGrip(KitPart neck, AdvancedLineOnTransforms strip)
    {
        var (head, joints) = (neck["Head"], strip.m_Transforms[FirstFreeJoint..]);
        var (free, held) = (AddPose(neck, "Free", joints), AddPose(neck, "Held", joints));
        var blend = neck.Add<ColorDragonHeadSwitching>(it =>
        {
            (it.m_FinalPositions, it.m_AnimationPositions, it.m_AnimatorPositions) = ([.. joints, head], free, held);
            (it.m_FinalRotations, it.m_AnimationRotations, it.m_AnimatorRotations) = ([head], [free[^1]], [held[^1]]);
            it.m_Fire = neck["Fire"];
        });

        var (grip, shape) = (new Node("Grip", neck), neck.Art["HeadTouch"]);
        var aim = new Node("Aim", held[1].Parent);
        grip.Add<NeckPull>(pull => (pull.Middle, pull.End, pull.Aim, pull.Rest) = (held[0], held[1], aim, free[1]));
        grip.Add<ColorDragonHeadRotation>(turn => (turn.m_Transform, turn.m_To, turn.m_Line) = (held[^1], aim, strip));
        grip.Add<ColorDragonHeadControl>(control =>
        {
            (control.m_PositionSwitch, control.m_Fire) = (blend, AddFire(neck));
            control.m_PhysicsBodyParents = Array.ConvertAll(
                [shape, neck.Art["HornsTouch"], neck.Art["EarTouch"]],
                part => Bodies.Shaped(head, part, PhysicsBodyType.Click, grip).Node
            );
            control.m_HeadColliderConpositor = neck.AddKitBodies(PhysicsBodyType.Click, shape.Name)[0];
        });
    }

    private static ColorDragonFire AddFire(Toy neck)
    {
        const float OutOfTheMouth = 188;
        var mouth = neck["Fire"];
        mouth.LocalAngles = new(0, 0, ColorDragonHeadSwitching.FireAngle);
        var folder = new Node("Effect", mouth) { LocalAngles = new(0, 0, OutOfTheMouth - mouth.LocalAngles.Z) };
        return mouth.Add<ColorDragonFire>(fire => fire.m_FireFolder = folder);
    }

    private static void AddFace(Toy neck)
    {
        neck["Mouth"].CanPlay(DragonMoves.Jaw);
        var mouth = neck["Lips"].AddMouth("DragonEater", reach: 0.65f).Node;
        // What is let go on its eyes is meant for it as well.
        Bodies.Circle(mouth, EyesFromLips, 0.6f, PhysicsBodyType.StaticInteraction, mouth);
        Bodies.Circle(mouth, EyesFromLips, 0.6f, PhysicsBodyType.DynamicInteraction, mouth);
        neck["LeftEye"].Add<EyesMarker>(marker => marker.Name = EyesMarkerType.Left);
        neck["RightEye"].Add<EyesMarker>(marker => marker.Name = EyesMarkerType.Right);
        Dressing.Trigger<HatTrigger>(neck["HatTrigger"], 0.6f);
        Dressing.Trigger<CharacterFaceTrigger>(neck["FaceTrigger"], 0.5f);
        Figure.AddSnoring(neck["CharacterZzz"]);
        Patches.AddSlots(neck["Head"], z: -0.03f, size: 1, new(0.45f, 0.7f), new(-0.85f, 0.45f), new(0.4f, -0.15f));
    }
}
