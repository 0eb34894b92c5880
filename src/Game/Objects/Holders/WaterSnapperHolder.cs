namespace Marrowvale.Game.Objects;

/// <summary>A tub or trough in which things float and bob.</summary>
public class WaterSnapperHolder : SnapperHolderAnySnapper
{
    private const float SecondsBetweenSpots = 2.5f;

    /// <summary>How far a spot rises above its rest and sinks below it.</summary>
    public float m_Distance;

    /// <summary>In radians a second.</summary>
    public float m_Speed;

    protected bool m_Snapped;
    protected float m_Time;
    protected Vec3[] m_Positions = [];

    public override void Init()
    {
        base.Init();
        m_Time = Rng.Range(0, 3000) / 1000f;
        m_Positions = [.. m_SnapTransforms.Select(spot => spot.LocalPosition)];
    }

    public override void OnFrame()
    {
        if (!m_Snapped)
        {
            return;
        }

        m_Time += Clock.Delta;
        for (var i = 0; i < m_Positions.Length; i++)
        {
            var lift = m_Distance * MathF.Sin(m_Speed * (i * SecondsBetweenSpots + m_Time));
            m_SnapTransforms[i].LocalPosition = m_Positions[i] + Vec3.Up * lift;
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Snapped = false;
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Snapped = GetAnySnappedSnapper() != null;
    }

    public override void SnapSilent(Snapper snapper) => m_Snapped = true;
}
