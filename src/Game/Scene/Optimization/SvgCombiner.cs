namespace Marrowvale.Game.Scene;

/// <summary>A note for art tools on a combined piece: the names of its mesh and of the description it was made from.</summary>
public class SvgCombiner : Component
{
    public string m_Mesh = "";
    public string m_Structure = "";

    public void SetInfo(string m, string s)
    {
        m_Mesh = m;
        m_Structure = s;
    }
}

/// <summary>A note for art tools on a piece that went into a combined one: which drawing it is.</summary>
public class SvgCombinerRenderer : Component
{
    public static string Destination = "Intro";

    public string m_AssetName = "";
    public int m_AssetId;
    public string m_GuiId = "";
}

/// <summary>A note for art tools on vector art that stands in for a baked picture.</summary>
public class SvgToPngRestoreMark : Component;
