using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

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
