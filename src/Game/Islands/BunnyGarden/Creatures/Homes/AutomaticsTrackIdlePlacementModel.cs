namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An animal settles on the point that it hangs under, and now and then thinks of leaving.</summary>
public class AutomaticsTrackIdlePlacementModel : StandardDynamicPlacementModel
{
    private const float Never = float.MaxValue;
    private const float SettleSeconds = 0.4f;

    /// <summary>Seconds until <see cref="IdleEnd"/>, which is called at every step until it sets this again.</summary>
    protected float m_Time;

    public override void Construct()
    {
        m_Time = GetIdleTime();
        if (m_Time != Never)
        {
            SetProcessing(true);
        }
        FreshTween()
            .LocalPosition(Vec3.Zero, SettleSeconds)
            .LocalScale(Vec3.One, SettleSeconds)
            .LocalRotation(Vec3.Zero, SettleSeconds)
            .FinishMethod(RefreshOwnBodies)
            .Go();
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time < 0)
        {
            IdleEnd();
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
    }

    public virtual float GetIdleTime() => Never;

    public virtual void IdleEnd() { }
}
