using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

/// <summary>A pair of gloves, whose cuffs may reach over the sleeves.</summary>
public class ConstructableHandsDataClothes : DataObject
{
    public bool m_MirrorSprites;
    public TransformStruct m_ArmRight2 = OnArm(right: true);
    public TransformStruct m_ArmLeft2 = OnArm(right: false);
    public Sprite? m_Arm2Sprite;
    public TransformStruct m_ArmRight3 = OnArm(right: true);
    public TransformStruct m_ArmLeft3 = OnArm(right: false);
    public Sprite? m_Arm3Sprite;
}
