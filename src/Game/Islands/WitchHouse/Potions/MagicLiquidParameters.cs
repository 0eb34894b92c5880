namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A potion's recipe, as indexes into the tables of magic animals. One without a type turns an animal back.</summary>
public class MagicLiquidParameters : LiquidParameters
{
    public const int NotSet = -1;

    public int Color = NotSet;
    public int Type = NotSet;
    public int Head = NotSet;
    public int Ears = NotSet;
    public int Wings = NotSet;
    public int Tail = NotSet;

    public override LiquidParameters GetCopy() => (LiquidParameters)MemberwiseClone();

    public override int GetLiquidType() => Type;

    public void Set(MagicIngradientType type, int value) =>
        _ = type switch
        {
            MagicIngradientType.Color => Color = value,
            MagicIngradientType.Type => Type = value,
            MagicIngradientType.Head => Head = value,
            MagicIngradientType.Ears => Ears = value,
            MagicIngradientType.Wings => Wings = value,
            MagicIngradientType.Tail => Tail = value,
            _ => NotSet,
        };
}

/// <summary>The parts of a potion's recipe.</summary>
public enum MagicIngradientType
{
    Color = 0,
    Type = 1,
    Head = 2,
    Ears = 3,
    Wings = 4,
    Tail = 5,
}

/// <summary>An ingredient, which sets one part of the recipe when it is dropped into the brewing glass.</summary>
public class MagicIngradient : Component
{
    public MagicIngradientType m_Type;
    public int m_Value;

    public MagicIngradientType GetMagicType() => m_Type;

    public int GetMagicValue() => m_Value;
}

/// <summary>The picture that stands for an ingredient.</summary>
public class MagicIngredientParticleLogo : Component
{
    public Sprite? m_Spite;
}

/// <summary>Makes a vessel sparkle while it holds a potion, and in another way for the one that turns animals back.</summary>
public class MagicLiquidParameterHandler : LiquidContainerParameterHandler
{
    public const string Mark = "ParticlePosition";

    private const float SecondsToFade = 1;

    public ParticleType m_ParticleType = ParticleType.FRS_MagicLiquid;
    public ParticleType m_ParticleTypeBack = ParticleType.FRS_MagicLiquidRevert;

    private Node? m_Particle;
    private int m_LastParticleIndex = -9;

    /// <summary>A flask that starts out full is never handed its contents.</summary>
    public override void OnFirstFrame() =>
        Run<LiquidContainer>(vessel => ProcessLiquidParameters(vessel.GetLiquidParameters()));

    public override void ProcessLiquidParameters(LiquidParameters? parameters)
    {
        if (parameters is not MagicLiquidParameters { Type: var type })
        {
            RemoveSparkle();
            return;
        }

        var reverts = type < 0;
        if (m_Particle == null || reverts != m_LastParticleIndex < 0)
        {
            RemoveSparkle();
            AddSparkle(reverts ? m_ParticleTypeBack : m_ParticleType);
        }

        m_LastParticleIndex = type;
    }

    private void AddSparkle(ParticleType effect)
    {
        for (IReadOnlyList<Node> level = [Node]; level.Count > 0; level = [.. level.SelectMany(node => node.Children)])
        {
            if (level.FirstOrDefault(node => node.Name == Mark) is { } place)
            {
                m_Particle = ParticleManager.CreateEffect(effect, Vec3.Zero, Vec3.One, place, destroy: 0);
                return;
            }
        }
    }

    private void RemoveSparkle()
    {
        if (m_Particle != null)
        {
            StaticRunChilds<ParticleEmitter>(m_Particle, sparkle => sparkle.Emitting = false);
            m_Particle.Add<ParticlesLifetime>().Set(0, SecondsToFade);
        }

        m_Particle = null;
    }
}
