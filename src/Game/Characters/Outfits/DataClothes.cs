using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

/// <summary>One ready-made outfit: a pose and a picture for each slot of the skeleton. Both sides share pictures.</summary>
public class DataClothes : DataObject
{
    /// <summary>Also the name of the template of the outfit as a thing to drag.</summary>
    public string m_ClothesName = "";
    public bool m_UseNarrowBody;
    public bool m_MirrorSprites;

    public TransformStruct m_BodyUpper = OnBody();
    public TransformStruct m_BodyLower = OnBody();
    public TransformStruct m_Cape = OnBody();
    public TransformStruct m_ArmRight1 = OnArm(right: true);
    public TransformStruct m_ArmRight2 = OnArm(right: true);
    public TransformStruct m_ArmRight3 = OnArm(right: true);
    public TransformStruct m_ArmLeft1 = OnArm(right: false);
    public TransformStruct m_ArmLeft2 = OnArm(right: false);
    public TransformStruct m_ArmLeft3 = OnArm(right: false);
    public TransformStruct m_LegRight1 = OnLeg(right: true);
    public TransformStruct m_LegRight2 = OnLeg(right: true);
    public TransformStruct m_LegRight3 = OnLeg(right: true);
    public TransformStruct m_LegLeft1 = OnLeg(right: false);
    public TransformStruct m_LegLeft2 = OnLeg(right: false);
    public TransformStruct m_LegLeft3 = OnLeg(right: false);

    /// <summary>Laid over the torso, within its outline. Without it the torso is not drawn at all.</summary>
    public Sprite? m_BreastSprite;
    public Sprite? m_UpperBodySprite;
    public Sprite? m_CapeSprite;
    public Sprite? m_Arm1Sprite;
    public Sprite? m_Arm2Sprite;
    public Sprite? m_Arm3Sprite;

    /// <summary>The bone below "Scaler/Model/" to which the upper-body slot moves, if any.</summary>
    public string m_BodyParentPath = "";
    public Sprite? m_LowerBodySprite;
    public Sprite? m_Leg1Sprite;
    public Sprite? m_Leg2Sprite;
    public Sprite? m_Leg3Sprite;
    public Sprite? m_SkirtSprite;
}
