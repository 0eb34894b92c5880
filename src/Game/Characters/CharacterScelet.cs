/*
 * Holds the nodes of a two-legged figure so that other code can reach its limbs, clothes slots and
 * triggers without searching. AutoFound looks the nodes up by fixed paths, with Leg and Arm
 * walking down the bones through Bone. AutoDeparts puts a named marker on each hand trigger, and
 * needs the trigger fields set beforehand. The references may be null, so callers have to check
 * them.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Names the bones, skin, clothes slots and triggers of the two-legged skeleton; simpler figures lack some.</summary>
public class CharacterScelet : InteractableObject
{
    /// <summary>
    /// The paths start at this component's own node; ChestPath comes out as
    /// Scaler/Model/Body1/Spine1/Spine2/Spine3.
    /// </summary>
    public const string ModelPath = "Scaler/Model";
    public const string HipsPath = ModelPath + "/Body1";
    public const string ChestPath = HipsPath + "/Spine1/Spine2/Spine3";

    public Node? m_Model;
    public Node? m_Top;

    // The bare skin.
    public Node? m_LegR1;
    public Node? m_LegR2;
    public Node? m_LegR3;
    public Node? m_LegL1;
    public Node? m_LegL2;
    public Node? m_LegL3;
    public Node? m_ArmL1;
    public Node? m_ArmL2;
    public Node? m_ArmLHand;
    public Node? m_ArmR1;
    public Node? m_ArmR2;
    public Node? m_ArmRHand;
    public Node? m_BodySkin;

    // The slots for clothes.
    public Node? m_BodySprite;
    public Node? m_BodySprite2;
    public Node? m_BodyCoatRoot;
    public Node? m_BodyCoat;
    public Node? m_Skirt;
    public Node? m_SkirtBone;
    public Node? m_LegRightSprite1;
    public Node? m_LegRightSprite2;
    public Node? m_LegRightSprite3;
    public Node? m_LegLeftSprite1;
    public Node? m_LegLeftSprite2;
    public Node? m_LegLeftSprite3;
    public Node? m_ArmLeftSprite1;
    public Node? m_ArmLeftSprite2;
    public Node? m_ArmLeftSprite3;
    public Node? m_ArmRightSprite1;
    public Node? m_ArmRightSprite2;
    public Node? m_ArmRightSprite3;

    /// <summary>
    /// AutoFound does not fill the triggers. Switching on a hand decision unmounts what the body
    /// and that hand hold, and the instrument pose is read from what is mounted on the body.
    /// </summary>
    public CharacterTriggerHand? m_RightTrigger;
    public CharacterTriggerHand? m_LeftTrigger;
    public CharacterTrigger? m_LeftLegTrigger;
    public CharacterTriggerBody? m_BodyTrigger;

    /// <summary>
    /// The first bone of each limb, parent of its first skin and clothes nodes: m_LegR1 is the
    /// child Leg1 of m_LegR1_Bone.
    /// </summary>
    public Node? m_LegR1_Bone;
    public Node? m_LegL1_Bone;
    public Node? m_ArmR1_Bone;
    public Node? m_ArmL1_Bone;

    /// <summary>
    /// Builds a new array at each call. A limb that the figure lacks stays in it as null, so the
    /// length is 12 and an index keeps its meaning.
    /// </summary>
    public Node?[] BareLimbs =>
        [
            m_LegR1,
            m_LegR2,
            m_LegR3,
            m_LegL1,
            m_LegL2,
            m_LegL3,
            m_ArmL1,
            m_ArmL2,
            m_ArmLHand,
            m_ArmR1,
            m_ArmR2,
            m_ArmRHand,
        ];

    public override void ResetState() => m_Skirt.OrNull()?.SetActive(true);

    /// <summary>Authoring: fills every node field from the standard paths.</summary>
    public void AutoFound()
    {
        // Must come first, because the body, coat and skirt paths below start from m_Model. A path
        // that finds nothing writes null over what the field held.
        m_Model = Node.Find(ModelPath);
        m_Top = m_Model?.Find("TopTransform");
        m_LegR1 = Leg("Right", 1)?.Find("Leg1");
        m_LegR2 = Leg("Right", 2)?.Find("Leg2");
        m_LegR3 = Leg("Right", 3)?.Find("Leg3");
        m_LegL1 = Leg("Left", 1)?.Find("Leg1");
        m_LegL2 = Leg("Left", 2)?.Find("Leg2");
        m_LegL3 = Leg("Left", 3)?.Find("Leg3");
        m_ArmL1 = Arm("Left", 1)?.Find("Arm1");
        m_ArmL2 = Arm("Left", 2)?.Find("Arm2");
        m_ArmLHand = Arm("Left", 3)?.Find("H1/Hand");
        m_ArmR1 = Arm("Right", 1)?.Find("Arm1");
        m_ArmR2 = Arm("Right", 2)?.Find("Arm2");
        m_ArmRHand = Arm("Right", 3)?.Find("H1/Hand");
        m_BodySkin = m_Model?.Find("Body0");
        m_BodySprite = m_Model?.Find("Body1/BodySprite/BodySpriteRoot/SceneObject");
        m_BodySprite2 = m_Model?.Find("Body1/BodySprite2");
        m_BodyCoatRoot = m_Model?.Find("Body1/Spine1/Spine2/BodyCoat");
        m_BodyCoat = m_Model?.Find("Body1/Spine1/Spine2/BodyCoat/BodyCoatSprite");
        m_Skirt = m_Model?.Find("Skirt");
        m_SkirtBone = m_Model?.Find("Body1/SkirtBody");
        m_LegRightSprite1 = Leg("Right", 1)?.Find("RightSprite1");
        m_LegRightSprite2 = Leg("Right", 2)?.Find("RightSprite2");
        m_LegRightSprite3 = Leg("Right", 3)?.Find("RightSprite3");
        m_LegLeftSprite1 = Leg("Left", 1)?.Find("LeftSprite1");
        m_LegLeftSprite2 = Leg("Left", 2)?.Find("LeftSprite2");
        m_LegLeftSprite3 = Leg("Left", 3)?.Find("LeftSprite3");
        m_ArmLeftSprite1 = Arm("Left", 1)?.Find("LeftSprite1");
        m_ArmLeftSprite2 = Arm("Left", 2)?.Find("LeftSprite2");
        m_ArmLeftSprite3 = Arm("Left", 3)?.Find("H2/LeftSprite3");
        m_ArmRightSprite1 = Arm("Right", 1)?.Find("RightSprite1");
        m_ArmRightSprite2 = Arm("Right", 2)?.Find("RightSprite2");
        m_ArmRightSprite3 = Arm("Right", 3)?.Find("H2/RightSprite3");
        m_LegR1_Bone = Leg("Right", 1);
        m_LegL1_Bone = Leg("Left", 1);
        m_ArmR1_Bone = Arm("Right", 1);
        m_ArmL1_Bone = Arm("Left", 1);
    }

    /// <summary>Authoring: lets the parts of instruments find both hands.</summary>
    public void AutoDeparts()
    {
        Mark(m_RightTrigger, "RightTrigger");
        Mark(m_LeftTrigger, "LeftTrigger");
    }

    private static void Mark(Component? hand, string name)
    {
        // The check for an existing marker lets AutoDeparts run again without adding a second one.
        if (hand != null && !hand.Node.Has<DepartMarker>())
        {
            hand.Node.Add(() => new DepartMarker { Name = name });
        }
    }

    private Node? Leg(string side, int segment) => Bone(HipsPath, side + "Leg", segment);

    private Node? Arm(string side, int segment) => Bone(ChestPath, side + "Arm", segment);

    /// <summary>
    /// Each segment is a child of the one before, so the search recurses up to the trunk and then
    /// steps down: segment 2 of LeftArm is "LeftArm1 1/LeftArm2 1" below the chest. Segments count
    /// from 1, where the recursion ends, and a missing bone makes those beyond it null too.
    /// </summary>
    private Node? Bone(string trunk, string limb, int segment) =>
        (segment == 1 ? Node.Find(trunk) : Bone(trunk, limb, segment - 1))?.Find($"{limb}{segment} 1");
}

/// <summary>A named place on a character's body, to which a part of an instrument or of stilts moves.</summary>
public class DepartMarker : Component
{
    /// <summary>
    /// Hides the inherited member, so this name is read only through a reference typed as
    /// DepartMarker.
    /// </summary>
    public new string Name = "";
}
