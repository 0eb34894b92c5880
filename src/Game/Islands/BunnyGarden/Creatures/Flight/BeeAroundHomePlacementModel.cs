namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee buzzes round its hive for a while; other fliers circle points of their own in the same way.</summary>
public class BeeAroundHomePlacementModel : BeeZigZagPointPlacementModel
{
    private const float Radius = 2;

    /// <summary>Seconds until the flier decides anew.</summary>
    protected float m_Time;

    public override void Construct()
    {
        if (this.Hive() == null)
        {
            Interupt(null);
            return;
        }
        ZigZagConstruct();
        m_Time = Rng.Range(3f, 15f);
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            Interupt(null);
        }
    }

    public override Vec3 GetRandomPoint() => this.Hive()!.Node.Position + Scatter(Radius);
}
