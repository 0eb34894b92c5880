using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

/// <summary>The catalogues of garments. Saves hold a garment's index, so new ones go at the end.</summary>
public class DataConstructableClothesManager : DataObject
{
    public List<ConstructableBodyDataClothes> m_Body = [];
    public List<ConstructableHandsDataClothes> m_Hands = [];
    public List<ConstructableLegsDataClothes> m_Legs = [];
    public List<ConstructableScarfDataClothes> m_Scarfs = [];
    public List<ConstructableShoesDataClothes> m_Shoes = [];
}

/// <summary>A top with its sleeves, for clothes that the child puts together.</summary>
public class ConstructableBodyDataClothes : DataObject
{
    public bool m_UseNarrowBody;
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

/// <summary>A pair of trousers, for clothes that the child puts together.</summary>
public class ConstructableLegsDataClothes : DataObject
{
    public bool m_MirrorSprites;
    public TransformStruct m_LegRight1 = OnLeg(right: true);
    public TransformStruct m_LegRight2 = OnLeg(right: true);
    public TransformStruct m_LegLeft1 = OnLeg(right: false);
    public TransformStruct m_LegLeft2 = OnLeg(right: false);
    public Sprite? m_Leg1Sprite;
    public Sprite? m_Leg2Sprite;
}

/// <summary>A scarf or collar, for clothes that the child puts together.</summary>
public class ConstructableScarfDataClothes : DataObject
{
    public string m_BodyParentPath = "";
    public TransformStruct m_BodyUpper = TransformStruct.OnBody();
    public Sprite? m_UpperBodySprite;
}

/// <summary>A pair of shoes, whose shafts may reach over the trousers.</summary>
public class ConstructableShoesDataClothes : DataObject
{
    public bool m_MirrorSprites;
    public TransformStruct m_LegRight2 = OnLeg(right: true);
    public TransformStruct m_LegLeft2 = OnLeg(right: false);
    public Sprite? m_Leg2Sprite;
    public TransformStruct m_LegRight3 = OnLeg(right: true);
    public TransformStruct m_LegLeft3 = OnLeg(right: false);
    public Sprite? m_Leg3Sprite;
}
