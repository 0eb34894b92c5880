namespace Marrowvale.Game.WorldMap;

/// <summary>Owns the camera that looks down on the map.</summary>
public sealed class MapCameraControll : CameraControllBase
{
    public static MapCameraControll Instance = null!;

    public override void OnCreate()
    {
        base.OnCreate();
        InstanceStart(ref Instance);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);
}
