/*
 * Fills one document in order: camera and floor, dynamic objects, then statics. Subclasses decide
 * where it goes and can drop single objects by overriding the inherited hooks.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>Builds the document of a whole island: the camera and every registered object.</summary>
public class FullSaveModule : SaveModuleBase
{
    public override string BuilSaveJson()
    {
        var data = BeginDocument();
        // A missing camera is only recorded; unlike a missing registrator, it does not keep the
        // document from being stored.
        if (CameraControll.Instance == null)
        {
            ThrowException("CameraControl not found");
        }
        else
        {
            data.CameraPosition = CameraControll.Instance.GetLocalPosition();
            data.Floor = CameraControll.Instance.Floorer.GetCurrentFloor();
        }

        BuildSaveDataForDynamic(data, Require<DynamicObjectsRegistrator>()?.GetObjectsArrayCopy());
        // Without a RegisterManager, the dynamic step has already recorded that and marked the
        // document incomplete.
        if (RegisterManager.Instance != null)
        {
            BuildSaveDataForStatics(data, Require<StaticObjectsRegistrator>()?.GetObjectsArrayCopy());
        }

        return RecordJson.Write(data);
    }
}
