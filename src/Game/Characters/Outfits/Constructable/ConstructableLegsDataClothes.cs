using static Marrowvale.Game.Characters.TransformStruct;

namespace Marrowvale.Game.Characters;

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
