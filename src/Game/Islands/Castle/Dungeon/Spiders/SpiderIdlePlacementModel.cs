namespace Marrowvale.Game.Islands.Castle;

/// <summary>A spider at rest lets itself down and bobs on its thread.</summary>
public class SpiderIdlePlacementModel : PlacementModelBase
{
    private const float TopPhase = 4.712389f;
    private const float RadiansPerSecond = 2;
    private const float DropPerSecond = 1;

    private Vec3 m_StartPosition;
    private float m_Time;
    private float m_DownDistance;

    public override void Construct()
    {
        m_StartPosition = GetTransform().LocalPosition;
        m_Time = TopPhase;
        SetProcessing(true);
    }

    public override void Update()
    {
        var spider = (SpiderDynamicBehaviourModel)m_Parent;
        m_DownDistance = Maths.MoveTowards(m_DownDistance, spider.GetDownDistance(), DropPerSecond * Clock.Delta);
        m_Time += RadiansPerSecond * Clock.Delta;
        var bob = 0.5f * (MathF.Sin(m_Time) + 1) * spider.GetInterval();
        GetTransform().LocalPosition = m_StartPosition + Vec3.Up * (m_DownDistance - bob);
    }

    public override void InstantFinalization() => GetTransform().LocalPosition = m_StartPosition;

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
