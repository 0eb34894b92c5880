namespace Marrowvale.Game.WorldMap;

/// <summary>Marks the node that carries the map's camera in and out.</summary>
public class MapZoomComponent : AdvancedBehaviour_Old
{
    public static MapZoomComponent Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);
}
