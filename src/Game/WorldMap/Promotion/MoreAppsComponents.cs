namespace Marrowvale.Game.WorldMap;

/// <summary>Room for the panel's pictures, which the panel does not need.</summary>
public class MoreAppsComponents
{
    public Texture? m_Icon;
    public Texture? m_MainBanner;
    public List<Texture> m_Banners = [];
}
