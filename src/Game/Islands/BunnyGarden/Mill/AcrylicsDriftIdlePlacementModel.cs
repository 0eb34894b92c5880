namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A pot bobs on the mill pond until somebody fishes it out.</summary>
public class AcrylicsDriftIdlePlacementModel : PlacementModelBase
{
    private const float Height = 0.05f;
    private const float Pace = 3;

    private Vec3 m_Position;

    /// <summary>How far the bobbing has faded in.</summary>
    private float m_SinMul;

    /// <summary>Keeps neighbours out of step.</summary>
    private float m_Dif;

    public override void Construct()
    {
        AcrylicsBehaviourModel.SetAfloat(this, true);
        m_Position = GetTransform().Position;
        m_Dif = GetHashCode() % 100 / 30f;
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    public override void Update()
    {
        m_SinMul = Maths.Clamp01(m_SinMul + Clock.Delta);
        GetTransform().Position = m_Position + Vec3.Up * (m_SinMul * Height * MathF.Sin(Pace * Clock.RealTime + m_Dif));
    }

    public override void InstantFinalization() => GetTransform().Position = m_Position;

    public override void Destruct()
    {
        base.Destruct();
        AcrylicsBehaviourModel.SetAfloat(this, false);
    }
}
