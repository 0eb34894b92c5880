/*
 * Describes one top as poses and pictures for the torso, the lower body and both sleeves, which
 * ConstructableClothesManager looks up by the BodyId of a set and lays on the skeleton.
 */
using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

/// <summary>A top with its sleeves, for clothes that the child puts together.</summary>
public class ConstructableBodyDataClothes : DataObject
{
    public bool m_UseNarrowBody;
    /// <summary>
    /// Passed on for the left sleeves only.
    /// </summary>
    public bool m_MirrorSprites;
    public TransformStruct m_BodyLower = OnBody();
    public TransformStruct m_ArmRight1 = OnArm(right: true);
    public TransformStruct m_ArmRight2 = OnArm(right: true);
    public TransformStruct m_ArmLeft1 = OnArm(right: false);
    public TransformStruct m_ArmLeft2 = OnArm(right: false);
    public Sprite? m_BreastSprite;
    public Sprite? m_Arm1Sprite;
    public Sprite? m_Arm2Sprite;
    public Sprite? m_LowerBodySprite;
}
