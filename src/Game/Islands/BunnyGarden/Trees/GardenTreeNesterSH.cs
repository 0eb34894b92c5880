using Marrowvale.Game.Islands.Harbour;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A tree's crown, on which nests and fruit hang where they are let go until they are shaken down.</summary>
public class GardenTreeNesterSH : XMasTreeSnapperHolder
{
    private const int Tries = 100;
    private const float LandingSpread = 0.3f;

    private static readonly Vec3 EffectOffset = new(0, 0.4f, -1);

    /// <summary>The line of ground on which things land.</summary>
    public Node m_DropPos = null!;

    /// <summary>The least distance between two things.</summary>
    public float m_Spaceing = 0.2f;

    public override void Snap(Snapper snapper)
    {
        var place = GetFixedPosition(LetGoAt(snapper));
        if (FreeSpotFor(snapper) is { } spot)
        {
            spot.Position = place;
            Hang(snapper, spot);
        }
    }

    public override Node? PlayDefaultParticles(Node snapper) =>
        Parameters.m_Effect == ParticleType.Null
            ? null
            : ParticleManager.CreateEffect(Parameters.m_Effect, snapper.Position + EffectOffset, EffectSeconds);

    public override void ForcedRelease(Snapper snapper)
    {
        Release(snapper);
        var ground = m_DropPos.Position;
        var landing = new Vec3(snapper.Node.Position.X, ground.Y + Rng.Range(-LandingSpread, LandingSpread), ground.Z);
        ForceState(snapper, PlacementStates.UnMountForced, new StandardForcedUnmountPlacementModelParams(landing));
    }

    /// <summary>Lower things hang in front.</summary>
    public override void Sort() => LayOut(m_SnapTransforms.OrderBy(spot => spot.Position.Y));

    public virtual void ShakeOff()
    {
        if (GetAnySnappedSnapper() is { } first)
        {
            ForcedRelease(first);
        }
    }

    /// <summary>The point itself or, if something hangs too near it, one close by.</summary>
    public Vec3 GetFixedPosition(Vec3 q) =>
        Roomiest(attempt => attempt == 0 ? q.XY : q.XY + Vectors.RandomNormal(insidePoint: true).XY, m_Spaceing, q.XY)
            .WithZ(q.Z);

    /// <summary>The first candidate with enough room around it, or else the one with the most.</summary>
    protected Vec2 Roomiest(Func<int, Vec2> candidate, float enough, Vec2 fallback)
    {
        var taken = GetSnappedSnappers().OfType<Snapper>().Select(thing => thing.Node.Position.XY).ToList();
        var best = fallback;
        var most = 0f;
        for (var attempt = 0; attempt < Tries; attempt++)
        {
            var point = candidate(attempt);
            var room = taken.Count == 0 ? float.MaxValue : taken.Min(other => Vec2.Distance(point, other));
            if (room >= enough)
            {
                return point;
            }

            if (room > most)
            {
                best = point;
                most = room;
            }
        }

        return best;
    }
}

/// <summary>The fruit that a tree bears, each at a place of its own in the crown.</summary>
public class GardenTreeFruitsSH : GardenTreeNesterSH
{
    private const float MostTilt = 35;

    /// <summary>Its bodies are the areas in which fruit may grow.</summary>
    public Node m_SHPhysicsBodies = null!;
    public float m_FruitSpacing = 0.5f;
    public SoundType[] m_GrowSound = Variants.SproutSounds;
    public float m_RotationAdd;

    public override void Snap(Snapper snapper)
    {
        if (FreeSpotFor(snapper) is not { } spot)
        {
            return;
        }

        snapper.Node.Position = spot.Position = GetRandomPosition();
        spot.LocalAngles = new(0, 0, Rng.Range(-MostTilt, MostTilt) + m_RotationAdd);
        spot.LocalScale = Vec3.One;
        Node.PlayOneOf(m_GrowSound);
        ParticleManager.CreateEffect(ParticleType.GARD_FruitAppear, spot.Position, EffectSeconds);
        Hang(snapper, spot);
    }

    public Vec3 GetRandomPosition()
    {
        var areas = m_SHPhysicsBodies.GetAllBelow<PhysicsBody>();

        // The crown may have swung since they were last looked at.
        Array.ForEach(areas, area => area.Refresh());
        return Roomiest(_ => areas[Rng.Range(0, 1000) % areas.Length].GetRandomPoint(), m_FruitSpacing, Vec2.Zero);
    }
}

/// <summary>Grows a tree's fruit: a few by itself, and more when asked.</summary>
public class GardenTreeIC : ObjectInstanceCreator
{
    private const float Spread = 10;

    public GardenTreeFruitsSH m_FruitsSH = null!;
    public int m_MaxAutoGrowth = 2;
    public float m_TimeToGrow = 30;
    public float m_PassiveGrowthTime = 30;

    private float m_TimeSinceLast;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        DrawInterval();
    }

    public override void OnFrame()
    {
        m_TimeSinceLast += Clock.Delta;
        if (m_TimeSinceLast <= m_TimeToGrow)
        {
            return;
        }

        m_TimeSinceLast = 0;
        DrawInterval();
        if (m_FruitsSH.GetSnappedCount() < m_MaxAutoGrowth)
        {
            CreateFruit();
        }
    }

    /// <returns>False when the tree has no room.</returns>
    public bool CreateFruit()
    {
        m_TimeSinceLast = 0;
        if (m_FruitsSH.GetFreeSpotIndex(null) == SnapperHolder.NoSpot)
        {
            return false;
        }

        m_FruitsSH.Snap(CreateObject().Get<Snapper>()!);
        return true;
    }

    private void DrawInterval() => m_TimeToGrow = Rng.Range(m_TimeToGrow - Spread, m_TimeToGrow + Spread);
}

/// <summary>A tree's roots, which turn each good watering into a fruit.</summary>
public class GardenTreeLC : LiquidContainer
{
    private const int EnoughForFruit = 90;

    public GardenTreeIC m_TreeIC = null!;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        if (GetLiquidFillRate() > EnoughForFruit)
        {
            CreateAndReset();
            delta = 0;
        }

        return base.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor);
    }

    public void CreateAndReset()
    {
        if (m_TreeIC.CreateFruit())
        {
            m_LiquidValue = 0;
            PassLiquidParameters(null);
        }
    }
}
