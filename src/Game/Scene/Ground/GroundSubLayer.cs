namespace Marrowvale.Game.Scene;

public enum SubLayerType
{
    Normal = 0,
    Sand = 1,
    Pool = 2,
    Ocean = 3,
    Clouds = 4,
}

/// <summary>On a ground that is sand, water or cloud: how landing there sounds, looks and makes a character feel.</summary>
public class GroundSubLayer : Component
{
    private const float EffectSeconds = 2;
    private const float EffectInFront = 0.01f;

    public SubLayerType m_SublayerType;
    public SoundType m_DropSound;
    public ParticleType m_DropParticle;
    public ExpressionType m_CharacterExpresion = ExpressionType.Default;
    public ObjectBottomType m_WidthBottomType;
    public GroundSubLayersHub? m_Hub;

    /// <summary>The splash or puff, as wide as the thing that made it.</summary>
    public virtual Node? DoEffects(Node objectTransform, Vec3 colliderPosition)
    {
        objectTransform.PlaySound(m_DropSound);
        var position = colliderPosition + Vec3.Back * EffectInFront;
        if (ParticleManager.CreateEffect(m_DropParticle, position, EffectSeconds) is not { } effect)
        {
            return null;
        }

        var width = objectTransform.Get<ObjectBottom>()?.GetWidth(m_WidthBottomType) ?? 0;
        effect.SetParent(objectTransform.Parent);
        AdvancedBehaviour_Old.StaticRun<PositionBase>(effect, depth => depth.SetGamePosition(position));
        AdvancedBehaviour_Old.StaticRunChilds<ParticleWidthByObjectBottom>(
            effect,
            particles => particles.SetWidth(width)
        );
        return effect;
    }

    /// <summary>Such a ground is landed on as one flat box.</summary>
    public void CalcLeftRight(GravityManager.GravityResult result)
    {
        if (result.Collider == null)
        {
            Log.Error(
                "GroundSubLayer.CalcLeftRight collider == null",
                GravityManager.TargetKey,
                $"Position {result.Position2d}"
            );
            return;
        }
        (result.Left, result.Right) = (result.Collider.Bounds.Min.X, result.Collider.Bounds.Max.X);
    }

    public bool HasSoundEffect() => !m_DropSound.IsNull();

    public void SetHub(GroundSubLayersHub hub) => m_Hub = hub;

    public GroundSubLayersHub? GetHub() => m_Hub;

    public SoundType GetDropSound() => m_DropSound;

    public ParticleType GetDropParticles() => m_DropParticle;

    public SubLayerType GetSubLayerType() => m_SublayerType;

    public ExpressionType GetCharacterExpression() => m_CharacterExpresion;
}

/// <summary>The special grounds of one area, from top to bottom.</summary>
public class GroundSubLayersHub : Component
{
    public List<GroundSubLayer> m_Layers = [];

    public override void OnFirstFrame() => m_Layers.ForEach(layer => layer.SetHub(this));

    public List<GroundSubLayer> GetLayers() => m_Layers;

    /// <summary>The layers below one.</summary>
    public List<GroundSubLayer> GetPossibleDownTownLayers(GroundSubLayer layer) =>
        [.. m_Layers.SkipWhile(other => other != layer).Skip(1)];
}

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

/// <summary>A ground of sand.</summary>
public class SandLayer : GroundSubLayer;
