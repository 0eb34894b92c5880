namespace Marrowvale.Game.Islands.Castle;

/// <summary>One authored number.</summary>
public class DataFloatField : Asset
{
    public float m_Float;
}

/// <summary>One authored text.</summary>
public class DataStringField : Asset
{
    public string m_String = "";
}
