namespace Marrowvale.Game.Characters;

/// <summary>Soap, or anything else that leaves patches on whoever it is rubbed on.</summary>
public class SoapingObject : BathTool
{
    public PutosSpriteType m_SoapingType;

    public PutosSpriteType GetSoapingType() => m_SoapingType;
}
