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
