namespace Marrowvale.Game.Characters;

/// <summary>A scarf or collar, for clothes that the child puts together.</summary>
public class ConstructableScarfDataClothes : DataObject
{
    public string m_BodyParentPath = "";
    public TransformStruct m_BodyUpper = TransformStruct.OnBody();
    public Sprite? m_UpperBodySprite;
}
