namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick flutters round its master in the air.</summary>
public class ComplexBirdSlaveFollowMasterFlyPlacementModel : BeeAroundHomePlacementModel
{
    private const float Radius = 2.5f;
    private const float WaitSeconds = 0.5f;

    private float _secondsAlone;
    private Vec2 _master;

    public override void Construct()
    {
        _master = GetTransform().Position.XY;
        ZigZagConstruct();
        m_Time = float.MaxValue;
        this.Animate(AnimalSteps.RunClip);
    }

    public override ZigZagMotion GetMoveParams() => new(Speed: 0.017f, Limit: 0.105f, Dump: 0.55f);

    public override float GetTimeZig() => 0.5f;

    public override Vec3 GetRandomPoint()
    {
        // A master that has left the air is waited for where it was, and not at the island's origin.
        _master = this.Chick().IsMasterFlying ? this.Chick().MasterFlight : _master;
        return (Vec3)_master + Scatter(Radius);
    }

    public override void LimitPosition() => KeepOnFloor(border: 1.4f);

    public override void FixedUpdate()
    {
        _secondsAlone = this.Chick().IsMasterFlying ? 0 : _secondsAlone + Clock.PhysicsDelta;
        if (_secondsAlone > WaitSeconds || this.Chick().NoticesFood())
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
    }
}
