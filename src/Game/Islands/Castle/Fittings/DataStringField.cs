namespace Marrowvale.Game.Islands.Castle;

/// <summary>One authored text.</summary>
public class DataStringField : Asset
{
    public string m_String = "";
}
