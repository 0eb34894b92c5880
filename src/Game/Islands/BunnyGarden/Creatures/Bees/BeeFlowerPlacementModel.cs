namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee claims a free flower and flies to it.</summary>
public class BeeFlowerPlacementModel : BeeZigZagPointNearStatePlacementModel
{
    private const float PatienceSeconds = 15;
    private const float CirclingRadius = 1.5f;

    protected float m_Time;

    protected virtual float LandingDistance => 0.1f;

    public override void Construct()
    {
        if (ChooseTarget() is not { } target)
        {
            Interupt(null);
            return;
        }
        m_Target = target;
        ZigZagConstruct();
    }

    public override Vec3 GetRandomPoint() =>
        m_NearState ? m_Target.Position : m_Target.Position + Vectors.RandomNormal() * CirclingRadius;

    public override void FixedUpdate()
    {
        m_Time += Clock.PhysicsDelta;
        if (m_Time > PatienceSeconds || m_Target == null)
        {
            Interupt(null);
            return;
        }
        base.FixedUpdate();
        if (IsWithin(LandingDistance, m_Target.Position))
        {
            GetTransform().SetParent(m_Target);
            Land();
        }
    }

    public override void InstantFinalization()
    {
        if (m_Target != null)
        {
            JumpOnto(m_Target);
            this.FinalizeAs(RestingState);
        }
    }

    public override void Destruct()
    {
        base.Destruct();
        RegisterManager.Find<FlowersRegistrator>()?.UnregisterBee(this);
    }

    protected virtual string RestingState => BeeBehaviourModel.FlowerIdle;

    /// <summary>A flower on another floor is out of reach, and the flight to it ends when patience does.</summary>
    protected virtual Node? ChooseTarget() => RegisterManager.Find<FlowersRegistrator>()?.RegisterBee(this);

    protected virtual void Land() => m_Parent.CreatePlacementModel(RestingState);
}
