namespace Marrowvale.Game.Characters;

/// <summary>Lets a character sink into sand, water or cloud as it lands, and say what it thinks of that.</summary>
public class CharacterGroundSubLayerComponent : GroundSubLayerComponent
{
    private const float ReactionDelay = 0.7f;
    private const float SandDepth = 0.1f;
    private const float PoolDepth = 0.2f;
    private const float CloudShare = 0.3f;

    /// <summary>How much of it deep water covers.</summary>
    private float Height =>
        GetAll<DynamicScaler>()
            .Aggregate(Get<ObjectBottom>()?.GetDrawnHeight() ?? 0, (height, scaler) => height * scaler.GetScale().Y);

    public override void UpdatePositionRotationScale(
        GroundSubLayer layer,
        ref Vec3 position,
        ref Vec3 rotation,
        ref Vec3 scale
    )
    {
        if (layer.m_CharacterExpresion != ExpressionType.Default)
        {
            Run<CharacterEmotions>(emotions =>
                emotions.PlayExpressionDelayed(layer.m_CharacterExpresion, ReactionDelay)
            );
        }

        position.Y -= DepthIn(layer);
    }

    /// <summary>How far it sinks.</summary>
    public float DepthIn(GroundSubLayer layer) =>
        layer.GetSubLayerType() switch
        {
            SubLayerType.Sand => SandDepth,
            SubLayerType.Pool => PoolDepth,
            SubLayerType.Ocean => Height,
            SubLayerType.Clouds => CloudShare * Height,
            _ => 0,
        };
}
