namespace Marrowvale.Game.WorldMap;

/// <summary>The two looks of the map's zoom button.</summary>
public class ZoomButton : AdvancedBehaviour_Old
{
    public Node m_Plus = null!;
    public Node m_Minus = null!;

    /// <summary>True means that the map is zoomed in already, so the button offers the minus.</summary>
    public void SetPlus(bool p)
    {
        m_Plus.SetActive(!p);
        m_Minus.SetActive(p);
    }
}
