namespace Marrowvale.Game.Creatures;

/// <summary>A colour dragon on its way to whoever called it, beating its wings the faster the faster it flies.</summary>
public class ColorDragonCenterAutoFlyPlacementModel : DragonIdleStandingPlacementModel
{
    private const float HoveringStep = 0.1f;
    private const float FullSpeedStep = 0.3f;

    /// <summary>Its target, position and timers; there is none until it has a caller.</summary>
    private CallFlight? _flight;

    private ColorDragonBehaviourModel Dragon => (ColorDragonBehaviourModel)m_Parent;

    /// <summary>A restored flight has no caller yet, and starts from <see cref="ApplyState"/>.</summary>
    public override void Construct()
    {
        _flight = CallFlight.Prepare(this);
        if (_flight is null)
        {
            return;
        }

        ColorDragonLogic.Instance?.RegisterAutoFly(m_Parent);
        base.Construct();
        _flight.Start();
    }

    public override void Update()
    {
        Dragon.SetVelocity(_flight!.Fly(Dragon.GetVelocity()));
        var speed = Maths.Clamp01((Dragon.GetVelocity().Length - HoveringStep) / (FullSpeedStep - HoveringStep));
        m_Parent.Get<ColorDragonAnimator>()?.SetFlySpeed(speed);
        _flight.ResolveIfArrived();
    }

    public override void FixedUpdate() => _flight!.Step();

    public override void RefreshActionAnimation()
    {
        base.RefreshActionAnimation();
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Fly));
    }

    public override void Destruct()
    {
        ColorDragonLogic.Instance?.UnregisterAutoFly(m_Parent);
        base.Destruct();
        SetProcessing(false);
    }

    public override string GetState() => CallFlight.Describe(this);

    public override void ApplyState(string state) => CallFlight.Restore(this, state);
}
