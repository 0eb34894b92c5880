/*
 * Holds one vector; StateRecordTypes finds the class by name, so renaming it orphans saved
 * records.
 */
namespace Marrowvale.Game.Runtime;

/// <summary>A saved vector, not rounded.</summary>
public class Vector3MicroSaveData : StateMicroSaveData
{
    public Vec3 ValueV;

    public Vector3MicroSaveData() { }

    public Vector3MicroSaveData(float x, float y, float z) => ValueV = new Vec3(x, y, z);
}
