namespace Marrowvale.Content.Building;

/// <summary>Lays a toy down in water, sand and clouds too, where others stay as they were held.</summary>
internal sealed class LyingSubLayerComponent : GroundSubLayerComponent
{
    public override void UpdatePositionRotationScale(
        GroundSubLayer layer,
        ref Vec3 position,
        ref Vec3 rotation,
        ref Vec3 scale
    )
    {
        rotation = Get<DynamicObject>()!.m_IdleRotation;
        StaticUpdatePositionRotationScale(layer, ref position, ref rotation, ref scale);
    }
}
