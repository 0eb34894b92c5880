namespace Marrowvale.Game.Islands.Castle.Fittings;

/// <summary>One authored text.</summary>
public class DataStringField : Asset
{
    public string m_String = "";
}
