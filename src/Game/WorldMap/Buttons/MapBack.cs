namespace Marrowvale.Game.WorldMap;

/// <summary>The map's home button, which turns into a back arrow while the camera is zoomed into an island.</summary>
public class MapBack : AdvancedBehaviour_Old
{
    public static MapBack Instance = null!;

    public SpriteView m_Home = null!;
    public SpriteView m_Back = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        SetHome(true);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void SetHome(bool home)
    {
        m_Home.Enabled = home;
        m_Back.Enabled = !home;
    }
}
