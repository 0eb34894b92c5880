namespace Marrowvale.Game.Islands.Castle;

/// <summary>A spider climbs to its anchor and stays there, locked, until whoever called it lets it go.</summary>
public class SpiderAnimationPlacementModel : PlacementModelBase
{
    private const string Session = "SpiderAnimation";
    private const float UnitsPerSecond = 4;

    private Vec3 m_Position;
    private Vec3 m_LastPosition;

    public override void Construct()
    {
        m_Parent.LockBySession(Session);
        m_Position = GetTransform().LocalPosition;
        m_LastPosition = Vec3.Zero;
        SetProcessing(true);
    }

    public override void Update() =>
        GetTransform().LocalPosition = m_Position = Vec3.MoveTowards(
            m_Position,
            m_LastPosition,
            UnitsPerSecond * Clock.Delta
        );

    public override void InstantFinalization() => GetTransform().LocalPosition = m_LastPosition;

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }
}
