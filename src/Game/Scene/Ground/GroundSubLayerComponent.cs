namespace Marrowvale.Game.Scene;

/// <summary>On a thing that has its own way of lying in sand, shown by the pose of a child.</summary>
public class GroundSubLayerComponent : InteractableObject
{
    private const float SandTilt = 10;

    /// <summary>Characters have none: they sink by a rule of their own.</summary>
    public Node? m_Transform;

    /// <summary>Other things just lie a little askew.</summary>
    public static void StaticUpdatePositionRotationScale(
        GroundSubLayer layer,
        ref Vec3 position,
        ref Vec3 rotation,
        ref Vec3 scale
    )
    {
        if (layer.GetSubLayerType() == SubLayerType.Sand)
        {
            rotation.Z += Rng.Range(-SandTilt, SandTilt);
        }
    }

    /// <summary>Changes the state that a landed thing rests in, if this ground has one of its own.</summary>
    public static void StaticCalcNextPlacementModelForLayer(GroundSubLayer layer, ref string model) =>
        model = layer.GetSubLayerType() switch
        {
            SubLayerType.Clouds => PlacementStates.IdleClouds,
            SubLayerType.Ocean => PlacementStates.IdleOcean,
            SubLayerType.Pool => PlacementStates.IdlePool,
            _ => model,
        };

    public virtual void UpdatePositionRotationScale(
        GroundSubLayer layer,
        ref Vec3 position,
        ref Vec3 rotation,
        ref Vec3 scale
    )
    {
        if (layer.GetSubLayerType() == SubLayerType.Sand)
        {
            position += GetPositionDisplacement();
            rotation = GetRotation();
        }
    }

    public Vec3 GetPositionDisplacement()
    {
        var displacement = -m_Transform!.LocalPosition;
        Run<ObjectBottom>(bottom => displacement += bottom.GetOffset(ObjectBottomType.Ground));
        return m_Transform.LocalRotation * displacement;
    }

    public Vec3 GetRotation() => m_Transform!.LocalAngles;
}
