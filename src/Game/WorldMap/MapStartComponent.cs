namespace Marrowvale.Game.WorldMap;

/// <summary>The root of the world map's scene.</summary>
public class MapStartComponent : AdvancedBehaviour_Old
{
    public static MapStartComponent Instance = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        SetActive(false);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void SetActive(bool active) => Node.SetActive(active);

    /// <summary>Whether the map has dealt with the press itself.</summary>
    public bool OnBackButton() => false;

    public void AutoDestroy() => Node.DestroyNow();
}
