namespace Marrowvale.Game.Scene;

/// <summary>Shows the scenery beyond a floor's top and bottom only while a camera move could reveal it.</summary>
public class TopsManager : AdvancedBehaviour_Old
{
    public const string CameraKey = "camera";
    public const string PanelKey = "panel";

    public static TopsManager Instance = null!;

    public Node[] m_Tops = [];

    private readonly HashSet<string> m_Keys = [];

    public TopsManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Set(bool e, string key)
    {
        _ = e ? m_Keys.Add(key) : m_Keys.Remove(key);
        Refresh();
    }

    public void Refresh()
    {
        foreach (var top in m_Tops)
        {
            top.SetActive(m_Keys.Count > 0);
        }
    }
}
