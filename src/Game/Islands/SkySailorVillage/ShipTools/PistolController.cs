namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Leads the end of the pistol's hose, which goes only so far to one side of its anchor.</summary>
public class PistolController : VerletController
{
    public float m_LeftLimit;

    public override Vec2 Limit(Vec3 p3, bool hard)
    {
        var limited = base.Limit(p3, hard);
        return m_LimitTransform == null
            ? limited
            : limited.WithX(MathF.Min(limited.X, m_LimitTransform.Position.X + m_LeftLimit));
    }
}
